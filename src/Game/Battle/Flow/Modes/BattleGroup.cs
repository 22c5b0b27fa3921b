/*
 * Data group that joins two subjects: the dungeon's levels and rules, looked up by number, and the
 * tickets and locks of the battle modes, addressed by mode. GetDungeon, GetNextDungeon and
 * GetBattleRule are declared to return null as well, so a caller has to check before using the
 * result.
 */
namespace Varrow.Game;

/// <summary>The dungeon's levels and rules, and the tickets of the battle modes.</summary>
public sealed class BattleGroup(int id) : DataGroup(id)
{
    public DungeonData? GetDungeon(int pId) => throw new NotImplementedException();
    public List<DungeonData> GetDungeonLevels() => throw new NotImplementedException();
    public DungeonData? GetNextDungeon(DungeonData? pDungeon) => throw new NotImplementedException();
    public BattleRule? GetBattleRule(int pRule) => throw new NotImplementedException();

    public void AddTicket(int pMode, int pValue) => throw new NotImplementedException();
    public int GetTotalTicket(int pMode) => throw new NotImplementedException();
    public bool PayTicket(int pMode, int pValue) => throw new NotImplementedException();
    public bool CanPayTicket(int pMode, int pValue) => throw new NotImplementedException();
    public void UnlockMode(int pMode) => throw new NotImplementedException();
    public bool IsModeUnlocked(int pMode) => throw new NotImplementedException();
}
