namespace Varrow.Battle;

// Values derived from the description
public abstract partial class GameCharacterController
{
    /// <summary>No buff makes anybody attack more often.</summary>
    private const float ShortestAttackInterval = 0.1f;

    private BigNumberAlpha mMaxHp;
    private BigNumberAlpha mMeleeDamage;
    private BigNumberAlpha mMeleeDamageCrit;
    private BigNumberAlpha mRangeDamage;
    private BigNumberAlpha mRangeDamageCrit;
    private float mMeleeAtkSpeed;
    private float mRangeAtkSpeed;

    public BigNumberAlpha getMaxHp() => mMaxHp;

    /// <summary>Of one hit; 0 without such a weapon.</summary>
    public BigNumberAlpha getDamage(bool pMelee, bool pCrit)
    {
        if (pMelee) return pCrit ? mMeleeDamageCrit : mMeleeDamage;
        return pCrit ? mRangeDamageCrit : mRangeDamage;
    }

    /// <summary>Of the ranged weapon, for who has one.</summary>
    public BigNumberAlpha getMainDamage() => mCharacterData!.getRangeAttack() != null ? mRangeDamage : mMeleeDamage;

    /// <summary>Seconds between two attacks; 0 without such a weapon.</summary>
    public float getAtkSpeed(bool pMelee) => pMelee ? mMeleeAtkSpeed : mRangeAtkSpeed;

    /// <summary>Units per second.</summary>
    public float getMoveSpeed() => Math.Max(LogicGeneral.calcBuffValue(mCharacterData!.getMoveSpeed(), effectValue(ID.EFFECT_MOVE_SPEED)), 0);

    /// <param name="pResetHp">
    /// The unit takes the description as its own, and full hit points. Otherwise it only fights with the weapons of that
    /// description.
    /// </param>
    public GameCharacterController setData(CharacterData pCharacterData, bool pResetHp)
    {
        if (pResetHp)
        {
            mCharacterData = pCharacterData;
            mDefence = new Defence(pCharacterData, mDurationEffectManager);
            refreshHp();
            refreshDamage(true);
            refreshAtkSpeed(true);
            refreshAttackRange();
            refreshSkin();
            mHealthController.resetData(mMaxHp, false);
        }
        mAttackController.setCharacterData(pCharacterData);
        if (mSkillController != null && mSkillController.getTotalSkill() <= 0) mSkillController.refreshEquip(pCharacterData);
        return this;
    }

    /// <summary>Follows its record, which has grown. What the unit has lost stays lost.</summary>
    public void refreshStrength()
    {
        refreshHp();
        refreshDamage(true);
        refreshAtkSpeed(true);
        mHealthController.resetData(mMaxHp, true);
    }

    public GameCharacterController fullFillHp() => setData(mCharacterData!, true);

    public void refreshHp() => mMaxHp = mCharacterData!.getHp();

    /// <param name="pRefreshCore">The weapons work out their own damage anew.</param>
    public void refreshDamage(bool pRefreshCore)
    {
        var data = mCharacterData!;
        var bonus = effectValue(ID.EFFECT_BUFF_DAMAGE);
        if (getCharacterType() == GameCharacterType.ALLIES) bonus += mProperties.getBonusDamage();
        var critBonus = data.getHeroData().getArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_HERO_CRIT_DAMAGE, IDs.ATT_ARTIFACT_KING_CRIT_DAMAGE)
            + data.GetAttributeValue(IDs.ATT_ITEM_CRIT_DAMAGE)
            + GameData.getInstance().CurrentGameMode().getRuleValue(IDs.DUNGEON_RULES_CRITICAL_DAMAGE_BUFF);
        (mMeleeDamage, mMeleeDamageCrit) = calcDamage(data.getMeleeAttack(), pRefreshCore, bonus + effectValue(ID.EFFECT_BUFF_DAMAGE_MELEE), critBonus);
        (mRangeDamage, mRangeDamageCrit) = calcDamage(data.getRangeAttack(), pRefreshCore, bonus, critBonus);
    }

    /// <param name="pRefreshCore">The weapons work out their own speed anew.</param>
    public void refreshAtkSpeed(bool pRefreshCore)
    {
        var slowdown = effectValue(ID.EFFECT_ATTACK_SPEED);
        mMeleeAtkSpeed = calcAtkSpeed(mCharacterData!.getMeleeAttack(), slowdown, pRefreshCore);
        mRangeAtkSpeed = calcAtkSpeed(mCharacterData.getRangeAttack(), slowdown, pRefreshCore);
    }

    public void refreshAttackRange()
    {
        mCharacterData!.getMeleeAttack()?.refreshAttackRange();
        mCharacterData.getRangeAttack()?.refreshAttackRange();
    }

    private (BigNumberAlpha Normal, BigNumberAlpha Crit) calcDamage(AttackData? weapon, bool refreshCore, float bonus, float critBonus)
    {
        if (weapon == null) return default;
        if (refreshCore || weapon.isNeedRefresh()) weapon.refreshDamage();
        var normal = BigNumberAlpha.Max(LogicGeneral.calcBuffValue(weapon.getDamage(), bonus), BigNumberAlpha.Zero);
        var own = mCharacterData!.GetAttributeValue(IDs.ATT_BASE_CRITICAL_DAMAGE) + mCharacterData.GetAttributeValue(IDs.ATT_KING_CRIT_DAMAGE);
        return (normal, LogicGeneral.calcBuffValue(LogicGeneral.calcBuffValue(normal, own), critBonus));
    }

    private static float calcAtkSpeed(AttackData? weapon, float slowdown, bool refreshCore)
    {
        if (weapon == null) return 0;
        if (refreshCore) weapon.refreshAttackSpeed();
        return Math.Max(LogicGeneral.calcBuffValue(weapon.getAttackSpeed(), slowdown), ShortestAttackInterval);
    }
}
