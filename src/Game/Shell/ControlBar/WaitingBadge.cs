namespace Varrow.Game;

/// <summary>On a button of the control bar while something waits behind it.</summary>
public sealed class WaitingBadge : DataView
{
    private Label badge = null!;

    /// <summary>What it says; empty while nothing waits.</summary>
    public Func<string> Says { get; set; } = null!;

    protected override void Build()
    {
        badge = Kit.Badge(Object, 0, 0);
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
