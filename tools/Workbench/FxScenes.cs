/*
 * Shows battle effects either as still moments or as they run. Strip and Sheet lay out a grid and
 * call Show, which starts one effect, moves it to a share of its length and holds it there.
 * Effects of the canvas go through Run and are left playing. Clash stages a whole moment instead:
 * it sets up camera, background and panel, and Meet adds the figures and, a little later, the
 * effects among them.
 */
using System.Numerics;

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
        Add("fx/clash", Clash);
        // Pages count from 1 for the user and from 0 inside, so "fx:2" skips the first seven
        // effects. Text that is not a number throws.
        AddFor("fx", (world, page) => Sheet(world, int.Parse(page, System.Globalization.CultureInfo.InvariantCulture) - 1));
    }

    /// <summary>A moment of a battle: hits, markers and numbers among the figures. Look at it after two seconds, when the picture has faded in.</summary>
    internal static void Clash(World world)
    {
        var camera = world.Create("Camera").Add<OrthoCamera>();
        Backgrounds.Plain.Create().setFollowCamera(camera);
        (MainPanel.instance ?? MainPanel.Template.Create()).setUIMode(MainPanel.MODE_BATTLE);
        var manager = InGameFxManager.create(null, camera);
        // The figures come at 1.5 seconds and the effects 0.36 later, at 1.86, shortly before the
        // moment at which the picture is meant to be looked at.
        world.Delayed.After(1.5f, () => Meet(world, manager));
    }

    private static void Meet(World world, InGameFxManager manager)
    {
        (string Figure, string Animation, float X, float Y, bool Left)[] units =
        [
            ("king", "attackmelee1", -6.8f, -1.7f, false), ("dryad", "skill1", -4.4f, -0.6f, false), ("musketeer", "idle1", -5.2f, -2.7f, false), ("duelist", "attackmelee1", -1.9f, -0.3f, false),
            ("lion", "attackmelee1", -0.6f, -1.8f, false), ("knight", "attackmelee1", -2.6f, -3.4f, false), ("pot_walker", "gethit", 0.2f, -3.5f, true), ("imp", "gethit", 1.9f, -1.7f, true),
            ("imp", "stunned", 0.5f, -0.1f, true), ("egg_thrower", "idle", 6f, -1.1f, true), ("egg_thrower", "idle", 3.7f, -3.4f, true), ("pepper_mage", "idle", 7.8f, -2.2f, true),
        ];
        foreach (var (figure, animation, x, y, left) in units)
        {
            var item = world.Create(figure);
            item.Position = new Vector3(x, y, 0);
            // Mirrored by a negative width, so that the enemies face the heroes.
            item.LocalScale = new Vector2(left ? -1 : 1, 1);
            item.Add<Skeleton>(s => (s.Data, s.StartingAnimation, s.Order) = (world.Services.Content.FindFigure(figure), animation, ZOrderController.calcZOrder(y)));
        }
        // By now the figures have played 0.36 seconds of their animations, so the hits appear
        // among movements under way and not among starting poses.
        world.Delayed.After(0.36f, () =>
        {
            Put<FxA1BulletHit>(0.3f, -1);
            Put<FxA1BulletHit>(-0.7f, -2.7f);
            Put<FxDebuffStun>(0.5f, 1.5f);
            Put<FxBuffRegen>(-4.4f, -0.6f);
            Put<FxDebuffBurn>(3.7f, -3.4f);
            Put<FxResurrect>(-5.2f, -2.7f);
            Put<FxDebuffSleep>(7.8f, 0.1f);
            manager.obtainFx<FxIconBuff>()!.showFx(FxIconBuff.BUFF_DMG).startFx(new Vector3(-0.6f, 0.2f, 0), 10000, 9);
            FxUtils.showFxText<FxTextCritDamage>("4.82K", new Vector3(3, 0.3f, 0));
            FxUtils.showFxText<FxTextNormalDamage>("312", new Vector3(0.3f, -0.4f, 0));
            FxUtils.showFxText<FxTextNormalDamage>("268", new Vector3(-0.9f, -2.2f, 0));
            FxUtils.showFxText<FxTextGold>("+95", new Vector3(1.9f, -2.4f, 0));
            FxUtils.showFxText<FxTextHp>("120", new Vector3(-4.4f, 1.3f, 0));
            var strike = world.Create("strike");
            strike.Position = new Vector3(1.9f, -1.7f, 0);
            strike.Add<Skeleton>(s => (s.Data, s.StartingAnimation, s.StartingLoop, s.Order) = (world.Services.Content.FindFigure("tap1FxUlti"), "animation", false, 9000));
        });

        // Takes an effect of the wanted type from the manager and starts it at a place in the
        // world. The type must be one the manager can supply.
        void Put<T>(float x, float y) where T : InGameFx => manager.obtainFx<T>()!.startFx(new Vector3(x, y, 0), 10000, 9);
    }

    private static void Strip(World world, Template template)
    {
        AnimationScenes.Backdrop(world);
        // Eight shares from 0 to 1 in steps of 1/7, in two rows of four. The columns stand at
        // -7.05, -2.35, 2.35 and 7.05, and i / Columns is a whole number, the row.
        for (var i = 0; i < Moments; i++)
            Show(world, template, i / (Moments - 1f), i, new Vector2((i % Columns - 1.5f) * 4.7f, 0.7f - i / Columns * 4.9f), 1, true);
    }

    private static void Sheet(World world, int page)
    {
        AnimationScenes.Backdrop(world);
        // A page past the last effect takes nothing and shows just the backdrop.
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
        var (offset, size) = (Vector2.Zero, Vector2.One);
        // Effects that keep a place and size per hero use the knight's, as the knight is the
        // figure shown. The width is mirrored.
        if (item.Get<InGameFxPosition>() is { } places) (offset, size) = (places.heroesPosition[IDs.HERO_KNIGHT].position, places.heroesPosition[IDs.HERO_KNIGHT].scale * new Vector2(-1, 1));
        // The knight is left out for these three, and for the sheets, where withUnit is false.
        if (withUnit && template.MainType!.Name is not ("FxE4RangeBullet" or "FxE4RangeBulletHit" or "FxA1Fairy"))
        {
            var unit = world.Create("knight");
            unit.Position = new Vector3(place, 0);
            unit.Add<Skeleton>(s => (s.Data, s.StartingAnimation, s.Order) = (world.Services.Content.FindFigure("knight"), "idle1", 0));
        }
        fx.startFx(new Vector3(place + offset * scale, 0), 1, 100);
        // Set after the start, so this size has the last word over any that the start may give.
        item.LocalScale = size * scale;
        (fx as FxIconBuff)?.showFx(number % 7);
        if (fx is FxSkillAura aura)
        {
            // The number of the moment picks the look, so neighbours in a row differ in skin as
            // well as in time.
            aura.skeletonAnimation.SetSkin(new[] { "atk", "def", "ult" }[number % 3]);
            aura.skeletonAnimation.Tracks.Set(0, FxSkillAura.ANIM_APPEAR, false);
            aura.skeletonAnimation.Tracks.Queue(0, FxSkillAura.ANIM_IDLE, true);
        }
        // Covers the effect and its direct children, not deeper ones. The list is copied first, so
        // the loop does not depend on the live collections.
        foreach (var component in item.Components.Concat(item.Children.SelectMany(c => c.Components)).ToArray())
        {
            if (component is AnimatedSprite sprite)
            {
                // Share 0 gives the first picture and share 1 the last. With five pictures, 3/7
                // gives 1.71 and so the picture at index 2.
                if (sprite.frames.Length > 0) sprite.setCurrentFrame((int)MathF.Round(share * (sprite.frames.Length - 1)));
                sprite.secondsPerFrame = 0;
            }
            if (component is not Skeleton skeleton) continue;
            // Without a current track the length is 0 and the skeleton stays at its start. An aura
            // is given at least a second, because its current track is the appearing, with the
            // idle one queued behind it.
            var length = Math.Max(skeleton.Tracks.Current()?.Length ?? 0, fx is FxSkillAura ? 1 : 0);
            // Stops at 97% of the length, so that even the last moment falls before the animation
            // ends. Small steps imitate ordinary frames.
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
        // Text effects need something to say, so they get a sample number. Other effects have no
        // such component and are left as created.
        item.Get<FxIngameText>()?.showMessage("4.82K");
    }
}
