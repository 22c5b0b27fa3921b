/*
 * Describes how the king's tap strike is put together: two effects made of frames and two made of
 * skeleton figures, set on the tap controller by the King template. Frames and Figure wrap the art
 * in templates of their own, and Sparks adds a scale and a size class for each enemy. Figures are
 * looked up in the content of the current World, so one must exist when these steps run.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>What the strikes of the four kings look like.</summary>
public static class TapTemplates
{
    /// <summary>By king id.</summary>
    public static Template[] All() => [King];

    private static readonly Template<Tap1Controller> King = new("KingTap", static (item, tap) =>
    {
        tap.tap1Fx = Frames("tap1Fx", 4);
        tap.tap1FxHit = Frames("tap1FxHit", 5);
        tap.tap1FxUlti = Figure<Tap1FxUlti>("tap1FxUlti", static (fx, figure) => fx.fxAnimation = figure);
        tap.tap1FxUltiHit = Figure<Tap1FxUltiHit>("tap1FxUltiHit", static (fx, figure) => (fx.fxAnimation, fx.fxPos) = (figure, Sparks()));
    });

    /// <summary>As large as the unit that they crawl over.</summary>
    private static Tap1HitFxPosition[] Sparks()
    {
        const float usualHeight = 1.9f, largeHeight = 2.6f;
        // An enemy's id is its position in EnemyLooks, so reordering that list changes which enemy
        // gets which sparks; the gold monster is added with its own id.
        return [.. UnitTemplates.EnemyLooks.Select((look, id) => At(id, look.Figure)), At(IDs.ENEMIES_99, "gold_monster")];

        static Tap1HitFxPosition At(int id, string figure)
        {
            var height = UnitShape.Of(Find(figure)).Drawn.Max.Y;
            // A height of 1.425 gives scale 0.75 and class 1, 1.9 gives scale 1 and class 2, and
            // from 2.6 on the class is 3.
            return new Tap1HitFxPosition(id, Vector2.Zero, new Vector2(height / usualHeight), height < usualHeight ? 1 : height < largeHeight ? 2 : 3);
        }
    }

    private static Template Frames(string art, int count) => new Template<AnimatedSprite>(art, (item, sprite) =>
        (sprite.spriteRenderer, sprite.frames) = (item.Add<SpriteRenderer>(), FxTemplates.FramesOf(art, count)));

    private static Template Figure<T>(string art, Action<T, Skeleton> set) where T : InGameFx, new() => new Template<T>(art, (item, fx) =>
    {
        var figure = item.Add<Skeleton>(s => s.Data = Find(art));
        fx.renderers = [figure];
        set(fx, figure);
    });

    private static SkeletonData? Find(string figure) => World.Current.Services.Content.FindFigure(figure);
}
