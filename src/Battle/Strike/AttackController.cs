namespace Varrow.Battle;

/// <summary>Keeps the rhythm of a unit's attacks and deals their hits.</summary>
public abstract partial class AttackController : Component
{
    /// <summary>What is left of a pause when a frame was longer. One attack a frame is the most.</summary>
    private const float ShortestPause = 0.001f;

    private readonly List<GameCharacterController> mEnemiesCounterList = [];
    private readonly Action mDealDamage;
    private readonly Action<string, string> mAnimEvent;

    private AnimationController mAnimationController = null!;
    private CritAttackController mCritAttackController = null!;
    private CharacterData? mCharacterData;
    private AttackTactics? mCurrentAttackTactics;

    /// <summary>
    /// Seconds until the next attack. What a frame runs past its end, below 0, counts for the pause after an attack that comes at
    /// once: otherwise the unit would strike more often on a faster screen.
    /// </summary>
    private float mSecondsAttackCoolDown;

    protected AttackController()
    {
        mDealDamage = dealDamage;
        mAnimEvent = onAnimationAttackEvent;
    }

    protected GameCharacterController mCharacter { get; private set; } = null!;

    public virtual void setInfo(GameCharacterController pCharacter, CritAttackController pCritAttackController)
    {
        mCharacter = pCharacter;
        mCritAttackController = pCritAttackController;
    }

    public virtual void init(GameManager pGameManager, AnimationController pAnimationController) => mAnimationController = pAnimationController;

    public virtual void resetGame()
    {
        releaseTarget();
        clearCounterList();
        mHighPiorityTarget = mAttractTarget = mLastAttackEnemy = null;
        mForceSwitchTarget = false;
        mSecondsAttackCoolDown = 0;
    }

    /// <summary>Plays one attack; a longer animation is sped up to be over when the next one may come.</summary>
    public virtual void startAttackAnimation(GameCharacterController pCharacter, AttackTactics pCurrentAttackTactics, Action pDealDamage, Action<string, string> pAnimEvent)
    {
        var weapon = pCurrentAttackTactics.weapon;
        pCharacter.turnFaceToTarget(pCurrentAttackTactics.target);
        var name = AnimCfg.getRandomAttackAnimationName(weapon.isMelee() ? AnimCfg.ANIM_ATTACK_MELEE : AnimCfg.ANIM_ATTACK_RANGE, pCharacter.getDefaultCharacterInfo());
        var seconds = mAnimationController.getAnimationSecondDuration(name);
        if (seconds > 0)
            mAnimationController.playAnimation(name, false, Math.Max(seconds / mSecondsAttackCoolDown, 1), mAnimationController.getAnimConfig().get(AnimCfg.ANIM_IDLE), 0, pAnimEvent);
        else pDealDamage();
        pCharacter.setSecondsDelayToFinishAnimation(Math.Min(seconds, mSecondsAttackCoolDown));
    }

    /// <summary>Whether the unit looks for another target after each attack.</summary>
    public virtual bool isSwapTargetEachAttack() => false;

    /// <summary>Brings a hit to its target.</summary>
    public abstract void releaseDamage(AttackInfo pInfo, AttackTactics? pAttackTactics);

    public AttackController setCharacterData(CharacterData? pData)
    {
        mCharacterData = pData;
        mCritAttackController.setCharacterData(pData);
        return this;
    }

    public void onManagedUpdate(float pSecondsElapsed)
    {
        if (getWidestRangeWeapon() == null) return;
        mSecondsAttackCoolDown = mSecondsAttackCoolDown > 0 ? mSecondsAttackCoolDown - pSecondsElapsed : 0;
        if (!mCharacter.isAnimationFinished()) return;
        switch (mCharacter.getCharacterState().getCurrentState())
        {
            case CHARACTER_STATE.IDLE or CHARACTER_STATE.MOVE:
                if (canStrikeTarget())
                {
                    setReadyToFight();
                    return;
                }
                findTargetUpdate(pSecondsElapsed);
                break;
            case CHARACTER_STATE.ATTACK:
                if (staysOnTarget())
                {
                    doAttack();
                    return;
                }
                releaseTarget();
                findTarget();
                break;
            default:
                return;
        }
        if (mCurrentAttackTactics == null) mCharacter.continueMoving();
    }

    public CharacterData? getData() => mCharacterData;
    public GameCharacterController getCharacter() => mCharacter;
    public AttackTactics? getCurrentAttackTactics() => mCurrentAttackTactics;

    /// <summary>Null also when it has left the field since.</summary>
    public GameCharacterController? getCurrentEnemy() => mCurrentAttackTactics?.target is { } enemy && enemy.isInsideGameView() ? enemy : null;

    public AttackData? getMainAttackData() => mCharacterData?.getMainAttackData();
    public AttackData? getWidestRangeWeapon() => mCharacterData?.getMainAttackData();

    /// <summary>The attack event of the animation, with the present plan. A blow is heard when it lands.</summary>
    public void dealDamage()
    {
        if (mCurrentAttackTactics is { } plan) SoundManager.instance.PlayCharacterAttackSFX(mCharacter, plan.weapon);
        dealDamage(mCurrentAttackTactics);
    }

    public void dealDamage(AttackTactics? pAttackTactics)
    {
        if (MathUtils.randomChance(mCharacter.getDurationEffectManager().getEffectValue(ID.EFFECT_BLIND), 100))
        {
            mCharacter.showDamageText(Localization.Get(Localization.ID.MISS), mCharacter.calcDmgTextPosition());
            return;
        }
        if (pAttackTactics?.target.isInsideGameView() != true) return;       // it may have left the field since the swing
        var (damage, crit) = calcReleaseDamage(pAttackTactics.weapon, true, false);
        var skills = mCharacter.getSkillController();
        skills?.onCalcReleaseDamage(pAttackTactics, crit, ref damage);
        var hit = new AttackInfo { killer = mCharacter, damage = damage, crit = crit, weapon = pAttackTactics.weapon };
        if (skills == null || !skills.onReleaseDamage(ref hit, pAttackTactics)) releaseDamage(hit, pAttackTactics);
    }

    /// <summary>A bewitched unit does next to nothing.</summary>
    public DamageInfo calcReleaseDamage(AttackData pWeapon, bool pCalcCrit, bool pForceCrit)
    {
        var crit = (pCalcCrit && mCritAttackController.onAttack(mCharacter)) || pForceCrit;
        var isBewitched = mCharacter.getDurationEffectManager().hasActiveEffect(ID.EFFECT_TRANSFORM);
        return new DamageInfo(isBewitched ? BigNumberAlpha.One : mCharacter.getDamage(pWeapon.isMelee(), crit), crit);
    }

    /// <summary>The unit is stunned or sleeps.</summary>
    public void onBlocked()
    {
        releaseTarget();
        clearCounterList();
    }

    /// <summary>For developers: who attacks this unit, and whom the unit attacks itself.</summary>
    public string toCounterList() =>
        string.Concat(mEnemiesCounterList.Select(static enemy => enemy.Object.Name + " ")) + "x " + (getCurrentEnemy()?.Object.Name ?? "nil");

    public void clearCounterList() => mEnemiesCounterList.Clear();

    public void addCounter(GameCharacterController pEnemy)
    {
        if (!mEnemiesCounterList.Contains(pEnemy)) mEnemiesCounterList.Add(pEnemy);
    }

    public void removeCounter(GameCharacterController? pEnemy)
    {
        if (pEnemy != null) mEnemiesCounterList.Remove(pEnemy);
    }

    private bool canStrikeTarget() =>
        mCurrentAttackTactics is { } plan && plan.target.canBeTarget(mCharacter.getCharacterType()) && isTargetInAttackRange(plan.weapon, plan.target, false);

    private bool staysOnTarget() =>
        !mForceSwitchTarget && mAttractTarget == null && canStrikeTarget()
        && mCurrentAttackTactics!.target != mCharacter.getOpponentTower() && mCharacter.getOpponentArmy().Count > 0
        && mHighPiorityTarget?.canBeTarget(mCharacter.getCharacterType()) != true;

    private void setReadyToFight()
    {
        mCharacter.getMovementController().stopMoving();
        mCharacter.getCharacterState().setCurrentState(CHARACTER_STATE.ATTACK);
        doAttack();
    }

    private void doAttack()
    {
        if (mSecondsAttackCoolDown > 0 || mCurrentAttackTactics is not { } plan) return;
        mSecondsAttackCoolDown = Math.Max(mSecondsAttackCoolDown + mCharacter.getAtkSpeed(plan.weapon.isMelee()), ShortestPause);
        if (mCharacter.getSkillController()?.onAttack(plan) == true) return;
        mForceSwitchTarget = isSwapTargetEachAttack();
        mLastAttackEnemy = plan.target;
        startAttackAnimation(mCharacter, plan, mDealDamage, mAnimEvent);
    }

    /// <summary>Idle animations that wait behind an attack still bring their events here.</summary>
    private void onAnimationAttackEvent(string animation, string name)
    {
        var names = mAnimationController.getAnimConfig();
        if (names.isConfig(AnimCfg.EVENT_ATTACK, name) && (names.isConfig(AnimCfg.ANIM_ATTACK_MELEE, animation) || names.isConfig(AnimCfg.ANIM_ATTACK_RANGE, animation)))
            dealDamage();
    }
}
