/*
 * Builds the views of heroes, kings, enemies and helpers from short UnitLook entries. Each look
 * goes through Make, whose build step finds the figure, measures it with UnitShape and derives the
 * places and sizes of bar, shadow, trail and touch area from that. The look tables must stay above
 * the template properties that read them, because static initialisers run from top to bottom.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The views of all units.</summary>
public static class UnitTemplates
{
    /// <summary>The name by which the pools know the gold monster.</summary>
    public const string GoldMonster = "E99";

    internal const string GoldMonsterFigure = "gold_monster";

    private const string MeleeAttack = "attackmelee", RangeAttack = "attackrange";
    private const float BarGap = 0.12f;

    /// <summary>Of the body's width.</summary>
    private const float ShadowWidth = 1.3f;

    /// <summary>By how much more than its body a unit can be tapped on its left and right.</summary>
    private const float TouchMargin = 0.25f;

    private static readonly Color TrailColor = Color.Rgb(0xFF6A3D);

    /// <summary>By hero id.</summary>
    internal static readonly UnitLook[] HeroLooks =
    [
        Hero(IDs.HERO_DRYAD) with { Bullets = [BulletTemplates.Leaf] },
        Hero(IDs.HERO_MUSKETEER) with { Bullets = [BulletTemplates.Shot] },
        Hero(IDs.HERO_WITCH) with { Bullets = [BulletTemplates.Star] },
        Hero(IDs.HERO_KNIGHT), Hero(IDs.HERO_LION) with { Leaps = true }, Hero(IDs.HERO_DUELIST),
        Hero(IDs.HERO_CANNONEER) with { Bullets = [BulletTemplates.CannonBall, BulletTemplates.Grape] },
        Hero(IDs.HERO_HUNTER) with { Bullets = [BulletTemplates.Arrow, BulletTemplates.PoisonArrow, BulletTemplates.AimedArrow] },
    ];

    /// <summary>By king id.</summary>
    internal static readonly UnitLook[] KingLooks = [.. FigureNames.Kings.Select(figure => new UnitLook(figure))];

    /// <summary>By enemy id: five of each world; the fifth is the boss.</summary>
    internal static readonly UnitLook[] EnemyLooks =
    [
        new("imp"), new("egg_thrower") { Bullets = [BulletTemplates.Egg] }, new("pot_walker"),
        new("pepper_mage") { Attack = view => view.Add<E4AttackController>() }, Boss("ogre"),
        new("beach_lizard"), new("meerkat") { Bullets = [BulletTemplates.IceCream] }, new("sand_crab"),
        new("sun_genie") { Attack = view => view.Add<BaseAttackController>(attack => attack.rangeHitFx = typeof(FxE14RangeHit)) }, Boss("cobra"),
        new("pillow_imp"), new("slipper_thrower") { Bullets = [BulletTemplates.Slipper] }, new("bed_walker"),
        new("lullaby_ghost") { Attack = view => view.Add<E14AttackController>(attack => attack.rangeHitFx = typeof(FxE14RangeHit)) }, Boss("baron_yawn"),
    ];

    /// <summary>By hero id.</summary>
    public static Template<GameCharacterInfo>[] Heroes { get; } = Array.ConvertAll(HeroLooks, look => Make(look.Figure, look));

    /// <summary>By king id.</summary>
    public static Template<GameCharacterInfo>[] Kings { get; } = Array.ConvertAll(KingLooks, look => Make(look.Figure, look));

    /// <summary>
    /// The place in EnemyLooks becomes the id and the name, E0 to E14, so an entry put in between
    /// renumbers those behind it. The gold monster takes its id from IDs.ENEMIES_99 instead: search
    /// this array by id, not by place.
    /// </summary>
    public static GameCharacterInfoPrefab[] Enemies { get; } =
    [
        .. EnemyLooks.Select((look, id) => new GameCharacterInfoPrefab(id, Make($"E{id}", look))),
        new(IDs.ENEMIES_99, Make(GoldMonster, new UnitLook(GoldMonsterFigure) { PaysByItself = true })),
    ];

    public static Template<GameCharacterInfo> Pig { get; } = Make("pig", new UnitLook("pig"));

    // Whom the dryad can call
    public static Template<GameCharacterInfo> GuardFairy { get; } = Make("guardFairy", new UnitLook("fairy"));
    public static Template<GameCharacterInfo> Rabbit { get; } = Make("rabbit", new UnitLook("rabbit"));

    /// <summary>The middle of its hit points, from its feet.</summary>
    internal static Vector2 BarPlace(UnitShape shape, UnitLook look) => shape.HeadTop + new Vector2(0, BarGap * look.BarSize);

    /// <summary>
    /// The id picks only the figure's name. The hero's place in HeroLooks comes from the order of
    /// the entries there, so the two must agree.
    /// </summary>
    private static UnitLook Hero(int id) => new(FigureNames.Heroes[id]) { HasSkills = true };
    /// <summary>
    /// The larger bar is also lifted further from the head: 0.12 * 1.75 = 0.21 units.
    /// </summary>
    private static UnitLook Boss(string figure) => new(figure) { HasSkills = true, BarSize = 1.75f };

    private static Template<GameCharacterInfo> Make(string name, UnitLook look) => new(name, (item, view) =>
    {
        var figure = World.Current.Services.Content.FindFigure(look.Figure);
        // A missing or empty drawing gives a plain box, 0.9 wide and 1.8 high, so that all
        // measures below still have something to work with.
        var shape = UnitShape.Of(figure);
        // Must come before the render controller is set up, which looks at ghostTrail to decide
        // whether the trail is sorted along with the figure.
        if (look.Leaps) view.ghostTrail = AddTrail(item, shape.Body);
        view.characterView = World.Current.Create("Figure", item).Add<Skeleton>(skeleton => skeleton.Data = figure);
        view.hpProgress = AddHealthBar(item, BarPlace(shape, look), look.BarSize);
        view.renderersManager = item.Add<GameCharacterRenderController>(renderers =>
        {
            // A body 0.9 wide gets a shadow of 1.17.
            renderers.shadowRender = AddShadow(item, ShadowWidth * shape.Body.Size.X);
            renderers.otherRenderers = view.ghostTrail == null ? [view.characterView] : [view.ghostTrail, view.characterView];
        });
        view.collisionRect = shape.Body;
        // For the plain box the bar's middle is at 1.92, so the margin is (1.92 + 0.12 - 1.8) / 2
        // = 0.12. As it is added above and below, the touch area runs from -0.12 to 1.92.
        var margin = new Vector2(TouchMargin, (BarPlace(shape, look).Y + BarGap * look.BarSize - shape.Body.Max.Y) / 2);     // its height clears the hit points: numbers start there
        view.touchRect = new Bounds(shape.Body.Min - margin, shape.Body.Max + margin);
        view.visibleRect = shape.Drawn;
        // Goes with GoldMonsterController, which collects the bounty itself when its death
        // animation bursts.
        view.manualCollectBounty = look.PaysByItself;
        view.setAnimationInfo(CountAnimations(figure, MeleeAttack), CountAnimations(figure, RangeAttack));
        // Bullets, an attack of its own and skills are independent of each other: a look can bring
        // several of them or none.
        if (look.Bullets.Length > 0) item.Add<ProjectileBulletAttackController>(attack => attack.bulletPrefabs = look.Bullets);
        look.Attack?.Invoke(item);
        if (look.HasSkills) item.Add<BaseSkillController>();
    });

    /// <summary>They are numbered from 1 without gaps.</summary>
    private static int CountAnimations(SkeletonData? figure, string name)
    {
        // With attackmelee1, attackmelee2 and attackmelee4 the result is 2, and the last is not
        // counted. Without a figure it is 0.
        var count = 0;
        while (figure?.HasAnimation($"{name}{count + 1}") == true) count++;
        return count;
    }

    private static Trail AddTrail(SceneObject view, Bounds body)
    {
        var holder = World.Current.Create("Trail", view);
        // Centred on the body, because the trail's width is measured from the body's height: 1.8
        // gives 1.44.
        holder.LocalPosition = new Vector3(body.Center, 0);
        // Starts switched off, so a unit that has not leapt yet draws no trail.
        holder.SetActive(false);
        return holder.Add<Trail>(trail =>
        {
            trail.Width = body.Size.Y * 0.8f;
            trail.Time = 0.7f;
            trail.Tint = TrailColor.WithAlpha(0.75f);
            trail.EndTint = TrailColor.WithAlpha(0);
        });
    }

    private static HpProgress AddHealthBar(SceneObject view, Vector2 place, float size)
    {
        var bar = World.Current.Create("Health", view);
        bar.LocalPosition = new Vector3(place, 0);
        bar.LocalScale = new Vector2(size);
        var frame = AddSprite(bar, "hpFrame");
        var fill = AddSprite(bar, "hpProgress");
        // A child of the fill's object, so it moves along when HpProgress shifts the fill to the
        // left; only its size has to be set there.
        var shine = AddSprite(fill.Object, "hpShine");
        // Giving the fill a sliced size makes HpProgress shorten it by that size instead of
        // scaling the object. It has to happen before HpProgress is added, which takes the fill as
        // it finds it for the full bar.
        fill.SlicedSize = shine.SlicedSize = fill.LocalBounds.Size;
        return bar.Add<HpProgress>(progress => (progress.hpFrame, progress.hpProgress, progress.hpShine) = (frame, fill, shine));
    }

    internal static SpriteRenderer AddShadow(SceneObject view, float width)
    {
        var shadow = AddSprite(view, "unit_shadow");
        var drawnWidth = shadow.LocalBounds.Size.X;
        // One factor for both axes keeps the shadow's proportions: a sprite 2 units wide is scaled
        // by 0.585 for a width of 1.17. A sprite without width keeps its scale, as the division
        // would fail to give a usable one.
        if (drawnWidth > 0) shadow.Object.LocalScale = new Vector2(width / drawnWidth);
        return shadow;
    }

    private static SpriteRenderer AddSprite(SceneObject parent, string sprite) =>
        World.Current.Create(sprite, parent).Add<SpriteRenderer>(s => s.Sprite = World.Current.Services.Content.FindSprite(sprite));
}
