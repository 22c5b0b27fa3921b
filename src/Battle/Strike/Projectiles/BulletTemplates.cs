/*
 * Builds bullet templates: Make returns a recipe that gives a new bullet its picture, sounds, hit
 * area and effects. The static properties run Make once, when the class is first used, so bullets
 * of one kind share one hit effect template. The values set here steer ProjectileBulletController:
 * it lays the hit area along the ground line to find units, and whether hitGroundFx is set decides
 * how the bullet ends on the ground.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>What is shot and thrown. Everything is drawn pointing to the right.</summary>
public static class BulletTemplates
{
    private const string Sounds = "SOUND_BATTLE_GENERAL_";

    public static Template<ProjectileBulletController> Arrow { get; } = Make<FxA8BulletHit>("bulletArrow", new(0.9f, 0.2f), "ARROW_FLY", "PIERCE");
    public static Template<ProjectileBulletController> PoisonArrow { get; } = Make<FxA8BulletHit>("bulletPoisonArrow", new(0.9f, 0.2f), "ARROW_FLY", "PIERCE");
    public static Template<ProjectileBulletController> AimedArrow { get; } = Make<FxA8BulletHit>("bulletAimedArrow", new(0.9f, 0.2f), "ARROW_FLY", "PIERCE");
    public static Template<ProjectileBulletController> CannonBall { get; } = Make<FxA7BulletHit>("bulletCannonBall", new(0.5f, 0.5f), "CANNONBALL_FLY", "EXPLOSION", burstsOnGround: true);
    public static Template<ProjectileBulletController> Grape { get; } = Make<FxA1BulletHit>("bulletGrape", new(0.2f, 0.2f), "", "PIERCE");
    public static Template<ProjectileBulletController> Egg { get; } = Make<FxE2BulletHit>("bulletEgg", new(0.35f, 0.3f), "", "PUNCH", burstsOnGround: true);
    public static Template<ProjectileBulletController> IceCream { get; } = Make<FxE7BulletHit>("bulletIceCream", new(0.4f, 0.3f), "", "PUNCH", burstsOnGround: true);
    public static Template<ProjectileBulletController> Leaf { get; } = Make<FxA1BulletHit>("bulletLeaf", new(0.5f, 0.3f), "", "PUNCH", burstsOnGround: true);
    public static Template<ProjectileBulletController> Shot { get; } = Make<FxA1BulletHit>("bulletShot", new(0.4f, 0.2f), "", "PIERCE", burstsOnGround: true);
    public static Template<ProjectileBulletController> Star { get; } = Make<FxE14RangeHit>("bulletStar", new(0.4f, 0.4f), "", "PUNCH", burstsOnGround: true);
    public static Template<ProjectileBulletController> Slipper { get; } = Make<FxE12BulletHit>("bulletSlipper", new(0.5f, 0.25f), "", "PUNCH");

    /// <param name="size">What hits, around the middle of the picture.</param>
    /// <param name="flight">The sound on its way; empty for none.</param>
    /// <param name="burstsOnGround">Otherwise it lies there for a moment.</param>
    private static Template<ProjectileBulletController> Make<THit>(string sprite, Vector2 size, string flight, string blow, bool burstsOnGround = false) where THit : InGameFx, new()
    {
        var hit = new Template<THit>(typeof(THit).Name);
        return new(sprite, (item, bullet) =>
        {
            // An object of its own, since in flight the bullet shifts it aside from its own place,
            // from the shooter's figure towards the target's.
            bullet.picture = World.Current.Create("picture", item);
            bullet.picture.Add<SpriteRenderer>(s => s.Sprite = World.Current.Services.Content.FindSprite(sprite));
            item.Add<ProjectileSound>(sound =>
            {
                // With an empty flight flySFX stays empty, which ProjectileSound takes as silence;
                // the bare prefix would be played as a name.
                if (flight.Length > 0) sound.flySFX = Sounds + flight;
                sound.hitSFX = sound.hitGroundSFX = Sounds + blow;
            });
            bullet.collisionRect = Bounds.Around(Vector2.Zero, size);
            bullet.hitFx = hit;
            // Left null, showHitFx returns false before it plays hitGroundSFX, so the bullet lies
            // there silently for a second and is then freed.
            if (burstsOnGround) bullet.hitGroundFx = hit;
        });
    }
}
