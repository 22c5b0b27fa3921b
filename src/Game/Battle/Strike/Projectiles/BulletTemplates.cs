/*
 * Builds the bullet templates once, in static initialisers, and shares them from then on. Make
 * gives each one a sprite, a hit box centred on the origin and a hit effect of the type THit.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>What is shot and thrown. Everything is drawn pointing to the right.</summary>
public static class BulletTemplates
{
    public static Template<ProjectileBulletController> Arrow { get; } = Make<FxA8BulletHit>("bulletArrow", new(0.9f, 0.2f));
    public static Template<ProjectileBulletController> CannonBall { get; } = Make<FxA7BulletHit>("bulletCannonBall", new(0.5f, 0.5f), burstsOnGround: true);
    public static Template<ProjectileBulletController> Egg { get; } = Make<FxE2BulletHit>("bulletEgg", new(0.35f, 0.3f), burstsOnGround: true);
    public static Template<ProjectileBulletController> IceCream { get; } = Make<FxE7BulletHit>("bulletIceCream", new(0.4f, 0.3f), burstsOnGround: true);
    public static Template<ProjectileBulletController> Slipper { get; } = Make<FxE12BulletHit>("bulletSlipper", new(0.5f, 0.25f));

    /// <param name="size">What hits, around the middle of the picture.</param>
    /// <param name="burstsOnGround">Otherwise it lies there for a moment.</param>
    private static Template<ProjectileBulletController> Make<THit>(string sprite, Vector2 size, bool burstsOnGround = false) where THit : InGameFx, new()
    {
        // Created once per call of Make and captured by the callback, so the bullets of one
        // template share one effect template.
        var hit = new Template<THit>(typeof(THit).Name);
        return new(sprite, (item, bullet) =>
        {
            // Looked up in the callback and not in Make, because it needs the World that is
            // current when the bullet is set up.
            item.Add<SpriteRenderer>(s => s.Sprite = World.Current.Services.Content.FindSprite(sprite));
            bullet.collisionRect = Bounds.Around(Vector2.Zero, size);
            bullet.hitFx = hit;
            // Without this hitGroundFx stays null, and no effect is shown on the ground.
            if (burstsOnGround) bullet.hitGroundFx = hit;
        });
    }
}
