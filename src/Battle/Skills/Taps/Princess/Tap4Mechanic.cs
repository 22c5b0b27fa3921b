using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// Cuts whoever the finger runs through. Every cut gives energy; with full energy a whirlwind breaks loose under the finger.
/// </summary>
public sealed class Tap4Mechanic(Tap4Controller pController) : TapMechanic
{
    private const float SampleDistance = 0.1f, EnergyPerHit = 10;

    /// <summary>Of real time, for the finger is no faster in a fast battle; only the power-up's is. Else a faster screen would cut more often.</summary>
    private const float SecondsBetweenTests = 0.033f;

    private const float AutoSpeed = 75, AutoOvershoot = 1.85f, LongestStroke = 1.75f, SecondsBetweenStrokes = 0.08f;

    private readonly Tap4Controller mController = pController;

    /// <summary>Where the finger has been since the last test.</summary>
    private readonly List<Vector2> mSingleSwipe = [];

    /// <summary>The first of these places is the last one of the test before, so that a swipe has no gaps.</summary>
    private bool isContinued;
    private float secondsToTest;
    private TapPoint mLastHoldPosition;
    private int mPointerId = -1;

    /// <summary>Of each hit, as it was when the finger came down.</summary>
    private BigNumberAlpha mDamage;

    private GameCharacterController? mAutoTapCurrentTarget;
    private Vector2 mAutoTapPointerPosition;
    private Vector2 mAutoTapV;
    private bool mAutoTapTargetFound;
    private float mMoveSecondsElapsed;
    private float mTotalMovingTime;
    private float secondsToStroke;

    /// <summary>She follows one finger, and the power-up's is quicker.</summary>
    protected override bool HoldsOn => !GameProperties.getInstance().isAutoTap();

    protected override void onPointerDown(TapPoint pPoint)
    {
        base.onPointerDown(pPoint);
        if (mPointerId >= 0) return;
        (mLastHoldPosition, mPointerId, mDamage) = (pPoint, pPoint.id, calcNormalDamage());
        mSingleSwipe.Clear();
        mSingleSwipe.Add(pPoint.position);
        isContinued = false;
        secondsToTest = 0;
        mController.onPress(pPoint.position);
    }

    protected override void onPointerUp()
    {
        mPointerId = -1;
        checkSwipeCollision();
    }

    /// <summary>Nobody is cut on the way from the power-up's last place to the player's finger.</summary>
    protected override void onOneUp()
    {
        if (AutoPoints.Count == 0) handlePointerUp();
    }

    protected override void onUpdate(float pSeconds)
    {
        base.onUpdate(pSeconds);
        if (!mIsDown) return;
        var point = getActivePointById(mPointerId);
        mController.onMove(point.position);
        secondsToTest -= mPointerId == AutoPointId ? pSeconds : World.Current.Clock.Delta;
        if (Vector2.Distance(point.position, mLastHoldPosition.position) >= SampleDistance)
        {
            mLastHoldPosition = point;
            mSingleSwipe.Add(point.position);
            if (secondsToTest <= 0 && mSingleSwipe.Count > (isContinued ? 2 : 1)) checkSwipeCollision();
        }
        if (isMaxEnergy() && dealSpecialAttack(mLastHoldPosition)) drainEnergy();
    }

    protected override bool dealNormalAttack(TapPoint pPoint) => true;

    protected override bool dealSpecialAttack(TapPoint pPoint)
    {
        mController.dealAttack(pPoint.position, true);
        TGame.raiseEvent(new UseSpecialAttackEvent());
        return true;
    }

    protected override void drainEnergy()
    {
        base.drainEnergy();
        forgetFinger();
    }

    public override void reset()
    {
        base.reset();
        forgetFinger();
    }

    /// <summary>The next press, or one that lasts, begins a new swipe.</summary>
    private void forgetFinger()
    {
        mPointerId = -1;
        mSingleSwipe.Clear();
    }

    /// <summary>Each enemy once, however the finger turned.</summary>
    private void checkSwipeCollision()
    {
        if (mSingleSwipe.Count < 2) return;
        var enemies = getTargets();
        for (var i = 1; i < mSingleSwipe.Count; i++)
        {
            for (var e = enemies.Count - 1; e >= 0; e--)
            {
                var enemy = enemies[e];
                var body = enemy.getFigureTouchRect();
                if (!body.Contains(mSingleSwipe[i - 1]) && !body.Contains(mSingleSwipe[i]) && !MathUtils.checkLineIntersect(mSingleSwipe[i - 1], mSingleSwipe[i], body)) continue;
                enemies.RemoveAt(e);
                dealDamage(enemy, mDamage);
                mController.showHit(body.Center);
                setEnergy(mCurrentEnergy + EnergyPerHit);
            }
        }
        mSingleSwipe.RemoveRange(0, mSingleSwipe.Count - 1);
        isContinued = true;
        secondsToTest = SecondsBetweenTests;
    }

    /// <summary>Cuts through the nearest enemy, runs on a little, and turns to the next.</summary>
    protected override void onAutoTapUpdated(float pSeconds)
    {
        secondsToStroke -= pSeconds;
        if (mPointerId < 0)
        {
            if (secondsToStroke > 0) return;
            secondsToStroke = SecondsBetweenStrokes;
            var start = calcAutoTapMovingPoint(0);
            if (!mAutoTapTargetFound) return;
            pressAuto(start);
        }
        else if (AutoPoints.Count == 0 || mAutoTapCurrentTarget == null) handlePointerUp();
        else AutoPoints[0] = new TapPoint(AutoPointId, calcAutoTapMovingPoint(pSeconds));
    }

    private Vector2 calcAutoTapMovingPoint(float pSeconds)
    {
        if (mAutoTapCurrentTarget?.canBeTarget(GameCharacterType.ALLIES) == true)
        {
            mAutoTapPointerPosition += mAutoTapV * pSeconds;
            mMoveSecondsElapsed += pSeconds;
            if (mMoveSecondsElapsed >= mTotalMovingTime) mAutoTapCurrentTarget = null;
            return mAutoTapPointerPosition;
        }
        var goesOn = mAutoTapTargetFound;
        mAutoTapCurrentTarget = getNearestEnemy(mAutoTapPointerPosition);
        mAutoTapTargetFound = mAutoTapCurrentTarget != null;
        if (mAutoTapCurrentTarget == null) return mAutoTapPointerPosition;

        var target = mAutoTapCurrentTarget.getFigurePosition().AsVector2();
        if (!goesOn) mAutoTapPointerPosition = target - Vector2.One;
        var way = target - mAutoTapPointerPosition;
        mAutoTapV = way == Vector2.Zero ? new Vector2(AutoSpeed, 0) : way / way.Length() * AutoSpeed;
        mMoveSecondsElapsed = 0;
        mTotalMovingTime = Math.Min(AutoOvershoot * way.Length() / AutoSpeed, LongestStroke);
        return mAutoTapPointerPosition;
    }
}
