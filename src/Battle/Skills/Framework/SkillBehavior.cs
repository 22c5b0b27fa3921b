using System.Numerics;

namespace Varrow.Battle;

/// <summary>A skill in the hands of its unit: its timers, its cast, and the moments of the battle at which it can act.</summary>
public abstract partial class SkillBehavior
{
    private const float ShortestCooldown = 0.1f;

    protected GameCharacterController mCharacter = null!;
    protected AnimationController mAnimController = null!;
    private SkillData? mSkillData;

    // Seconds
    private float mSkillCooldownSeconds;
    private float mSkillCastingSecondsRemain;
    private float mSkillCastingAnimationSeconds;
    private float mActiveSecondsRemain;

    /// <summary>What is left of the present wait, 0 to 1.</summary>
    private float mFillPercentage;
    private bool mAuto;

    public virtual SkillBehavior setUp(GameCharacterController pCharacter, AnimationController pAnimationController)
    {
        mCharacter = pCharacter;
        mAnimController = pAnimationController;
        return this;
    }

    public SkillBehavior setSkillData(SkillData? pSkillData)
    {
        mSkillData = pSkillData;
        mSkillCooldownSeconds = 0;
        return this;
    }

    /// <summary>Whether the skill casts itself when it is ready and would hit something.</summary>
    public SkillBehavior setAuto(bool pAuto)
    {
        mAuto = pAuto;
        return this;
    }

    public SkillData? getSkillData() => mSkillData;

    /// <summary>The length of the last cast.</summary>
    public float getCastingSeconds() => mSkillCastingAnimationSeconds;
    public float getFillPercentage() => mFillPercentage;
    public float getCooldownSeconds() => mSkillCooldownSeconds;
    public float getRemainActiveSeconds() => mActiveSecondsRemain;
    public float getSkillDuration() => GetAttributeValue(IDs.ATT_COMMON_BUFF_DURATION);

    /// <summary>Learnt. Only such skills are ticked and told what happens.</summary>
    public bool isEnable() => mSkillData?.getLevel() >= 1;
    public bool isActiveType() => mSkillData?.isActiveType() == true;

    /// <summary>At the current level; 0 without such an attribute.</summary>
    public float GetAttributeValue(int pId) => mSkillData?.GetAttributeValue(pId, true) ?? 0;

    /// <summary>The sum over those of the unit's learnt skills that are of these classes.</summary>
    public float GetAttributeValue(int pId, params ReadOnlySpan<Type> pSkills)
    {
        var sum = 0f;
        foreach (var type in pSkills)
            if (mCharacter.getSkillController()?.getSkillByType(type) is { } skill && skill.isEnable()) sum += skill.GetAttributeValue(pId);
        return sum;
    }

    public virtual float getSkillCooldown()
    {
        var seconds = LogicGeneral.CalcCooldown(mCharacter.getData().getHeroData(), GetAttributeValue(IDs.ATT_COMMON_COOL_DOWN));
        return seconds > 0 ? seconds : ShortestCooldown;
    }

    public bool canDoSkill() =>
        isEnable() && mCharacter.isCharacterReady() && mSkillCooldownSeconds <= 0
        && mCharacter.getCharacterState().getCurrentState() is not (CHARACTER_STATE.DIE or CHARACTER_STATE.BLOCK or CHARACTER_STATE.SKILL);

    /// <summary>Casts. Whether the skill is ready is for the caller to ask.</summary>
    public void doSkill()
    {
        if (mSkillData == null) return;
        mActiveSecondsRemain = getSkillDuration();
        mSkillCooldownSeconds = getSkillCooldown();
        mSkillCastingSecondsRemain = mSkillCastingAnimationSeconds = onSkillActived();
        mCharacter.getSkillController()?.onDoSkill(this, mSkillCastingAnimationSeconds);
        SoundManager.instance.PlaySkillSFX(mSkillData, mCharacter.Object.Position);
    }

    public void doSkillManual()
    {
        if (isEnable()) doSkill();
    }

    public void resetSkill()
    {
        cancelCast();
        mFillPercentage = mSkillCooldownSeconds = 0;
    }

    /// <summary>Something has cut the cast short. The cooldown goes on.</summary>
    public virtual void cancelCast() => mSkillCastingSecondsRemain = 0;

    public virtual void onManagedUpdate(float pSecondsElapsed)
    {
        if (!isEnable()) return;
        mActiveSecondsRemain -= pSecondsElapsed;
        updateFill(pSecondsElapsed);
        if (mSkillCooldownSeconds >= 0) mSkillCooldownSeconds -= pSecondsElapsed * calcCooldownSpeed();
        if (mSkillCastingSecondsRemain > 0)
        {
            mSkillCastingSecondsRemain -= pSecondsElapsed;
            if (mSkillCastingSecondsRemain <= 0) mCharacter.setToIdle();
        }
        if (isSkillAutoActive()) onAutoActiveUpdate(pSecondsElapsed);
    }

    public virtual bool isSkillAutoActive() => mAuto;

    protected virtual void onAutoActiveUpdate(float pSecondsElapsed)
    {
        if (!canDoSkill() || !hasTarget()) return;
        doSkill();
        if (isActiveType() && mCharacter.getCharacterType() == GameCharacterType.ALLIES)
            InGameFxManager.getInstance()?.obtainFx<FxSkillAura>()?.startFx(mCharacter, this);
    }

    /// <summary>An event of the cast animation; those outside a cast are dropped.</summary>
    protected void onSkillEvent(string pAnimation, string pEvent)
    {
        if (mSkillCastingSecondsRemain > 0) onSkillCastEventHandle(pAnimation, pEvent);
    }

    /// <summary>Starts the cast and answers its length in seconds.</summary>
    protected abstract float onSkillActived();
    protected abstract void onSkillCastEventHandle(string pAnimation, string pEvent);

    /// <summary>Whether a cast would hit something now.</summary>
    public abstract bool hasTarget();

    /// <summary>What the skill covers; empty for most.</summary>
    public virtual Bounds getEffectRange() => new(place, place);

    // What the battle tells a learnt skill

    /// <summary>What the skill adds to an effect for as long as it is known.</summary>
    public virtual float getEffectValue(int pId) => 0;
    public virtual void onGameCharacterDeathListener(GameCharacterDeath pEvent) { }
    public virtual void onGameCharacterSpawnListener(GameCharacterSpawn pEvent) { }
    public virtual void onGameCharacterGetHitListener(GameCharacterGetHit pEvent) { }

    /// <summary>What a skill adds to its owner's record counts at once.</summary>
    public virtual void onSkillUpgraded() => mCharacter.refreshStrength();
    public virtual void onDeath() { }

    /// <param name="pBlocked">Blocked in part or in full, or evaded.</param>
    public virtual void onGetHit(AttackInfo pInfo, bool pBlocked) { }

    /// <summary>Before a normal attack; true takes its turn.</summary>
    public virtual bool onAttack(AttackTactics pAttackTactics) => false;
    public virtual void onCalcReleaseDamage(AttackTactics pAttackTactics, bool pCrit, ref BigNumberAlpha pDamage) { }

    /// <summary>The hit is ready; true when the skill has brought it to its target, or something in its place.</summary>
    public virtual bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics) => false;
    public virtual void onSkillCastFinished() { }

    /// <summary>The unit has cast a skill, this one or another.</summary>
    public virtual void onDoskill(SkillBehavior pSkill) { }

    protected Vector2 place => mCharacter.Object.Position.AsVector2();

    /// <summary>1 to the right, -1 to the left.</summary>
    protected int facing => mCharacter.isFaceToLeft() ? -1 : 1;

    private void updateFill(float seconds)
    {
        var wait = Math.Max(mSkillCooldownSeconds, mSkillCastingSecondsRemain);
        if (wait <= 0) return;
        var isCastLonger = mSkillCastingSecondsRemain > mSkillCooldownSeconds && mSkillCastingAnimationSeconds > 0;
        mFillPercentage = Math.Clamp((wait - seconds) / (isCastLonger ? mSkillCastingAnimationSeconds : getSkillCooldown()), 0, 1);
    }

    private float calcCooldownSpeed() =>
        mSkillData!.baseData.isUltimate && mCharacter.getCharacterType() == GameCharacterType.ALLIES ? GameProperties.getInstance().getUltimateSkillTimeBoost() : 1;
}
