namespace Varrow.Game;

/// <summary>On a button of the control bar while something waits behind it.</summary>
public sealed class WaitingBadge : DataView
{
    private Label badge = null!;

    /// <summary>What it says; empty while nothing waits.</summary>
    public Func<string> Says { get; set; } = null!;

    /// <summary>What waits may as well go on waiting: nothing red, nothing that hops.</summary>
    public bool IsCalm { get; set; }

    protected override void Build()
    {
        badge = IsCalm ? Kit.Pill(Object, 14, 0, "", grows: Align.Left) : Kit.Badge(Object, 0, 0);
        Watch<ItemChangedEvent>();
        Watch<HasClaimableChallengeEvent>();
        EverySecond(Refresh);
    }

    protected override void ShowData()
    {
        badge.Text = Says();
        badge.ShowPlate(badge.Text.Length > 0);
    }
}
