using System.Numerics;
using Varrow.Engine;
using Varrow.Game;

namespace Varrow.Workbench;

/// <summary>
/// The battle effects. "fx/NAME" shows moments of one, on a knight if units wear it; "fx:1" and so on shows many at once.
/// Effects of the interface simply run.
/// </summary>
public sealed class FxScenes : SceneSet
{
    private const int Moments = 8, Columns = 4, SheetRows = 7, SheetMoments = 9;

    public FxScenes()
    {
        foreach (var template in FxTemplates.InWorld()) Add("fx/" + template.Name, world => Strip(world, template));
        foreach (var template in FxTemplates.OnCanvas()) Add("fx/" + template.Name, world => Run(world, template));
        AddFor("fx", (world, page) => Sheet(world, int.Parse(page, System.Globalization.CultureInfo.InvariantCulture) - 1));
    }

    private static void Strip(World world, Template template)
    {
        AnimationScenes.Backdrop(world);
        for (var i = 0; i < Moments; i++)
            Show(world, template, i / (Moments - 1f), i, new Vector2((i % Columns - 1.5f) * 4.7f, 0.7f - i / Columns * 4.9f), 1, true);
    }

    private static void Sheet(World world, int page)
    {
        AnimationScenes.Backdrop(world);
        var templates = FxTemplates.InWorld().Skip(page * SheetRows).Take(SheetRows).ToArray();
        for (var row = 0; row < templates.Length; row++)
            for (var i = 0; i < SheetMoments; i++)
                Show(world, templates[row], i / (SheetMoments - 1f), i, new Vector2((i - (SheetMoments - 1) / 2f) * 2.1f, 4.2f - row * 1.5f), 0.5f, false);
    }

    /// <param name="share">Of the effect's length.</param>
    private static void Show(World world, Template template, float share, int number, Vector2 place, float scale, bool withUnit)
    {
        var item = template.Create();
        var fx = item.Get<InGameFx>()!;
        var offset = Vector2.Zero;
        if (item.Get<InGameFxPosition>() is { } places) offset = places.heroesPosition[IDs.HERO_KNIGHT].position;
        if (withUnit && template.MainType!.Name is not ("FxE4RangeBullet" or "FxE4RangeBulletHit" or "FxA1Fairy"))
        {
            var unit = world.Create("knight");
            unit.Position = new Vector3(place, 0);
            unit.Add<Skeleton>(s => (s.Data, s.StartingAnimation, s.Order) = (world.Services.Content.FindFigure("knight"), "idle1", 0));
        }
        fx.startFx(new Vector3(place + offset * scale, 0), 1, 100);
        item.LocalScale = new Vector2(scale);
        (fx as FxIconBuff)?.showFx(number % 7);
        if (fx is FxSkillAura aura)
        {
            aura.skeletonAnimation.SetSkin(new[] { "atk", "def", "ult" }[number % 3]);
            aura.skeletonAnimation.Tracks.Set(0, FxSkillAura.ANIM_APPEAR, false);
            aura.skeletonAnimation.Tracks.Queue(0, FxSkillAura.ANIM_IDLE, true);
        }
        foreach (var component in item.Components.Concat(item.Children.SelectMany(c => c.Components)).ToArray())
        {
            if (component is AnimatedSprite sprite)
            {
                if (sprite.frames.Length > 0) sprite.setCurrentFrame((int)MathF.Round(share * (sprite.frames.Length - 1)));
                sprite.secondsPerFrame = 0;
            }
            if (component is not Skeleton skeleton) continue;
            var length = Math.Max(skeleton.Tracks.Current()?.Length ?? 0, fx is FxSkillAura ? 1 : 0);
            for (var left = share * length * 0.97f; left > 0; left -= 1 / 60f) skeleton.Animate(Math.Min(left, 1 / 60f));
            skeleton.IsFrozen = true;
        }
    }

    private static void Run(World world, Template template)
    {
        AnimationScenes.Backdrop(world);
        var canvas = world.Create("canvas");
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>();
        var item = template.Create(canvas);
        item.Get<FxIngameText>()?.showMessage("4.82K");
    }
}
