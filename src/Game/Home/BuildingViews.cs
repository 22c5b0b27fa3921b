/*
 * Gives each kind of floor its plan; the shared behaviour is in BuildingView.
 */
namespace Varrow.Game;

public sealed class CastleView : BuildingView
{
    public override FloorPlan Plan => FloorPlans.Castle;
}

public sealed class MagicLabView : BuildingView
{
    public override FloorPlan Plan => FloorPlans.MagicLab;
}

public sealed class BlacksmithView : BuildingView
{
    public override FloorPlan Plan => FloorPlans.Blacksmith;
}

/// <summary>One can look at it, but nobody lives there.</summary>
public sealed class RooftopView : BuildingView
{
    public override FloorPlan Plan => FloorPlans.Rooftop;
    protected override bool HasRoom => false;

    /// <summary>
    /// Skips the base method, so lock, shade, taps and ranks are not updated here.
    /// </summary>
    protected override void ShowData() => Board.SetActive(false);
}
