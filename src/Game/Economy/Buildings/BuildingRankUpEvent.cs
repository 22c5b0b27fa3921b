/*
 * Carries the id of one building, fixed at creation.
 */
namespace Varrow.Game;

public sealed class BuildingRankUpEvent(int pBuildingId) : GameEvent
{
    public readonly int buildingId = pBuildingId;
}
