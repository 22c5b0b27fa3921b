namespace Varrow.Rules;

/// <summary>A battle outside the endless one, as the player has left it.</summary>
public class BattleData(int id, BattleDefinition pBaseData) : DataGroup(id)
{
    public BattleDefinition baseData { get; } = pBaseData;

    public virtual bool IsUnlocked() => true;
    public virtual List<BattleRewardDefinition> GetRewards(bool pFistTime) => baseData.rewards;
}
