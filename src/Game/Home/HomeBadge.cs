namespace Varrow.Game;

/// <summary>On the way home while something waits there.</summary>
public sealed class HomeBadge : DataView
{
    private Label badge = null!;

    protected override void Build()
    {
        badge = Kit.Badge(Object, 0, 0);
        EverySecond(Refresh);
    }

    protected override void ShowData() => badge.ShowPlate(HomeBusiness.IsAnywhere);
}
