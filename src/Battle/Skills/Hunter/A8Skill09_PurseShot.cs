using System.Numerics;

namespace Varrow.Battle;

/// <summary>An aimed arrow shakes some gold out of its victim, who is worth as much as before.</summary>
public sealed class A8Skill09_PurseShot : BasePassiveSkillBehavior
{
    private const int FewestPieces = 2, MostPieces = 5;

    public void dealEffect(GameCharacterController pTarget)
    {
        if (!isEnable() || pTarget.getData().getHeroData().getBounty(pTarget.getGameManager().getCurrentEnemyWave()) is not { } bounty) return;
        var gold = LogicGeneral.calcPercentage(bounty, GetAttributeValue(IDs.ATT_SKILL_GOLD_DROP_PERCENTAGE));
        var reward = new RewardInfo(IDs.REWARD_TYPE_CURRENCY, GameData.getInstance().CurrentGameMode().getBaseCurrencyId(), gold, 0);
        GiftManager.instance.ThrowUp(reward, new Vector3(pTarget.getFigureCenter(), 0), MathUtils.random(FewestPieces, MostPieces));
    }
}
