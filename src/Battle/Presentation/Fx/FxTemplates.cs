/*
 * Builds the templates from which InGameFxManager fills its pools: InWorld for effects below the
 * manager's own object, OnCanvas for those below its canvas. Each entry ties an effect class to a
 * callback that adds the pictures to a new item and hands them to the effect's properties. The
 * class is the key of the pool, so a second entry for the same class is dropped with a warning.
 * Orders set here are offsets: InGameFx.updateZOrder reads them once per copy and adds the order
 * it is given.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>What each battle effect looks like: its figure or frames, and where it sits on a unit.</summary>
public static class FxTemplates
{
    /// <summary>
    /// HitFx and its neighbours play this name as a literal of their own, so a renamed animation
    /// must change there too.
    /// </summary>
    private const string Animation = "animation";

    /// <summary>Added to an order that is just in front of a unit, so that faces stay free.</summary>
    private const int BehindUnit = -10;

    /// <summary>The order of a canvas whose effects run on the whole time, and may not cross portraits and bars.</summary>
    private const int BelowBattleScreen = -1;

    /// <summary>
    /// A marker follows its unit at the unit's order plus MarkerDeviation, so a template must take
    /// that 100 off to get behind the unit. FxBuffSpeed has -10 - 100 = -110; on a unit of order
    /// 500 it is drawn at 500 + 100 - 110 = 490.
    /// </summary>
    public static Template[] InWorld() =>
    [
        Hit<FxA1BulletHit>("fxHit", 0xFFFFFF),
        Hit<FxE2BulletHit>("fxSplat", 0xFFD24A),
        Hit<FxE7BulletHit>("fxSplat", 0xFF9CC0),
        Hit<FxE12BulletHit>("fxHit", 0xFFFFFF),
        Hit<FxA8BulletHit>("fxHit", 0xFFFFFF),
        Figure<FxA7BulletHit>("fxExplosion"),
        Figure<FxA7BigBang>("fxExplosion"),
        Figure<FxA7Smoke>("fxSmoke"),
        Figure<FxE14RangeHit>("fxMagicHit"),

        Figure<FxA1FairyDust>("fxFairyDust"),
        Figure<FxA1LivingArmor>("fxLivingArmor", FxSpot.Body, grows: true),
        Figure<FxA2AnimedShot>("fxAimedShot", FxSpot.Body),
        Figure<FxA2SniperHit>("fxSniperHit"),
        Figure<FxA3Charm>("fxCharm", FxSpot.AboveBar, new(0, 0.2f)),
        Figure<FxA3CharmHit>("fxCharmHit"),
        Figure<FxA3HexHit>("fxHexHit"),
        Picture<A3PotionBrewBullet>("bulletPotion"),
        Figure<FxA3PotionBrewHitBuff>("fxPotionGood"),
        Figure<FxA3PotionBrewHitDeBuff>("fxPotionBad"),
        Figure<FxA4HolySword>("fxHolySword"),
        Figure<FxA5Roar>("fxRoar", FxSpot.Body, order: BehindUnit),
        Figure<FxBossJumpIn>("fxBossJumpIn"),
        Figure<FxResurrect>("fxResurrect", order: 2 * BehindUnit),
        Figure<FxPigDie>("fxPigDie"),
        Figure<FxE15SkillBullet>("fxFireball"),
        Figure<FxE15SkillBulletHit>("fxFireballHit"),

        Figure<FxBuffArmor>("fxBuffArmor", FxSpot.Body, new(0, -0.45f), grows: true),
        Figure<FxBuffRegen>("fxBuffRegen"),
        Figure<FxBuffSpeed>("fxBuffSpeed", order: BehindUnit - FxUtils.MarkerDeviation),
        Figure<FxDebuffBurn>("fxDebuffBurn"),
        Figure<FxDebuffPoison>("fxDebuffPoison", FxSpot.Head, new(0, -0.8f)),
        Figure<FxDebuffSleep>("fxDebuffSleep", FxSpot.Head, new(-0.4f, -0.3f)),
        Figure<FxDebuffStun>("fxDebuffStun", FxSpot.Head, new(0, -0.3f), grows: true),
        Figure<FxPowerUpBuffShield>("fxPowerUpShield", FxSpot.Body, grows: true),
        Badge<FxIconBuff>(),
        Badge<FxPowerUpBuffDmg>(),

        Aura(),
        Fairy(),
        Frames<FxE4RangeBullet>("fxBeam", 6, 0.03f, (fx, sprite) => fx.animatedSprite = sprite),
        Frames<FxE4RangeBulletHit>("fxBeamHit", 5, 0.04f, (fx, sprite) => fx.animatedSprite = sprite),
    ];

    /// <summary>
    /// Text and Graphic leave renderers null, so updateZOrder does nothing for these and the canvas
    /// decides what they cover. FxPowerUpSpeedUp gets a canvas of its own to lie below the others,
    /// whose canvas has order 4.
    /// </summary>
    public static Template[] OnCanvas() =>
    [
        Text<FxTextNormalDamage>(54, 0xFFFFFF),
        Text<FxTextCritDamage>(84, 0xFFC933),
        Text<FxTextGold>(50, 0xFFE27A),
        Text<FxTextHp>(54, 0x6CF06A),
        Graphic<FxBossWarning>("fxBossWarning", (fx, graphic) => fx.skeletonAnimation = graphic),
        Graphic<FxPowerUpSpeedUp>("fxPowerUpSpeedUp", static (fx, _) => fx.Object.Add<Canvas>(c => (c.HasOwnOrder, c.Order) = (true, BelowBattleScreen))),
        Graphic<FxPowerUpFreezeTimer>("fxPowerUpFreezeTimer"),
    ];

    /// <summary>
    /// The colour is only stored here; HitFx.startFx puts it on the skeleton at each start,
    /// together with a random turn.
    /// </summary>
    private static Template Hit<T>(string art, uint color) where T : HitFx, new() =>
        Figure<T>(art, also: fx => fx.hitColor = Color.Rgb(color));

    private static Template Figure<T>(string art, FxSpot spot = FxSpot.Feet, Vector2 shift = default, bool grows = false, int order = 0, Action<T>? also = null) where T : InGameFx, new() =>
        new Template<T>(typeof(T).Name, (item, fx) =>
        {
            // A figure that is not found leaves Data null; the loop test below then yields false
            // instead of failing.
            var skeleton = item.Add<Skeleton>(s => (s.Data, s.Order) = (Find(art), order));
            // A SkeletalFx starts its animation itself through play, which needs this reference.
            // The others get a starting animation, looped only if the figure's data says so.
            if (fx is SkeletalFx decides) decides.skeletonAnimation = skeleton;
            else (skeleton.StartingAnimation, skeleton.StartingLoop) = (Animation, skeleton.Data?.FindAnimation(Animation)?.Loops == true);
            // Besides sorting, InGameFx.OnEnable goes through this list to restart the starting
            // animation, so a reused copy does not go on from where its last life ended.
            fx.renderers = [skeleton];
            // Feet needs no anchor: without an InGameFxPosition, startFxAtTargetPosition puts the
            // effect at the unit's figure position.
            if (spot != FxSpot.Feet) FxAnchors.Add(item, spot, shift, grows);
            also?.Invoke(fx);
        });

    /// <summary>
    /// The offset 1 - 100 = -99 and the marker's deviation of 100 leave the badge one above its
    /// unit. No animation is set here, since FxUtils picks the icon through showFx after taking a
    /// copy.
    /// </summary>
    private static Template Badge<T>() where T : FxIconBuff, new() => new Template<T>(typeof(T).Name, (item, fx) =>
    {
        // Just in front of the unit, so that what covers its hit points covers the badge too.
        fx.skeletonAnimation = World.Current.Create("badge", item).Add<Skeleton>(s => (s.Data, s.Order) = (Find("fxIconBuff"), 1 - FxUtils.MarkerDeviation));
        fx.renderers = [fx.skeletonAnimation];
        FxAnchors.Add(item, FxSpot.AboveBar);
    });

    private static Template Picture<T>(string sprite) where T : InGameFx, new() => new Template<T>(typeof(T).Name, (item, fx) =>
        fx.renderers = [item.Add<SpriteRenderer>(s => s.Sprite = World.Current.Services.Content.FindSprite(sprite))]);

    private static Template Graphic<T>(string art, Action<T, SkeletonGraphic>? also = null) where T : InGameFx, new() =>
        new Template<T>(typeof(T).Name, (item, fx) =>
        {
            var graphic = item.Add<SkeletonGraphic>(g => (g.Data, g.StartingAnimation, g.IsUnscaled) = (Find(art), Animation, false));
            also?.Invoke(fx, graphic);
        });

    private static Template Aura() => new Template<FxSkillAura>(nameof(FxSkillAura), (item, fx) =>
    {
        // The circle stays out of renderers, so updateZOrder moves only the aura and leaves the
        // circle's order as it is.
        fx.circleRender = World.Current.Create("circle", item).Add<Skeleton>(s => s.Data = Find("fxSkillCircle"));
        fx.skeletonAnimation = item.Add<Skeleton>(s => (s.Data, s.Order) = (Find("fxSkillAura"), BehindUnit));
        fx.renderers = [fx.skeletonAnimation];
    });

    private static Template Fairy() => new Template<FxA1Fairy>(nameof(FxA1Fairy), (item, fx) =>
    {
        fx.movementController = item.Add<MovementController>();
        fx.renderers = [item.Add<Skeleton>(s => (s.Data, s.StartingAnimation) = (Find("fairy"), "skillRun"))];
    });

    /// <summary>
    /// The effect is known here only as an InGameFx, so the caller's callback stores the
    /// AnimatedSprite in the right property. Six frames of 0.03 seconds make one pass of 0.18
    /// seconds.
    /// </summary>
    private static Template Frames<T>(string art, int count, float secondsPerFrame, Action<T, AnimatedSprite> also) where T : InGameFx, new() =>
        new Template<T>(typeof(T).Name, (item, fx) =>
        {
            var renderer = item.Add<SpriteRenderer>();
            fx.renderers = [renderer];
            also(fx, item.Add<AnimatedSprite>(s => (s.spriteRenderer, s.frames, s.secondsPerFrame) = (renderer, FramesOf(art, count), secondsPerFrame)));
        });

    /// <summary>The pictures NAME_1, NAME_2 and so on.</summary>
    public static Sprite[] FramesOf(string name, int count)
    {
        var content = World.Current.Services.Content;
        // Numbers start at 1. A null from FindSprite is left out, so the array can be shorter than
        // count: with number 3 of 6 missing, it holds 1, 2, 4, 5 and 6.
        return [.. Enumerable.Range(1, count).Select(i => content.FindSprite($"{name}_{i}")).OfType<Sprite>()];
    }

    private static Template Text<T>(float size, uint color) where T : FxIngameText, new() => new Template<T>(typeof(T).Name, (item, fx) =>
    {
        // The letters need an item of their own: the animator moves and scales this child, while
        // FxTextPile shifts the parent. The tracks of FlyingText find it by the name "text", so
        // both names must agree.
        var letters = World.Current.Create("text", item);
        // The same size as the template's below, so change both together; letters of size 50 get a
        // height of 70.
        letters.MakeRect().Size = new Vector2(600, size * 1.4f);
        fx.textView = letters.Add<Label>(l => (l.Size, l.Tint, l.Outline) = (size, Color.Rgb(color), 0.16f));
        fx.textAnimator = item.Add<Animator>(a => a.Data = FlyingText);
    })
    { Size = new Vector2(600, size * 1.4f) };

    /// <summary>Big at once, out of the way of the hit points, and gone.</summary>
    private static readonly AnimatorData FlyingText = new(new AnimatorState(FxIngameText.FlyingUp, FxIngameText.Seconds)
    {
        Tracks =
        [
            new ClipTrack("text", ClipChannel.Scale, new(0, 0.7f), new(0.05f, 1.3f), new(0.12f, 1), new(0.27f, 1), new(FxIngameText.Seconds, 0.4f)),
            new ClipTrack("text", ClipChannel.Y, new(0, 20), new(0.05f, 45), new(FxIngameText.Seconds, 105)),
            new ClipTrack("text", ClipChannel.Alpha, new(0, 1), new(0.27f, 1), new(FxIngameText.Seconds, 0)),
        ],
    });

    /// <summary>
    /// Called only inside template callbacks, so content is looked up when a copy is built, not
    /// when the lists are made.
    /// </summary>
    private static SkeletonData? Find(string figure) => World.Current.Services.Content.FindFigure(figure);
}
