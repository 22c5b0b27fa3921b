/*
 * Wraps the courier's skeleton: its animations, drawing order and gift point. CourierController
 * creates it from the template, inactive, and decides when it shows and where it flies.
 */
namespace Varrow.Battle;

/// <summary>The figure that carries gifts over the field.</summary>
public sealed class Courier : Component
{
    private const string runAnimation = "run", tapAnimation = "tap", SpawnPoint = "spawnEggPoint";

    public static readonly Template<Courier> Template = new("Courier", (item, courier) =>
        courier.animation = item.Add<Skeleton>(s => s.Data = World.Current.Services.Content.FindFigure("courier")))
    { StartsInactive = true };

    public Skeleton animation { get; set; } = null!;

    /// <summary>Where the gift falls out of the bag.</summary>
    public System.Numerics.Vector2 spawnEggPoint => animation.BonePosition(SpawnPoint);

    public void Move() => animation.Tracks.Set(0, runAnimation, true);
    /// <summary>
    /// Calls onFinish when the tap animation completes; the controller passes CourierMoveout, which
    /// resumes the run and sends it away.
    /// </summary>
    public void Hit(Action onFinish) => animation.Tracks.Set(0, tapAnimation, false).Completed += _ => onFinish();
    public void SetSortingOrder(int pOrder) => animation.Order = pOrder;
}
