/*
 * Works out the numbers a hero brings to a fight, and the price of its levels. Hit points and
 * damage start in grown, which scales a base attribute by level and rank, then pass through
 * calcBuffValue with bonuses that GetAttributeValue sums from the hero, its gear and its learnt
 * skills. The shorter overloads fill in the current level or rank and pass the work on. No result
 * is kept here, so a call reckons anew from the present gear, skills and artifacts.
 */
namespace Varrow.Rules;

// What the battle reads.
public sealed partial class HeroData
{
    /// <summary>The hero's own value and what its gear and learnt skills add, also between the casts of active ones.</summary>
    public override float GetAttributeValue(int attribute, bool pCheckLevelCondition)
    {
        var total = base.GetAttributeValue(attribute, pCheckLevelCondition);
        if (GetAllGears() is { } gears)
            foreach (var gear in gears) total += gear.GetAttributeValue(attribute, pCheckLevelCondition);
        // A skill still at level 0 is passed over, so its bonus counts only once it is learnt.
        if (GetSkills() is { } skills)
            foreach (var skill in skills)
                if (skill.getLevel() > 0) total += skill.GetAttributeValue(attribute, pCheckLevelCondition);
        return total;
    }

    /// <summary>Empty in modes without artifacts.</summary>
    public BuffData getArtifactBonus() => gameData.CurrentGameMode().getArtifactManager()?.getHeroArtifactBonus() ?? BuffData.ZERO;

    /// <summary>
    /// The block length is the one by which levelUpTo hands out skill points, so a change of the
    /// constant moves both.
    /// </summary>
    public int getBigLevel(int pLevel) => LogicGeneral.getBigLevel(pLevel, Constants.HERO_LEVEL_UPGRADE_BREAK);

    BigNumberAlpha? IHeroData.getLevelUpCost(int pLevel) => getLevelUpCost(pLevel);

    public BigNumberAlpha getLevelUpCost(int pLevel)
    {
        // Rank goes in as a fixed 1 with a growth of 0, so the hero's own rank does not touch the
        // price.
        var cost = LogicGeneral.getValue(this, IDs.ATT_BASE_LEVEL_UP_COST, pLevel, 1, 0, 0, Constants.LEVEL_COST_GROWTH, Constants.UPGRADE_COST_GROWTH, 0);
        // Negated, so that the artifact bonus lowers the price; rounding comes last, after the
        // discount.
        return LogicGeneral.calcBuffValue(cost, -getArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_HERO_UPGRADE_COST)).Round();
    }

    /// <summary>What a rank, gear and skills make of attack or hit points, whatever the level and the artifacts.</summary>
    public BigNumberAlpha GetValueAtRank(int pAttribute, int pRank)
    {
        // Level 1 and an artifact bonus of 0 keep both out of the result.
        if (pAttribute == IDs.ATT_BASE_HP) return hitPoints(1, pRank, 0);
        // An attribute other than hit points and melee attack is answered as ranged attack.
        var damage = getDamageByLevelAndRank(pAttribute == IDs.ATT_BASE_MELEE_ATTACK, 1, pRank);
        // getDamage leaves out this bonus and the next, so its results do not compare with these
        // even at level 1.
        damage = LogicGeneral.calcBuffValue(damage, GetAttributeValue(IDs.ATT_ITEM_ATTACK_BONUS, true));
        return LogicGeneral.calcBuffValue(damage, GetAttributeValue(IDs.ATT_COMMON_ATTACK_PERCENTAGE, true));
    }

    public BigNumberAlpha getHP() => getHP(rank);
    public BigNumberAlpha getHP(int pRank) => getHpByLevelAndRank(getLevel(), pRank);
    public BigNumberAlpha getHpByLevel(int pLevel) => getHpByLevelAndRank(pLevel, rank);

    public BigNumberAlpha getHpByLevelAndRank(int pLevel, int pRank) =>
        hitPoints(pLevel, pRank, getArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_HP_PERCENTAGE));

    public BigNumberAlpha getDamage(bool isMelee) => getDamage(isMelee, rank);
    public BigNumberAlpha getDamage(bool isMelee, int pRank) => getDamageByLevelAndRank(isMelee, getLevel(), pRank);
    public BigNumberAlpha getDamageByLevel(bool isMelee, int pLevel) => getDamageByLevelAndRank(isMelee, pLevel, rank);

    public BigNumberAlpha getDamageByLevelAndRank(bool isMelee, int pLevel, int pRank) => isMelee
        ? LogicGeneral.calcBuffValue(grown(IDs.ATT_BASE_MELEE_ATTACK, pLevel, pRank), GetAttributeValue(IDs.ATT_COMMON_MELEE_ATTACK_PERCENTAGE, true))
        : grown(IDs.ATT_BASE_RANGED_ATTACK, pLevel, pRank);

    public float getArmor() => GetAttributeValue(IDs.ATT_BASE_ARMOR, true);
    public float getResistannce() => GetAttributeValue(IDs.ATT_BASE_RESISTANCE, true);

    /// <summary>Seconds between two attacks.</summary>
    public float getAtkSpeed(bool mMelee) => LogicGeneral.getAttackTime(this, mMelee);

    /// <summary>The current value and what the next rank adds.</summary>
    public string getBaseRankUpHPInfo() => rankUpInfo(getHP(), getHP(rank + 1));

    private static string rankUpInfo(BigNumberAlpha now, BigNumberAlpha next) => $"{now.GetKKKString()} (+{(next - now).GetKKKString()})";

    private BigNumberAlpha hitPoints(int pLevel, int pRank, float artifacts)
    {
        // Artifacts and the common percentage are summed into one step, while the item bonus below
        // works on the result, so the two steps compound.
        var hp = LogicGeneral.calcBuffValue(grown(IDs.ATT_BASE_HP, pLevel, pRank), artifacts + GetAttributeValue(IDs.ATT_COMMON_HP_PERCENTAGE, true));
        return LogicGeneral.calcBuffValue(hp, GetAttributeValue(IDs.ATT_ITEM_HP_BONUS, true));
    }

    private BigNumberAlpha grown(int attribute, int pLevel, int pRank) =>
        LogicGeneral.getValue(this, attribute, pLevel, pRank, 0, 0, Constants.LEVEL_GROWTH, Constants.UPGRADE_GROWTH, Constants.RANK_GROWTH);
}
