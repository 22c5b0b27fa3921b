using System.Numerics;

namespace Varrow.Battle;

// Friend and foe, facing and reach
public abstract partial class GameCharacterController
{
    /// <summary>The side it fights on now: the other one while it is charmed.</summary>
    public GameCharacterType getCharacterType() =>
        mDurationEffectManager.hasActiveEffect(ID.EFFECT_CHANGE_SIDE) ? mCharacterType.Opponent() : mCharacterType;

    /// <summary>The king is in neither army.</summary>
    public List<GameCharacterController> getMySideArmy() => armyOf(getCharacterType());
    public List<GameCharacterController> getOpponentArmy() => armyOf(getCharacterType().Opponent());

    /// <summary>The king, for the player's side.</summary>
    public GameCharacterController? getMyTower() => mGameManager.getMyTower(getCharacterType());

    /// <summary>The king, for the enemies.</summary>
    public GameCharacterController? getOpponentTower() => mGameManager.getOpponentTower(getCharacterType());

    public virtual bool canBeTarget(GameCharacterType pAttackerType) =>
        mCharacterReady && mInsideGameView
        && mCharacterState.getCurrentState() is not (CHARACTER_STATE.DIE or CHARACTER_STATE.STORE or CHARACTER_STATE.RETREAT or CHARACTER_STATE.WIN)
        && getCharacterType() != pAttackerType;

    /// <summary>1 for views that look to the right, -1 for others.</summary>
    public GameCharacterController setInitDirection(int pDirection)
    {
        mInitDirection = pDirection;
        return this;
    }

    public virtual void turnFaceTo(bool pLeft)
    {
        var view = mCharacterInfo!.Object;
        var direction = mInitDirection * (pLeft ? -1 : 1);
        mFlipHorizontal = direction < 0;
        if (view.LocalScale.X < 0 == mFlipHorizontal) return;
        view.FlipX(direction);
        mCharacterInfo.hpProgress?.Object.FlipX(direction);     // it always empties to the left
    }

    public void turnFaceToTarget(GameCharacterController pTarget) => turnFaceTo(pTarget.Object.Position.X < Object.Position.X);
    public bool isFaceToLeft() => mFlipHorizontal;

    // In the world, at the unit's place. Where it is seen, its figure tells.
    public Bounds getCollisionRect() => toWorld(mCharacterInfo!.collisionRect);
    public Bounds getTouchRect() => toWorld(mCharacterInfo!.touchRect);
    public Bounds getVisibleRect() => toWorld(mCharacterInfo!.visibleRect);

    /// <summary>From body to body, between the sides that face each other.</summary>
    public float getDistanceToTarget(GameCharacterController pTarget)
    {
        var own = getCollisionRect();
        var other = pTarget.getCollisionRect();
        var isToTheLeft = own.Center.X >= other.Center.X;
        var from = new Vector3(isToTheLeft ? own.Min.X : own.Max.X, own.Center.Y, 0);
        var to = new Vector3(isToTheLeft ? other.Max.X : other.Min.X, other.Center.Y, 0);
        return LogicGeneral.getBattleDistance(from, to);
    }

    /// <summary>Where attacks and bullets start.</summary>
    public Vector3 getAttackTriggerPoint() => getFigureTriggerPoint() - new Vector3(sidestep, 0);
    public int getCurrentZOrder() => mZOrderController.getCurrentZOrder();

    private List<GameCharacterController> armyOf(GameCharacterType side) =>
        side == GameCharacterType.ALLIES ? mGameManager.getAliveTroops() : mGameManager.getAliveEnemies();

    private Bounds toWorld(in Bounds rect)
    {
        var place = Object.Position.AsVector2();
        return mFlipHorizontal
            ? new Bounds(place + new Vector2(-rect.Max.X, rect.Min.Y), place + new Vector2(-rect.Min.X, rect.Max.Y))
            : new Bounds(place + rect.Min, place + rect.Max);
    }
}
