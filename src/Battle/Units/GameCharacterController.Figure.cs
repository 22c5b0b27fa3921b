using System.Numerics;

namespace Varrow.Battle;

// Where the unit is seen: in a crowd its figure stands a step beside the place that counts for reach and areas
public abstract partial class GameCharacterController
{
    /// <summary>Units per second to the right, on top of those of its way.</summary>
    private float mSidestepVelocity;

    /// <summary>From the unit's place to its figure's feet.</summary>
    public Vector2 sidestep { get; private set; }

    /// <summary>Where the figure has room.</summary>
    public Vector2 wantedSidestep { get; set; }

    /// <summary>Units per second. Who stands hardly lets it be noticed; who casts has his feet in a glow.</summary>
    public float sidestepSpeed => mCharacterState.getCurrentState() switch
    {
        CHARACTER_STATE.MOVE => 1.2f,
        CHARACTER_STATE.SKILL => 0.8f,
        _ => 0.3f,
    };

    /// <summary>Where its feet are seen.</summary>
    public Vector3 getFigurePosition() => Object.Position + new Vector3(sidestep, 0);

    /// <summary>The body that is seen.</summary>
    public Bounds getFigureRect() => getCollisionRect().Moved(sidestep);

    /// <summary>With hat, tail and weapons.</summary>
    public Bounds getFigureOutline() => getVisibleRect().Moved(sidestep);
    public Bounds getFigureTouchRect() => getTouchRect().Moved(sidestep);

    /// <summary>Where hits and effects are shown.</summary>
    public Vector2 getFigureCenter() => getFigureTouchRect().Center;

    /// <summary>The hand or muzzle that is seen.</summary>
    public Vector3 getFigureTriggerPoint() => mAnimationController.getAttackTriggerPoint(this);
    public bool checkTouchCollision(Vector2 pTouchPosition) => getFigureTouchRect().Contains(pTouchPosition);

    /// <summary>Brings the figure nearer to where it has room.</summary>
    public void stepAside(float pSeconds)
    {
        var rest = wantedSidestep - sidestep;
        mSidestepVelocity = 0;
        if (rest == Vector2.Zero) return;
        var speed = sidestepSpeed;
        mSidestepVelocity = speed * rest.X / rest.Length();
        placeFigure(sidestep + rest * Math.Min(1, speed * pSeconds / rest.Length()));
    }

    private void placeFigure(Vector2 step)
    {
        sidestep = step;
        mCharacterInfo!.Object.LocalPosition = new Vector3(step, 0);
    }
}
