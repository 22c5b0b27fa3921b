namespace Varrow.Battle;

// What works on the unit for a while, the shapes it is given, and its own skills
public abstract partial class GameCharacterController
{
    /// <summary>Null when it was refused. An effect of that id from the same source starts anew.</summary>
    /// <param name="pDuration">Seconds, which pass in a fight alone: between two, none begin. Below 0 until it is removed.</param>
    public DurationEffect? addEffect(object? pCastSource, int pId, float pDuration, float pPower)
    {
        if (pDuration == 0 || !mCharacterState.isAlive() || (pDuration > 0 && !mGameManager.isGameRunning())) return null;
        var effect = mDurationEffectManager.startEffect(pCastSource, pId, pDuration, pPower);
        var isHealing = pPower >= 0 && pId is ID.EFFECT_HP_REGEN_PERCENTAGE or ID.EFFECT_HP_REGEN_QUANTITY;
        if (isHealing && getCharacterType() == GameCharacterType.ALLIES) TGame.raiseEvent(new CharacterHealEvent());
        effect.mark(this);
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

    /// <summary>Whoever cheers is not stunned any more, and must not look it in the next fight.</summary>
    private void wakeUp()
    {
        foreach (var entry in mDurationEffectManager.getEffectList())
            if (entry.effect is EffectStun) entry.effect.stopEffect();
    }

    /// <summary>Stuns the unit; stuns add up. False when it was refused.</summary>
    public bool onBlocked(float pBlockSeconds)
    {
        if (mInvincible || mCharacterState.getCurrentState() is CHARACTER_STATE.DIE or CHARACTER_STATE.SKILL) return false;
        if (mAnimationController.getCurrentAnimationName() == mAnimationController.getAnimConfig().get(AnimCfg.ANIM_RUN))
            mAnimationController.playAnimation(AnimCfg.ANIM_IDLE, true);
        mSecondsBlocked = mCharacterState.isState(CHARACTER_STATE.BLOCK) ? mSecondsBlocked + pBlockSeconds : pBlockSeconds;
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

    private float effectValue(int id) => mDurationEffectManager.getEffectValue(id);
}
