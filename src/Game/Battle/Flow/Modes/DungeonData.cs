/*
 * Pairs a level's id with its DungeonDefinition.
 */
namespace Varrow.Game;

/// <summary>A level of the dungeon.</summary>
public sealed class DungeonData(int id, DungeonDefinition pBaseData) : BattleData(id, pBaseData)
{
    /// <summary>
    /// Hides the member of the base class to give the narrower type; both come from the same
    /// pBaseData.
    /// </summary>
    public new DungeonDefinition baseData { get; } = pBaseData;
    public bool IsCompleted => throw new NotImplementedException();

    public void SetCompleted() => throw new NotImplementedException();
    public WaveData getWaveData(GameStageData pData) => throw new NotImplementedException();
}
