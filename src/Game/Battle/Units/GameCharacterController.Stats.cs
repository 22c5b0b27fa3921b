using Varrow.Engine;

namespace Varrow.Game;

// Values derived from the description, timed effects, shapes and skins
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
            refreshHp();
            refreshDamage(false);
            refreshAtkSpeed(true);
            refreshSkin();
            mHealthController.resetData(mMaxHp, false);
        }
        mAttackController.setCharacterData(pCharacterData);
        if (mSkillController != null && mSkillController.getTotalSkill() <= 0) mSkillController.refreshEquip(pCharacterData);
        return this;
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

    /// <summary>Null when it was refused. An effect of that id from the same source starts anew.</summary>
    /// <param name="pDuration">Seconds; below 0 until it is removed.</param>
    public DurationEffect? addEffect(object? pCastSource, int pId, float pDuration, float pPower)
    {
        if (pDuration == 0 || !mGameManager.isGameRunning() || !mCharacterState.isAlive()) return null;
        var effect = mDurationEffectManager.startEffect(pCastSource, pId, pDuration, pPower);
        var isHealing = pPower >= 0 && pId is ID.EFFECT_HP_REGEN_PERCENTAGE or ID.EFFECT_HP_REGEN_QUANTITY;
        if (isHealing && getCharacterType() == GameCharacterType.ALLIES) TGame.raiseEvent(new CharacterHealEvent());
        FxUtils.showFxOfEffect(effect, this);
        onEffectChange(pId);
        return effect;
    }

    public void removeEffect(object? pCastSource, int pId)
    {
        if (mDurationEffectManager.removeEffect(pCastSource, pId)) onEffectChange(pId);
    }

    /// <summary>An effect of that id has started or ended. What is not worked out here is read when it is used.</summary>
    public void onEffectChange(int pId)
    {
        if (pId == ID.EFFECT_ATTACK_SPEED) refreshAtkSpeed(false);
        else if (pId is ID.EFFECT_BUFF_DAMAGE or ID.EFFECT_BUFF_DAMAGE_MELEE) refreshDamage(false);
    }

    public void clearAllFx() => mDurationEffectManager.reset();

    /// <summary>Stuns the unit; stuns add up. False when it was refused.</summary>
    public bool onBlocked(float pBlockSeconds)
    {
        if (mInvincible || mCharacterState.getCurrentState() is CHARACTER_STATE.DIE or CHARACTER_STATE.SKILL) return false;
        if (mAnimationController.getCurrentAnimationName() == mAnimationController.getAnimConfig().get(AnimCfg.ANIM_RUN))
            mAnimationController.playAnimation(AnimCfg.ANIM_IDLE, true);
        mSecondsBlocked += pBlockSeconds;
        mMovementController.stopMoving();
        mCharacterState.setCurrentState(CHARACTER_STATE.BLOCK);
        mAttackController.onBlocked();
        return true;
    }

    /// <summary>Whether the unit looks different now.</summary>
    public bool canTransformTo(Template pCharacterInfo) => mCharacterInfo!.Object.Template != pCharacterInfo;

    /// <summary>The unit keeps its description and its hit points.</summary>
    /// <param name="pCharacterData">Whose weapons it uses meanwhile.</param>
    public void transformTo(GameCharacterInfo pCharacterInfo, CharacterData pCharacterData)
    {
        setCharacterInfo(pCharacterInfo);
        mAttackController.resetGame();
        setData(pCharacterData, false);
        mHealthController.refresh();
        setToIdle();
        mZOrderController.updateZ(true);
    }

    /// <summary>Back to its own shape.</summary>
    public void transformAgain()
    {
        mGameManager.getPoolsManager().freeDummyPig(mCharacterInfo);
        transformTo(mDefaultCharacterInfo, mCharacterData!);
    }

    /// <summary>The player casts one of the hero's skills. False when it cannot be cast now.</summary>
    public bool doSkillManual(int pSkillIndex) =>
        mSkillController != null && mInsideGameView && mGameManager.isGameRunning()
        && mCharacterState.getCurrentState() is not (CHARACTER_STATE.BLOCK or CHARACTER_STATE.DIE or CHARACTER_STATE.STORE)
        && mSkillController.doSkillManual(pSkillIndex);

    public void resetSkillCoolDown(bool pActiveOnly) => mSkillController?.resetAllSkills(pActiveOnly);
    public void showPassiveBuffFx(string pSkinName) => mCharacterInfo!.activeSkillAura(getCharacterType())?.onPassiveBuff(pSkinName);

    private float effectValue(int id) => mDurationEffectManager.getEffectValue(id);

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
