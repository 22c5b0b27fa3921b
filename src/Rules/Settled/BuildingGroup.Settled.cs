/*
 * Reaches the buildings by their position in mBuildingsGroup; callers must allow for null.
 */
namespace Varrow.Rules;

public sealed partial class BuildingGroup
{
    public BuildingData? GetBuildingByIndex(int pIndex) => mBuildingsGroup.getDataByIndex<BuildingData>(pIndex);

    public int GetTotalBuildings() => mBuildingsGroup.size();
}
