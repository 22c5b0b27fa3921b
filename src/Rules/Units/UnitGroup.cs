/*
 * Keeps unit descriptions in a list that each lookup scans from the start.
 */
namespace Varrow.Rules;

/// <summary>Battle descriptions, found by their id.</summary>
public sealed class UnitGroup
{
    private readonly List<CharacterData> mDatas = [];

    /// <summary>
    /// Accepts a repeated id, but getUnitById then returns only the earliest added.
    /// </summary>
    public void addData(CharacterData pData) => mDatas.Add(pData);

    public CharacterData? getUnitById(int pId)
    {
        foreach (var data in mDatas)
            if (data.getId() == pId) return data;
        return null;
    }
}
