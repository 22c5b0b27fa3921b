/*
 * Flies from the caster to a point beside the target's head, then circles there on a flat ellipse.
 * startFx measures the target and sets the flying state, and Update steers the movement controller
 * to the point that calcTargetPosition gives. That method also changes the state to circling on
 * arrival. deactivate sets the stored state, in which Update does nothing.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The fairy that flies to a wounded friend and circles over the head while it heals.</summary>
public sealed class FxA1Fairy : InGameFx, IUpdate
{
    public const int STATE_FLY = 0, STATE_BUFF = 1, STATE_STORE = 2;

    private const float RADIUS_Y = 0.4f;
    private const float Speed = 8, DegreesPerSecond = 120, Near = 0.1f;

    private float RADIUS_X = 1;
    private float HEIGHT = 2.3f;
    private GameCharacterController? mTarget;
    private int mCurrentState = STATE_STORE;
    private float mRotationAngle;

    public MovementController movementController { get; set; } = null!;

    public override void deactivate()
    {
        base.deactivate();
        setCurrentState(STATE_STORE);
    }

    public FxA1Fairy startFx(GameCharacterController pCaster, GameCharacterController pTarget)
    {
        mTarget = pTarget;
        var body = pTarget.getTouchRect();
        // Half the width and a fifth more: a body 2 units wide gives a radius of 1.2.
        RADIUS_X = body.Size.X * 0.5f * 1.2f;
        HEIGHT = body.Size.Y;
        Object.Position = pCaster.getFigureTriggerPoint();
        setCurrentState(STATE_FLY);
        return this;
    }

    public void setCurrentState(int pState) => mCurrentState = pState;

    public void Update(float delta)
    {
        if (mCurrentState == STATE_STORE || !mTarget.Exists()) return;
        // Game time is used instead of delta, for the angle and the movement alike. At 120 degrees
        // per second a circle takes 3 game seconds.
        var seconds = GameProperties.getInstance().getGameTimeDelta();
        mRotationAngle = (mRotationAngle + DegreesPerSecond * seconds) % 360;
        movementController.moveToTarget(calcTargetPosition(mTarget), Speed);
        movementController.onManagedUpdate(seconds);
        // HEIGHT is taken off so that the fairy is sorted by the ground below it, not by its place
        // in the air.
        updateZOrder(ZOrderController.calcZOrder(Object.LocalPosition - new Vector3(0, HEIGHT, 0)));
    }

    private Vector3 calcTargetPosition(GameCharacterController target)
    {
        var place = target.getFigurePosition();
        if (mCurrentState == STATE_FLY)
        {
            var goal = place + new Vector3(-RADIUS_X, HEIGHT, 0);
            // The new state counts from the next call; this one still returns the goal of the
            // flight. The angle has been running during the flight, so the circle begins wherever
            // it stands.
            if (Vector2.Distance(goal.AsVector2(), Object.ToWorld.Translation) < Near) mCurrentState = STATE_BUFF;
            return goal;
        }
        if (mCurrentState != STATE_BUFF) return place;
        var (sin, cos) = MathF.SinCos(mRotationAngle * (MathF.PI / 180));
        return place + new Vector3(RADIUS_X * cos, RADIUS_Y * sin + HEIGHT, 0);
    }
}
