/*
 * Asks for the miners at the mine's present rank, so the answer follows the rank.
 */
namespace Varrow.Rules;

public sealed partial class BuildingMineData
{
    public int GetAvailableNumberMiner() => GetAvailableNumberMinerAtRank(rank);
}
