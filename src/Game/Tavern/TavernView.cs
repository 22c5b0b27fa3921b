namespace Varrow.Game;

public sealed class TavernView : BuildingView
{
    public override FloorPlan Plan => FloorPlans.Tavern;
}
