using System.Numerics;

namespace Varrow.Battle;

/// <summary>One throw of one thing: arcs above a ground line, bounces, a slide, rest. Each throw uses a new one.</summary>
public sealed partial class ThrowingPhysicObject
{
    public const float ACCELERATOR_GRAVITY = -9.8f;     // units per second squared
    public const float VELOCITY_THRESSHOLD_X = 0.1f;    // units per second; slower things come to rest
    public const float VELOCITY_THRESSHOLD_Y = 0.1f;

    private Vector2 speed;
    private Vector2 mStartPosition;
    private Vector2 position;
    private Vector2 mCurrentVelocity;
    private float eslapedTime;
    private int mBouncingCount;
    private bool mIsFalling;
    private bool mStoped;

    /// <param name="pHeight">Of the start above the ground line.</param>
    /// <param name="pAccelerator">Adds to gravity.</param>
    /// <param name="pMaxBounce">One more bounce follows the last of these.</param>
    /// <param name="pFriction">Share of the sideways speed lost at each step on the ground.</param>
    /// <param name="pAbsoluteFriction">The sideways speed ends at the first landing.</param>
    /// <param name="pFixedZ">Keeps the depth <paramref name="pZ"/>; else the depth follows the height on the screen.</param>
    public ThrowingPhysicObject(
        SceneObject pObject, float pHeight, Vector2 pSpeed, Vector2 pAccelerator, int pMaxBounce = 4, float pBounciness = 0.5f,
        float pFriction = 0.01f, bool pAbsoluteFriction = false, bool pFixedZ = false, float pZ = 0, bool pEnableRotation = true)
    {
        objTransform = pObject;
        height = pHeight;
        speed = pSpeed;
        accelerator = pAccelerator;
        maxBounce = pMaxBounce;
        bounciness = pBounciness;
        friction = pFriction;
        absoluteFiction = pAbsoluteFriction;
        fixedZCoordinate = pFixedZ;
        zCoordinate = pZ;
        enableRotation = pEnableRotation;
        groundPosY = pObject.Position.Y - pHeight;
    }

    public SceneObject objTransform { get; }

    /// <summary>Called once, at rest or when stopped.</summary>
    public Action? onStopped { get; set; }

    /// <summary>Called at each bounce.</summary>
    public Action? onHitGround { get; set; }

    public float height { get; }
    public Vector2 accelerator { get; }
    public int maxBounce { get; }
    public float bounciness { get; }
    public float friction { get; }
    public bool absoluteFiction { get; }
    public bool fixedZCoordinate { get; }
    public float zCoordinate { get; }
    public bool enableRotation { get; set; }

    /// <summary>Seconds before the object moves.</summary>
    public float startDelay { get; set; }

    public bool stopped => mStoped;
    public float groundPosY { get; private set; }

    /// <summary>A later throw has taken the object over.</summary>
    internal bool IsReplaced { get; set; }

    public void Start(Vector2 pStartPosition, float pStartDelay = 0)
    {
        mStartPosition = pStartPosition;
        startDelay = pStartDelay;
        mStoped = false;
        mBouncingCount = 0;
        eslapedTime = 0;
        groundPosY = pStartPosition.Y - height;
        Place(pStartPosition);
        PhysicHandler.instance.Run(this);
    }

    /// <summary>Leaves the object where it is.</summary>
    public void Stop()
    {
        if (mStoped) return;
        mStoped = true;
        speed = mCurrentVelocity = Vector2.Zero;
        onStopped?.Invoke();
    }

    /// <summary>One fixed step.</summary>
    public void UpdatePhysic(float pGameSpeed)
    {
        if (mStoped || pGameSpeed <= 0) return;
        var seconds = Clock.FixedStep * pGameSpeed;
        eslapedTime += seconds;
        if (eslapedTime < startDelay) return;

        var t = eslapedTime - startDelay;
        var next = mStartPosition + t * speed + t * t / 2 * (accelerator + new Vector2(0, ACCELERATOR_GRAVITY));
        mCurrentVelocity = (next - position) / seconds;
        if (mCurrentVelocity.Y <= 0) mIsFalling = true;

        // What starts below its ground line may rise through it.
        var isOnGround = mIsFalling && next.Y <= groundPosY;
        if (isOnGround)
        {
            next.Y = groundPosY;
            mCurrentVelocity.Y = (groundPosY - position.Y) / seconds;
            Bounce();
            if (mStoped || IsReplaced) return;
        }
        if (mBouncingCount > 0 && next.Y <= groundPosY) speed.X = absoluteFiction ? 0 : speed.X * (1 - friction);

        var isSlow = Math.Abs(mCurrentVelocity.X) <= VELOCITY_THRESSHOLD_X && Math.Abs(mCurrentVelocity.Y) <= VELOCITY_THRESSHOLD_Y;
        var rests = isSlow && position.Y <= groundPosY && mIsFalling && mBouncingCount > 0;
        Place(next);
        if (enableRotation) objTransform.Rotation += mCurrentVelocity.X * (mCurrentVelocity.Y > 0 ? 1 : -1);
        else objTransform.Rotation = 0;
        if (rests) Stop();
    }

    /// <summary>
    /// Turns the start speed of the arc round, not that of the impact: what was thrown up first drops once more, and rises
    /// with the next bounce.
    /// </summary>
    private void Bounce()
    {
        if (mBouncingCount > maxBounce)
        {
            speed.Y = 0;
            return;
        }
        speed.Y *= -bounciness;
        eslapedTime = startDelay;
        mStartPosition = position;
        mBouncingCount++;
        onHitGround?.Invoke();
    }

    private void Place(Vector2 place)
    {
        position = place;
        objTransform.Position = new Vector3(place, fixedZCoordinate ? zCoordinate : place.Y);
    }
}
