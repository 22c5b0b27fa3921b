/*
 * Describes in code what each king's strikes look like. All lists one template per king, and
 * TapController picks from such an array with the king id as index, taking the first for an id
 * past the end, so the order in All has to match the ids. Each king's callback fills his
 * controller's fields with further templates, mostly built by Frames, Figure and Trail. Art is
 * looked up by name in the current world's content.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>What the strikes of the four kings look like.</summary>
public static class TapTemplates
{
    /// <summary>The wave covers the ground and all who stand on it, the trail everything.</summary>
    private const int WaveOrder = 9000, TrailOrder = 11000;

    /// <summary>By king id.</summary>
    public static Template[] All() => [King, Queen, Prince, Princess];

    private static readonly Template<Tap1Controller> King = new("KingTap", static (item, tap) =>
    {
        tap.tap1Fx = Frames("tap1Fx", 4);
        tap.tap1FxHit = Frames("tap1FxHit", 5);
        tap.tap1FxUlti = Figure<Tap1FxUlti>("tap1FxUlti", static (fx, figure) => fx.fxAnimation = figure);
        // Besides its figure, the hit effect gets the table from Sparks, which holds a size step
        // and a scale for each enemy id.
        tap.tap1FxUltiHit = Figure<Tap1FxUltiHit>("tap1FxUltiHit", static (fx, figure) => (fx.fxAnimation, fx.fxPos) = (figure, Sparks()));
    });

    private static readonly Template<Tap2Controller> Queen = new("QueenTap", static (item, tap) =>
    {
        tap.tap2FxFire = new Template<Tap2FireController>("tap2Fire", static (fire, burns) => burns.spineAnimation = fire.Add<Skeleton>(s => s.Data = Find("tap2Fire")));
        tap.tap2UltimateExplosion = new Template<Tap2UltimateExplosion>("tap2Explosion", Explosion);
        tap.mouseTrail = Trail("tapFireTrail", 0.8f, 0.3f);
    });

    private static readonly Template<Tap3Controller> Prince = new("PrinceTap", static (item, tap) =>
    {
        tap.tap3Fx = Frames("tap3Fx", 4);
        tap.tap3FxHit = Frames("tap3FxHit", 4);
        // Starts its animation by itself, at order 9000, below the 10000 that
        // TapMechanicController gives to pooled frame animations.
        tap.tap3UltiFx = new Template<Tap3UltimateController>("tap3Wave", static (wave, sweeps) =>
            wave.Add<Skeleton>(s => (s.Data, s.StartingAnimation, s.Order) = (Find("tap3Wave"), "animation", WaveOrder)));
    });

    private static readonly Template<Tap4Controller> Princess = new("PrincessTap", static (item, tap) =>
    {
        tap.tapUltiFx = new Template<Tap4UltimateController>("tap4Whirl", static (whirl, hunts) =>
            (hunts.renderers, hunts.movementController) = ([whirl.Add<Skeleton>(s => (s.Data, s.StartingAnimation) = (Find("tap4Whirl"), "animation"))], whirl.Add<MovementController>()));
        tap.mouseTrail = Trail("tapBladeTrail", 0.7f, 0.25f);
    });

    /// <summary>A flash, flames that burst out and rise, and sparks that fly on.</summary>
    private static void Explosion(SceneObject item, Tap2UltimateExplosion explosion)
    {
        var content = World.Current.Services.Content;
        // playFx adds 10000 to the orders given here, so 0, 1 and 2 become 10000, 10001 and 10002:
        // the layers keep their sequence and stay below the trail's 11000.
        explosion.psArray =
        [
            Burst("Flash", 0, new ParticleData { Life = 0.2f, Speed = 0, Size = 3.4f, EndSize = 1.3f, Tint = Color.Rgb(0xFFD26A), FadesFrom = 0 }, 1, "glow"),
            Burst("Flames", 1, new ParticleData
            {
                Life = new Spread(0.3f, 0.75f), Area = new Vector2(2.6f, 0.9f), Speed = new Spread(1, 7), Drag = 4, Gravity = new Vector2(0, 7),
                Rotation = new Spread(-25, 25), Size = new Spread(0.5f, 1.5f), EndSize = 0.2f, FadesFrom = 0.85f,
            }, 34, "tap2Flame_1", "tap2Flame_2"),
            Burst("Sparks", 2, new ParticleData
            {
                Life = new Spread(0.5f, 1.1f), Direction = new Spread(15, 165), Speed = new Spread(6, 13), Drag = 1, Gravity = new Vector2(0, -18),
                Spin = new Spread(-400, 400), Size = new Spread(0.15f, 0.4f), EndSize = 0.4f,
            }, 22, "tap2Spark"),
        ];

        // Each layer is a child object with its own system. It does not play when enabled, because
        // playFx starts it after raising its order.
        ParticleSystem Burst(string name, int order, ParticleData look, int count, params string[] sprites) =>
            World.Current.Create(name, item).Add<ParticleSystem>(system =>
            {
                // OfType drops every null that the lookup yields, so only sprites that were found
                // reach the system.
                system.Data = look with { Sprites = [.. sprites.Select(content.FindSprite).OfType<Sprite>()], Bursts = [new ParticleBurst(0, count, count)], Duration = 0.1f };
                (system.PlaysOnEnable, system.Order) = (false, order);
            });
    }

    private static Template<Trail> Trail(string art, float width, float seconds) => new("Trail", (item, trail) =>
    {
        trail.Sprite = World.Current.Services.Content.FindSprite(art);
        trail.Width = width;
        trail.Time = seconds;
        trail.EndTint = Color.White;
        trail.Order = TrailOrder;
    });

    /// <summary>As large as the unit that they crawl over.</summary>
    private static Tap1HitFxPosition[] Sparks()
    {
        const float usualHeight = 1.9f, largeHeight = 2.6f;
        // The place in EnemyLooks becomes the enemy id, so reordering that list gives the sizes to
        // other enemies. The gold monster is added under its own id.
        return [.. UnitTemplates.EnemyLooks.Select((look, id) => At(id, look.Figure)), At(IDs.ENEMIES_99, UnitTemplates.GoldMonsterFigure)];

        static Tap1HitFxPosition At(int id, string figure)
        {
            var height = UnitShape.Of(Find(figure)).Drawn.Max.Y;
            // A height of 1.9 gives step 2 and scale 1; 0.95 gives step 1 and scale 0.5; 2.6 gives
            // step 3 and a scale of about 1.37.
            return new Tap1HitFxPosition(id, Vector2.Zero, height < usualHeight ? 1 : height < largeHeight ? 2 : 3) { scale = new Vector2(height / usualHeight) };
        }
    }

    /// <summary>
    /// Both fields must be set: TapMechanicController's pool of frame animations uses
    /// spriteRenderer without checking for null.
    /// </summary>
    private static Template Frames(string art, int count) => new Template<AnimatedSprite>(art, (item, sprite) =>
        (sprite.spriteRenderer, sprite.frames) = (item.Add<SpriteRenderer>(), FxTemplates.FramesOf(art, count)));

    /// <summary>
    /// The callback runs last, when the skeleton exists and is already listed in renderers, so it
    /// only adds what is special to T.
    /// </summary>
    private static Template Figure<T>(string art, Action<T, Skeleton> set) where T : InGameFx, new() => new Template<T>(art, (item, fx) =>
    {
        var figure = item.Add<Skeleton>(s => s.Data = Find(art));
        fx.renderers = [figure];
        set(fx, figure);
    });

    private static SkeletonData? Find(string figure) => World.Current.Services.Content.FindFigure(figure);
}
