/*
 * Drives a guardian that hovers over its owner until a unit of its own type is hit, then flies
 * there and stays over it. setUp has to come before the updates, as it supplies owner, list and
 * lifetime. The hit event picks the unit to guard; updateBattleLogic counts the lifetime down and
 * moves the fairy by its state, IDLE over the owner and ATTACK over the guarded unit. The bond is
 * made with setGuardFairy and undone on death, on freeing and when the unit is no longer ready.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A fairy of the dryad. It hovers over its owner, and over whoever of their side was hit and has no fairy yet.</summary>
public sealed class A13GuardFairy : GameCharacterController
{
    private const string IdleAnimation = "skillIdle";

    /// <summary>Several fairies over one unit do not hide each other.</summary>
    private const float WidestDeviation = 0.2f;

    /// <summary>From here it is there.</summary>
    private const float NearEnough = 0.15f;

    private static readonly AnimCfg Animations = new("", "", "", "", "", "skillRun", "", "", "");
    private static readonly Vector3 InFront = new(0, -5, 0);

    private GameCharacterController mOwer = null!;
    /// <summary>
    /// Null while it guards nobody. The owner can be the guarded one too.
    /// </summary>
    private GameCharacterController? mProtectedTarget;
    private List<A13GuardFairy> mGuardFairyList = null!;
    private float mExistsSecondsRemain;
    /// <summary>
    /// Drawn once in setUp and added to each place, so the fairy keeps its own spot, up to 0.2
    /// aside and 0.2 up.
    /// </summary>
    private Vector3 mCenterDeviation;

    /// <summary>Puts it into play beside its owner, who also gives it hit points.</summary>
    /// <param name="pGuardFairyList">All fairies of this owner; the fairy leaves it with its death.</param>
    public A13GuardFairy setUp(GameCharacterController pOwer, List<A13GuardFairy> pGuardFairyList, float pSeconds)
    {
        (mOwer, mGuardFairyList, mExistsSecondsRemain) = (pOwer, pGuardFairyList, pSeconds);
        setData(pOwer.getData(), true);
        getAttackController().setCharacterData(null);       // it guards and never strikes
        setCharacterReady(true).setInsideGameView(true);
        mCenterDeviation = new Vector3(MathUtils.random(0, WidestDeviation), MathUtils.random(0, WidestDeviation), 0);
        getZOrderController().setDeviation(InFront);
        Object.Position = placeOver(pOwer);
        settle(CHARACTER_STATE.IDLE);
        return this;
    }

    /// <summary>Takes half of a hit on itself and answers what is left.</summary>
    public BigNumberAlpha absorbDamage(GameCharacterController? pKiller, BigNumberAlpha pDamage)
    {
        // The rest is found by subtraction, so both parts make up the whole: of 100 the fairy
        // takes 50 and returns 50.
        var half = pDamage / 2;
        getHit(new AttackInfo { killer = pKiller, damage = half }, false);
        return pDamage - half;
    }

    public override void onItemObtain()
    {
        base.onItemObtain();
        mProtectedTarget = null;
        // Paired with the removal in onItemFree, so a freed fairy does not go on answering hits.
        TGame.addListener<GameCharacterGetHit>(onCharacterGetHit, this);
    }

    public override void onItemFree()
    {
        base.onItemFree();
        releaseProtectedTarget();
        TGame.removeListener<GameCharacterGetHit>(onCharacterGetHit);
    }

    public override GameCharacterController resetCharacter()
    {
        base.resetCharacter();
        getAnimationController().setAnimCfg(Animations);
        return this;
    }

    /// <summary>It has no place in the formation.</summary>
    public override void followKing(float pSecondsElapsed) { }

    public override void updateBattleLogic(float pSecondsElapsed)
    {
        base.updateBattleLogic(pSecondsElapsed);
        // Without this, onDeath would be called again at each update after the time ran out.
        if (mExistsSecondsRemain <= 0 || !getCharacterState().isAlive()) return;
        mExistsSecondsRemain -= pSecondsElapsed;
        if (mExistsSecondsRemain <= 0 || !mOwer.getCharacterState().isAlive())
        {
            onDeath(null);
            return;
        }
        // Done before the states are looked at, so a fairy that has just lost its unit heads back
        // to the owner in this same update.
        if (mProtectedTarget?.isCharacterReady() == false) releaseProtectedTarget();
        switch (getCharacterState().getCurrentState())
        {
            case CHARACTER_STATE.ATTACK when mProtectedTarget != null:
                Object.Position = placeOver(mProtectedTarget);
                break;
            case CHARACTER_STATE.IDLE when mProtectedTarget == null:
                Object.Position = placeOver(mOwer);
                break;
            // What is left is a fairy out of its place: IDLE with somebody to guard, ATTACK with
            // nobody, or still under way. The goal is worked out anew each time, as the unit may
            // move.
            case CHARACTER_STATE.IDLE or CHARACTER_STATE.MOVE or CHARACTER_STATE.ATTACK:
                flyOn();
                break;
        }
    }

    public override void onKilled(GameCharacterController? pKiller)
    {
        releaseProtectedTarget();
        mGuardFairyList.Remove(this);
    }

    private void onCharacterGetHit(GameCharacterGetHit pEvent)
    {
        var unit = pEvent.character;
        if (!getCharacterState().isAlive() || unit.getCharacterType() != getCharacterType() || unit is A13GuardFairy or A1Rabbit) return;
        // One fairy to a unit and one unit to a fairy: while the guarded one is ready, hits on
        // others do not draw the fairy away.
        if (unit.hasGuardFairy() || mProtectedTarget?.isCharacterReady() == true) return;
        releaseProtectedTarget();
        mProtectedTarget = unit.setGuardFairy(this, true);
        // An idle fairy is already over its owner and can guard him on the spot; otherwise it has
        // to fly first.
        if (unit == mOwer && getCharacterState().isState(CHARACTER_STATE.IDLE)) settle(CHARACTER_STATE.ATTACK);
        else moveToTarget(placeOver(unit));
    }

    private void flyOn()
    {
        var goal = placeOver(mProtectedTarget ?? mOwer);
        if (MathUtils.distance(Object.Position, goal) > NearEnough) moveToTarget(goal);
        else settle(mProtectedTarget != null ? CHARACTER_STATE.ATTACK : CHARACTER_STATE.IDLE);
    }

    /// <param name="state">ATTACK while it guards somebody.</param>
    private void settle(int state)
    {
        getMovementController().stopMoving();
        getCharacterState().setCurrentState(state);
        // Going from IDLE to ATTACK keeps the same animation, which would start over if played
        // again.
        if (getAnimationController().getCurrentAnimationName() != IdleAnimation) getAnimationController().playAnimation(IdleAnimation, true);
    }

    private void releaseProtectedTarget()
    {
        // Death and freeing may both come here; the second time the field is null and nothing
        // happens.
        mProtectedTarget?.releaseGuardFairy();
        mProtectedTarget = null;
    }

    private Vector3 placeOver(GameCharacterController unit) => unit.getFigurePosition() + new Vector3(0, unit.getTouchRect().Size.Y, 0) + mCenterDeviation;
}
