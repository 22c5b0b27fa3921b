namespace Varrow.Rules;

/// <summary>The formulas that the whole game shares.</summary>
public static partial class LogicGeneral
{
    private const float ShortestAttackTime = 0.1f;

    /// <summary>Which block of levels a level lies in, from 1: of ten levels each, 1 to 10 are the first.</summary>
    public static int getBigLevel(int pLevel, int pLevelMilestone) => (pLevel - 1) / pLevelMilestone + 1;

    /// <summary>Whether the next level begins a new block.</summary>
    public static bool isReachLevelMilestone(IHeroData pData) => pData.getBigLevel(pData.getLevel() + 1) > pData.getBigLevel(pData.getLevel());

    /// <summary>
    /// A stat at a level and rank. Growth is a factor per level, block of levels and rank, 0 for none; the bonuses are
    /// fractions (0.25 for a quarter more). The last level of a block already has the growth of the next block.
    /// </summary>
    public static BigNumberAlpha getValue(IHeroData pData, int pAttributeId, int pLevel, int pRank, float pItemBonus, float pArtifactBonus,
        float pLevelGrowth, float pUpgradeGrowth, float pRankGrowth)
    {
        var value = pData.GetAttributeValue(pAttributeId, true);
        if (!(value > 0)) return BigNumberAlpha.Zero;
        return new BigNumberAlpha(value) * (1 + pItemBonus) * growth(pUpgradeGrowth, pLevel) * growth(pLevelGrowth, pData.getBigLevel(pLevel + 1))
            * growth(pRankGrowth, pRank) * (1 + pArtifactBonus);
    }

    /// <param name="pPercentage">25 for a quarter more.</param>
    public static BigNumberAlpha calcBuffValue(BigNumberAlpha pValue, float pPercentage) => pPercentage == 0 ? pValue : pValue * (1 + pPercentage / 100);
    public static float calcBuffValue(float pValue, float pPercentage) => pPercentage == 0 ? pValue : (1 + pPercentage / 100) * pValue;

    public static float calcPercentage(float pValue, float pPercentage) => pValue * pPercentage / 100;
    public static BigNumberAlpha calcPercentage(BigNumberAlpha pValue, BigNumberAlpha pPercentage) => pValue * pPercentage / BigNumberAlpha.OneHundred;

    /// <summary>Zero for 0 percent and less.</summary>
    public static BigNumberAlpha calcPercentage(BigNumberAlpha pValue, float pPercentage) =>
        pPercentage <= 0 ? BigNumberAlpha.Zero : pPercentage == 100 ? pValue : calcPercentage(pValue, new BigNumberAlpha(pPercentage));

    /// <summary>Seconds between two attacks, with gear and skills.</summary>
    public static float getAttackTime(IHeroData pData, bool pMelee)
    {
        var seconds = pData.GetAttributeValue(pMelee ? IDs.ATT_BASE_MELEE_ATTACK_SPD : IDs.ATT_BASE_RANGED_ATTACK_SPD, true);
        var faster = pData.GetAttributeValue(IDs.ATT_COMMON_ATTACK_SPEED_PERCENTAGE, true) + pData.GetAttributeValue(IDs.ATT_ITEM_ATTACK_SPEED, true);
        seconds = faster > 0 ? seconds * 100 / (100 + faster) : seconds * (100 - faster) / 100;
        return seconds > 0 ? seconds : ShortestAttackTime;
    }

    /// <summary>Seconds until the owner's active skill is ready again; artifacts and gear cut them.</summary>
    public static float CalcCooldown(IHeroData pOwner, float pSeconds) =>
        calcBuffValue(pSeconds, -pOwner.getArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_HERO_SKILL_COOLDOWN) - pOwner.GetAttributeValue(IDs.ATT_ITEM_COOLDOWN_REDUCTION, true));

    /// <summary>A king's plain strike at level 1, with his pet and artifacts, to two decimals.</summary>
    /// <param name="pAttribute">By hand or from afar.</param>
    public static float CalcKingStrike(IHeroData pKing, int pAttribute) =>
        MathUtils.round(calcBuffValue(attackOf(pKing, pAttribute), pKing.GetAttributeValue(IDs.ATT_KING_NORMAL_ATTACK_PERCENTAGE, true)), 2);

    /// <summary>How many times his attack a king's special deals, with his pet and artifacts.</summary>
    public static float CalcKingSpecial(IHeroData pKing)
    {
        var times = calcBuffValue(pKing.GetAttributeValue(IDs.ATT_KING_SPECIAL_DAMAGE_MULTIPLIER, true), pKing.getArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_KING_SPECIAL_DAMAGE));
        return pKing.GetAttributeValue(IDs.ATT_KING_SPECIAL_DAMAGE_PERCENTAGE, true) is not 0 and var share ? times * share / 100 : times;
    }

    /// <summary>What one blow of a king's special deals at level 1, with his pet and artifacts, to two decimals. What makes only his plain strike harder does not count.</summary>
    public static float CalcKingSpecialStrike(IHeroData pKing) =>
        MathUtils.round(attackOf(pKing, hasRange(pKing) ? IDs.ATT_BASE_RANGED_ATTACK : IDs.ATT_KING_ATTACK_DAMAGE) * CalcKingSpecial(pKing), 2);

    public static bool hasMelee(IHeroData pData) => hasAttack(pData, IDs.ATT_BASE_MELEE_ATTACK) || hasAttack(pData, IDs.ATT_KING_ATTACK_DAMAGE);
    public static bool hasRange(IHeroData pData) => hasAttack(pData, IDs.ATT_BASE_RANGED_ATTACK);

    /// <summary>Food for the rank after the given one.</summary>
    public static int CalcFoodToUpgradePet(int pRank) => (int)Math.Pow(2, pRank - 1) + Constants.BASE_PET_RANK_COST * pRank;

    /// <summary>What a king's strike and his special have in common: the damage of his weapon, as the fight reckons it.</summary>
    private static float attackOf(IHeroData pKing, int pAttribute) =>
        (pAttribute == IDs.ATT_BASE_RANGED_ATTACK ? AttackData.createRange(pKing) : AttackData.createMelee(pKing)).getDamageByLevel(1).readableValue;

    private static bool hasAttack(IHeroData pData, int pAttributeId) => pData.GetAttribute(pAttributeId, true)?.value > 0;

    private static BigNumberAlpha growth(float pFactor, int pStep) => pFactor > 0 && pStep > 1 ? new BigNumberAlpha(pFactor).Pow(pStep - 1) : BigNumberAlpha.One;
}
