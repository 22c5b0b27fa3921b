/*
 * Raised by RankUp after the rank has grown, naming the building.
 */
namespace Varrow.Rules;

public sealed class BuildingRankUpEvent(int pBuildingId) : GameEvent
{
    public readonly int buildingId = pBuildingId;
}
