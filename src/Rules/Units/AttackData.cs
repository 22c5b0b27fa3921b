namespace Varrow.Rules;

/// <summary>One weapon of a unit.</summary>
public sealed class AttackData
{
    // Every enemy reaches a little further than its record says, each one by its own share.
    private const int LeastReach = 100, MostReach = 140;

    private IHeroData mHeroData = null!;
    private bool mMelee;
    private float mMinAttackRange;
    private float mMaxAttackRange;
    private BigNumberAlpha mDamage;
    private float mAttackSpeed;
    private int mLastRefreshLevel;

    public static AttackData createMelee(IHeroData pData) => new AttackData().init(true, pData);
    public static AttackData createRange(IHeroData pData) => new AttackData().init(false, pData);

    public AttackData init(bool pMelee, IHeroData pData)
    {
        mMelee = pMelee;
        mHeroData = pData;
        refreshDamage();
        refreshAttackSpeed();
        refreshAttackRange();
        return this;
    }

    public bool isMelee() => mMelee;
    public bool isRange() => !mMelee;
    public float getMinAttackRange() => mMinAttackRange;
    public float getMaxAttackRange() => mMaxAttackRange;

    /// <summary>Of one hit, before the unit's own buffs.</summary>
    public BigNumberAlpha getDamage() => mDamage;

    /// <summary>Seconds between two attacks.</summary>
    public float getAttackSpeed() => mAttackSpeed;

    /// <summary>The owner's level has changed since the damage was worked out.</summary>
    public bool isNeedRefresh() => mHeroData.getLevel() != mLastRefreshLevel;

    public void refreshDamage()
    {
        mLastRefreshLevel = mHeroData.getLevel();
        mDamage = getDamageByLevel(mLastRefreshLevel);
    }

    /// <summary>What a refresh would make of it if the owner had that level.</summary>
    public BigNumberAlpha getDamageByLevel(int pLevel)
    {
        var damage = LogicGeneral.calcBuffValue(mHeroData.getDamageByLevel(mMelee, pLevel), bonusPercentage());
        return LogicGeneral.calcBuffValue(damage, attribute(IDs.ATT_ITEM_ATTACK_BONUS));
    }

    public void refreshAttackSpeed() => mAttackSpeed = LogicGeneral.getAttackTime(mHeroData, mMelee);

    public void refreshAttackRange()
    {
        mMinAttackRange = mMelee ? 0 : attribute(IDs.ATT_BASE_MINIMUM_RANGE);
        mMaxAttackRange = attribute(mMelee ? IDs.ATT_BASE_MELEE_RANGE : IDs.ATT_BASE_MAXIMUM_RANGE);
        if (mMaxAttackRange > 0 && mHeroData is EnemyData) mMaxAttackRange *= MathUtils.random(LeastReach, MostReach) / 100f;
    }

    /// <summary>What artifacts, the king's skills and the rules of the mode add; artifacts against enemies weaken them.</summary>
    private float bonusPercentage()
    {
        var artifacts = mHeroData.getArtifactBonus();
        var mode = GameData.getInstance().CurrentGameMode();
        var isMagic = (int)attribute(IDs.ATT_BASE_ATTACK_TYPE) == IDs.ATK_TYPE_MAGIC;
        return artifacts.getAttribute(IDs.ATT_ARTIFACT_ATTACK_PERCENTAGE, IDs.ATT_ARTIFACT_HERO_DAMAGE, IDs.ATT_ARTIFACT_KING_DAMAGE,
                mMelee ? IDs.ATT_ARTIFACT_MELEE_DAMAGE : IDs.ATT_ARTIFACT_RANGED_DAMAGE,
                isMagic ? IDs.ATT_ARTIFACT_MAGICAL_DAMAGE : IDs.ATT_ARTIFACT_PHYSICAL_DAMAGE)
            - artifacts.getAttribute(IDs.ATT_ARTIFACT_BOSS_DAMAGE, IDs.ATT_ARTIFACT_ENEMY_DAMAGE)
            + attribute(IDs.ATT_KING_ATTACK_PERCENTAGE)
            + mode.getRuleValue(mMelee ? IDs.DUNGEON_RULES_MELEE_BUFF : IDs.DUNGEON_RULES_RANGED_BUFF)
            + mode.getRuleValue(isMagic ? IDs.DUNGEON_RULES_MAGICAL_BUFF : IDs.DUNGEON_RULES_PHYSICAL_BUFF);
    }

    private float attribute(int id) => mHeroData.GetAttributeValue(id, true);
}
