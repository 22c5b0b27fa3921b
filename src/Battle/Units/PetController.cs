using System.Numerics;

namespace Varrow.Battle;

/// <summary>The king's companion, who circles him. It neither fights nor can it be hit.</summary>
public sealed class PetController : Component, IUpdate
{
    private const float DegreesPerSecond = 80;
    private const float FullTurn = 360;
    private const float Speed = 8;

    /// <summary>Its distance from the left edge of the picture, while the king himself is inside.</summary>
    private const float EdgeDistance = 0.7f;

    private static readonly Vector2 Orbit = new(3, 1);

    private float mRotationAngle;

    public int Priority => BattleOrder.Pet;

    public Skeleton? skeletonAnimation { get; set; }
    public GameCharacterRenderController? renderController { get; set; }
    public MovementController movementController { get; set; } = null!;

    /// <summary>None while the pet is in its pool.</summary>
    public GameCharacterController? king { get; set; }
    public Pool<PetController>? pool { get; set; }
    public int petId { get; set; }

    public void startGame() => skeletonAnimation?.Tracks.Set(0, "run", true);

    public void setWin()
    {
        skeletonAnimation?.Tracks.Set(0, "victory", false);
        skeletonAnimation?.Tracks.Queue(0, "idle1", true);
    }

    public void free() => pool?.free(this);

    public void Update(float delta)
    {
        if (king == null) return;
        var seconds = GameProperties.getInstance().getGameTimeDelta();
        mRotationAngle = (mRotationAngle + DegreesPerSecond * seconds) % FullTurn;
        var place = new Vector3(Orbit * new Vector2(MathUtils.cosDeg(mRotationAngle), MathUtils.sinDeg(mRotationAngle)), 0);
        var edge = king.getGameManager().cameraFollower.getLeftEdgeX() + EdgeDistance - king.Object.Position.X;
        place.X = Math.Max(place.X, Math.Min(edge, 0));
        movementController.moveToTarget(king.Object.Position + place, Speed);
        movementController.onManagedUpdate(seconds);
        renderController?.setZOrder(ZOrderController.calcZOrder(Object.LocalPosition));
    }
}
