namespace Varrow.Battle;

/// <summary>The skills of one unit: it ticks them, casts them, and passes on what happens in the battle.</summary>
public abstract partial class SkillController : Component
{
    private readonly List<SkillBehavior> mSkillList = [];
    private GameCharacterController? mCharacter;
    private AnimationController mAnimationController = null!;
    private SkillAura? mSkillAura;
    private float mCastingSkillSecondRemain;

    /// <summary>Called just before a cast by the player.</summary>
    public Action? onJustActived { get; set; }

    /// <summary>Told after each step how far each active skill has recovered, 0 to 1.</summary>
    public Action<float>? mSkillProgressUpdate { get; set; }

    /// <summary>Gives the unit its skills. They stay with it, also while it waits in a pool.</summary>
    public abstract void refreshEquip(CharacterData pCharacterData);

    public virtual void init(GameManager pGameManager, AnimationController pAnimationController)
    {
        mAnimationController = pAnimationController;
        TGame.addListener<GameCharacterDeath>(onAnCharacterDeath);
        TGame.addListener<GameCharacterSpawn>(onAnCharacterSpawn);
        TGame.addListener<GameCharacterGetHit>(onAnCharacterGetHit);
        TGame.addListener<CharacterSkillUpgrade>(onAnCharacterSkillUpgraded);
    }

    public SkillController setCharacter(GameCharacterController pCharacter)
    {
        mCharacter = pCharacter;
        return this;
    }

    public SkillController setSkillAura(SkillAura? pSkillAura)
    {
        mSkillAura = pSkillAura;
        return this;
    }

    public int getTotalSkill() => mSkillList.Count;
    public void equipSkill(SkillBehavior pSkill) => mSkillList.Add(pSkill.setUp(mCharacter!, mAnimationController));
    public SkillBehavior? getSkillByIndex(int pIndex) => pIndex >= 0 && pIndex < mSkillList.Count ? mSkillList[pIndex] : null;

    /// <summary>Whatever its level.</summary>
    public T? getSkill<T>() where T : SkillBehavior
    {
        foreach (var skill in mSkillList)
            if (skill is T found) return found;
        return null;
    }

    /// <summary>Of exactly this class.</summary>
    public SkillBehavior? getSkillByType(Type pType)
    {
        foreach (var skill in mSkillList)
            if (skill.GetType() == pType) return skill;
        return null;
    }

    public virtual void onManagedUpdate(float pSecondsElapsed)
    {
        foreach (var skill in mSkillList)
        {
            skill.onManagedUpdate(pSecondsElapsed);
            if (mSkillProgressUpdate != null && skill.isActiveType()) mSkillProgressUpdate(skill.getFillPercentage());
        }
        if (mCastingSkillSecondRemain > 0)
        {
            mCastingSkillSecondRemain -= pSecondsElapsed;
            if (mCastingSkillSecondRemain <= 0) onSkillCastFinished();
        }
        mSkillAura?.onManagedUpdate(pSecondsElapsed);
    }

    /// <summary>What the player casts. False when it cannot be cast now.</summary>
    public bool doSkillManual(int pSkillIndex)
    {
        if (getSkillByIndex(pSkillIndex) is not { } skill || !skill.canDoSkill()) return false;
        onJustActived?.Invoke();
        skill.doSkillManual();
        TGame.raiseEvent(new CharacterUseSkillEvent());
        return true;
    }

    /// <summary>A skill has started its cast. Only units with an aura tell their skills when it is over.</summary>
    public void onDoSkill(SkillBehavior pSkill, float pCastSeconds)
    {
        foreach (var skill in mSkillList)
            if (skill.isEnable()) skill.onDoskill(pSkill);
        mSkillAura ??= mCharacter!.getGameCharacterInfo().activeSkillAura(mCharacter.getCharacterType());
        if (mSkillAura == null) return;
        mSkillAura.appear();
        mSkillAura.hideAfter(pCastSeconds > 0 ? pCastSeconds : pSkill.getSkillDuration());
        mCastingSkillSecondRemain = pCastSeconds;
        if (pCastSeconds <= 0) onSkillCastFinished();
    }

    public void onSkillCastFinished()
    {
        foreach (var skill in mSkillList)
            if (skill.isEnable()) skill.onSkillCastFinished();
    }

    /// <summary>What all learnt skills add to an effect.</summary>
    public float getEffectValue(int pId)
    {
        var sum = 0f;
        foreach (var skill in mSkillList)
            if (skill.isEnable()) sum += skill.getEffectValue(pId);
        return sum;
    }

    /// <summary>Stops at the first skill that takes the attack's turn.</summary>
    public bool onAttack(AttackTactics pAttackTactics)
    {
        foreach (var skill in mSkillList)
            if (skill.isEnable() && skill.onAttack(pAttackTactics)) return true;
        return false;
    }

    public void onCalcReleaseDamage(AttackTactics pAttackTactics, bool pCrit, ref BigNumberAlpha pDamage)
    {
        foreach (var skill in mSkillList)
            if (skill.isEnable()) skill.onCalcReleaseDamage(pAttackTactics, pCrit, ref pDamage);
    }

    /// <summary>Stops at the first skill that brings the hit to its target itself.</summary>
    public bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        foreach (var skill in mSkillList)
            if (skill.isEnable() && skill.onReleaseDamage(ref pInfo, pAttackTactics)) return true;
        return false;
    }

    public void onGetHit(AttackInfo pInfo, bool pBlocked)
    {
        foreach (var skill in mSkillList)
            if (skill.isEnable()) skill.onGetHit(pInfo, pBlocked);
    }

    public void onDeath()
    {
        foreach (var skill in mSkillList)
            if (skill.isEnable()) skill.onDeath();
        cancelCasts();
    }

    /// <summary>The unit dies, flees, cheers or leaves: its next cast must not end with this one.</summary>
    public void cancelCasts()
    {
        foreach (var skill in mSkillList) skill.cancelCast();
        mCastingSkillSecondRemain = 0;
        mSkillAura?.disappear();
    }

    public void resetGame()
    {
        mSkillAura?.disappear();
        resetAllSkills(false);
    }

    public void resetAllSkills(bool pActiveOnly)
    {
        foreach (var skill in mSkillList)
            if (!pActiveOnly || skill.isActiveType()) skill.resetSkill();
    }

    private bool checkCharacter() => mCharacter?.getCharacterState().isAlive() == true;

    private void onAnCharacterDeath(GameCharacterDeath pEvent)
    {
        if (!checkCharacter()) return;
        foreach (var skill in mSkillList)
            if (skill.isEnable()) skill.onGameCharacterDeathListener(pEvent);
    }

    private void onAnCharacterSpawn(GameCharacterSpawn pEvent)
    {
        if (!checkCharacter()) return;
        foreach (var skill in mSkillList)
            if (skill.isEnable()) skill.onGameCharacterSpawnListener(pEvent);
    }

    private void onAnCharacterGetHit(GameCharacterGetHit pEvent)
    {
        if (!checkCharacter()) return;
        foreach (var skill in mSkillList)
            if (skill.isEnable()) skill.onGameCharacterGetHitListener(pEvent);
    }

    private void onAnCharacterSkillUpgraded(CharacterSkillUpgrade pEvent)
    {
        if (!checkCharacter()) return;
        foreach (var skill in mSkillList)
            if (skill.isEnable() && skill.getSkillData() == pEvent.skill) skill.onSkillUpgraded();
    }
}
