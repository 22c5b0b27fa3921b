using System.Numerics;

namespace Varrow.Battle;

// Walking, and the loose formation around the king
public abstract partial class GameCharacterController
{
    /// <summary>Seconds of battle time between two steps of the formation.</summary>
    private const float FollowInterval = 0.05f;

    /// <summary>Who fell behind walks up at this multiple of the king's speed.</summary>
    private const float CatchUpSpeed = 1.5f;

    /// <summary>How far heroes push ahead of their places.</summary>
    private const float PushAhead = 10;

    /// <summary>Of the formation, ahead of the king.</summary>
    private const float FrontPlace = 6;

    /// <summary>How far beyond the picture the king aims while he sees no enemy.</summary>
    private const float KingLead = 3;

    // Steps are played faster or slower than drawn, but no more than looks well.
    private const float SlowestSteps = 0.7f, FastestSteps = 1.4f;

    private Vector3 mLinkStandingPoint;
    private Vector3 mStandPosition;
    private Vector3 mNewStandingPosition;
    private bool mStandingPointChange;
    private float tFollowKingSecondsElapsed;
    private float mMoveBuff = 1;

    /// <summary>Ran ahead of its place while the king stood, and holds its ground until he has caught up.</summary>
    private bool mWaitingForRegroup = true;

    /// <summary>The point that the unit walks to and stands at.</summary>
    public Vector3 getStandingPosition() => mStandPosition;
    public GameCharacterController setStandingPosition(Vector3 pPosition)
    {
        mStandPosition = pPosition;
        return this;
    }

    /// <summary>Taken over the next time the unit stands. Nothing in the game calls this.</summary>
    public GameCharacterController setNextStandingPosition(Vector3 pPosition)
    {
        mNewStandingPosition = pPosition;
        mStandingPointChange = true;
        return this;
    }

    /// <summary>The place in the formation, seen from the king.</summary>
    public GameCharacterController setLinkStandingPosition(Vector3 pPosition)
    {
        mLinkStandingPoint = pPosition;
        return this;
    }

    /// <summary>The seconds it will take; the unit goes idle when it is there.</summary>
    public float moveToTarget(Vector3 pPosition)
    {
        var seconds = mMovementController.moveToTarget(pPosition, getMoveSpeed() * mMoveBuff);
        if (mMovementController.isMoving()) mCharacterState.setCurrentState(CHARACTER_STATE.MOVE);
        else setToIdle();
        return seconds;
    }

    /// <summary>Walks on to its standing point.</summary>
    public void continueMoving()
    {
        var king = getMyTower();
        if (king != null && king != this && mAttackController.getCurrentEnemy() == null) takePlaceAhead(king);
        moveToTarget(mStandPosition);
    }

    public virtual void followKing(float pSecondsElapsed)
    {
        if (getMyTower() is not { } king) return;
        tFollowKingSecondsElapsed += pSecondsElapsed;
        if (tFollowKingSecondsElapsed < FollowInterval) return;
        tFollowKingSecondsElapsed -= FollowInterval;
        mMoveBuff = 1;
        if (mAttackController.getCurrentEnemy() != null) return;
        if (king == this) leadOn();
        else if (takePlaceAhead(king)) moveToTarget(mStandPosition);
    }

    /// <summary>Runs off the field.</summary>
    public void retreat(Vector3 pPosition)
    {
        clearAllFx();
        if (!mCharacterState.isAlive()) return;     // a charm that ends sends its unit home at once
        mSkillController?.cancelCasts();
        mMovementController.moveToTarget(pPosition, getMoveSpeed() * mMoveBuff);
        mCharacterState.setCurrentState(CHARACTER_STATE.RETREAT);
    }

    /// <summary>Whether a place lies in the sight of a king. Nobody else looks out.</summary>
    public bool overlooks(Vector2 pPlace)
    {
        var sight = LogicGeneral.getEllipseRange(mCharacterData!.getLookingSight());
        return MathUtils.isPointInsideEllipse(pPlace, Object.Position.AsVector2(), sight);
    }

    /// <summary>The king does not walk into his own heroes while they fight.</summary>
    public bool isHeldUp()
    {
        foreach (var hero in mGameManager.getAliveTroops())
            if (hero.mCharacterState.getCurrentState() is CHARACTER_STATE.ATTACK or CHARACTER_STATE.SKILL or CHARACTER_STATE.BLOCK && hero.Object.Position.X - Object.Position.X < hero.mLinkStandingPoint.X) return true;
        return false;
    }

    /// <summary>The king marches until he sees an enemy.</summary>
    private void leadOn()
    {
        if (!mInsideGameView) return;
        if (seesEnemy() || isHeldUp())
        {
            mStandPosition = Object.Position;
            setToIdle();
            return;
        }
        mStandPosition += mLinkStandingPoint;
        mStandPosition.X = Math.Min(mStandPosition.X, mGameManager.cameraFollower.getRightEdgeX() + KingLead);
        continueMoving();
    }

    private bool seesEnemy()
    {
        var place = Object.Position;
        foreach (var enemy in getOpponentArmy())
        {
            if (!enemy.canBeTarget(getCharacterType())) continue;
            if (enemy.Object.Position.X <= place.X || overlooks(enemy.getCollisionRect().Min)) return true;
        }
        return false;
    }

    /// <summary>Nobody walks back to his place: false when it lies behind the unit.</summary>
    private bool takePlaceAhead(GameCharacterController king)
    {
        var place = updateNonKingStandingPoint(king);
        if (place.X < Object.Position.X) return false;
        mStandPosition = place;
        return true;
    }

    private Vector3 updateNonKingStandingPoint(GameCharacterController king)
    {
        var own = Object.Position;
        var kingsPlace = king.Object.Position;
        var place = kingsPlace + mLinkStandingPoint;
        if (own.X <= place.X)
        {
            mWaitingForRegroup = false;
            mMoveBuff = 1;
            var speed = mCharacterData!.getMoveSpeed();
            var wanted = CatchUpSpeed * king.mCharacterData!.getMoveSpeed();
            if (speed > 0 && speed <= wanted && king.mCharacterState.isState(CHARACTER_STATE.MOVE)) mMoveBuff = wanted / speed;
        }
        var aim = mWaitingForRegroup ? own : place + new Vector3(PushAhead, 0, 0);
        // Also at the end of the king's sight nobody stands inside another: the formation holds.
        aim.X = Math.Min(aim.X, kingsPlace.X + king.mCharacterData!.getLookingSight() - Math.Max(0, FrontPlace - mLinkStandingPoint.X));
        return aim;
    }

    /// <summary>Plays the steps as fast as the unit walks, so that its feet do not slide.</summary>
    private void keepStep()
    {
        var steps = 1f;
        if (mCharacterState.getCurrentState() is CHARACTER_STATE.MOVE or CHARACTER_STATE.RETREAT)
        {
            var fitting = mAnimationController.getAnimation()?.StrideSpeed(mAnimationController.getCurrentAnimationName()) ?? 0;
            if (fitting > 0) steps = Math.Clamp(MathF.Abs(mMovementController.getVelocity().X + mSidestepVelocity) / fitting, SlowestSteps, FastestSteps);
        }
        mAnimationController.setSideTimeScale(steps);
    }

    private void takeNextStandingPosition()
    {
        if (!mStandingPointChange) return;
        mStandPosition = mNewStandingPosition;
        mStandingPointChange = false;
    }
}
