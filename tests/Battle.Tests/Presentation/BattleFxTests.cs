/*
 * Checks the effects shown in battle: hits, markers, flying numbers and the boss warning. The
 * constructor opens a shell and creates an InGameFxManager on a headless host, and host.Run plays
 * the time. Effects come from the manager through obtainFx, directly or by way of FxUtils, and go
 * back to it when their time is up or on freeAll. As objects are used again, several tests check
 * that nothing from a former life reaches the next one.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public sealed class BattleFxTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly FixedShell shell;
    private readonly InGameFxManager manager;

    public BattleFxTests()
    {
        shell = FixedShell.Open();
        var camera = host.World.Create("Camera").Add<OrthoCamera>();
        manager = InGameFxManager.create(null, camera);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_effect_has_one_template_and_comes_only_in_battle()
    {
        var templates = FxTemplates.InWorld().Concat(FxTemplates.OnCanvas()).ToArray();
        // Reflection finds the concrete effect classes, except those whose names start with "Tap".
        // Both lists are sorted and compared whole, so a class without a template fails, and so
        // does one with two.
        var classes = typeof(InGameFx).Assembly.GetTypes().Where(t => t.Namespace == typeof(InGameFx).Namespace && t.IsSubclassOf(typeof(InGameFx)) && !t.IsAbstract && !t.Name.StartsWith("Tap", StringComparison.Ordinal));
        Assert.Equal(classes.OrderBy(t => t.Name), templates.Select(t => t.MainType!).OrderBy(t => t.Name));
        foreach (var template in templates) Assert.Equal(template.MainType, manager.obtainFx(template)!.GetType());

        // With the home screen open the manager gives null, so callers must be ready for no effect
        // at all.
        shell.ShowHomeUI();
        Assert.Null(manager.obtainFx<FxA1BulletHit>());
    }

    /// <summary>
    /// The time asked for is not the last word: for the same 0.5 seconds these effects stay between
    /// 0.5 and 3. Each is checked 0.05 seconds before and after its end.
    /// </summary>
    [Theory]
    [InlineData(typeof(FxA1BulletHit), 0.5f, 0.5f)]
    [InlineData(typeof(FxA7BulletHit), 0.5f, 0.7f)]
    [InlineData(typeof(FxA3HexHit), 0.5f, 2.2f)]
    [InlineData(typeof(FxA4HolySword), 0.5f, 3f)]
    public void An_effect_goes_after_its_time(Type type, float asked, float seconds)
    {
        var fx = manager.obtainFx<InGameFx>(type)!;
        fx.startFx(new Vector3(3, 1, 0), 50, asked);
        Assert.Equal(3, fx.Object.Position.X);
        // The sword draws at the order it was given, the other three one above it.
        Assert.Equal(type == typeof(FxA4HolySword) ? 50 : 51, fx.renderers![0].Order);
        host.Run(seconds - 0.05f);
        Assert.True(fx.Object.IsActive);
        host.Run(0.1f);
        Assert.False(fx.Object.IsActive);
    }

    /// <summary>
    /// The first life would end at 0.5 seconds and is freed at 0.3. Were that end still planned, it
    /// would strike 0.2 seconds into the second life, within the 0.4 played here. The case with
    /// false frees the effect while the manager is hidden, when the plan must be dropped just the
    /// same.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_planned_for_one_life_does_not_end_the_next(bool isSeen)
    {
        var first = manager.obtainFx<FxA1BulletHit>()!;
        first.startFx(default, 0, 0.5f);
        host.Run(0.3f);
        manager.Object.SetActive(isSeen);
        manager.freeAll();
        manager.Object.SetActive(true);
        var second = manager.obtainFx<FxA1BulletHit>()!;
        Assert.Same(first, second);
        host.Run(0.4f);
        Assert.True(second.Object.IsActive);

        // A time of 0 ends the effect within the call, without waiting for a frame.
        second.startFx(default, 0, 0);
        Assert.False(second.Object.IsActive);
    }

    [Fact]
    public void Numbers_at_one_place_do_not_cover_each_other()
    {
        var texts = new List<FxIngameText>();
        for (var i = 0; i < 4; i++)
        {
            FxUtils.showFxText<FxTextNormalDamage>("4.82K", Vector3.Zero);
            texts = [.. manager.canvasLayer.Object.FindComponentsInChildren<FxTextNormalDamage>()];
            host.Run(0.05f);
            // Each pair is compared after each new number, because they move and could run into
            // each other later. A text is not compared with itself.
            Assert.All(texts, text => Assert.All(texts, other => Assert.False(text != other && text.Letters.Overlaps(other.Letters))));
        }
        Assert.Equal(4, texts.Count);
    }

    [Fact]
    public void Numbers_of_a_tall_boss_stay_below_the_buttons()
    {
        for (var i = 0; i < 20; i++)
        {
            FxUtils.showFxText<FxTextNormalDamage>("4.82K", new Vector3(0, 4, 0));
            host.Run(0.05f);
            var texts = manager.canvasLayer.Object.FindComponentsInChildren<FxTextNormalDamage>().Where(text => text.Object.IsActive).ToList();
            Assert.NotEmpty(texts);
            // Half the height is the top edge of the canvas, as positions count from its middle.
            // The letters must keep out of the uppermost 104 units, however many numbers pile up.
            Assert.All(texts, text => Assert.True(text.Letters.Max.Y < manager.canvasLayer.Size.Y / 2 - 104));
        }
    }

    /// <summary>
    /// One unit of the world is 100 on the canvas, so these numbers belong at 960 left or right of
    /// the middle. Centred there, half the letters would lie outside, so they must be moved in.
    /// </summary>
    [Theory]
    [InlineData(-9.6f)]
    [InlineData(9.6f)]
    public void Numbers_at_the_edge_of_the_picture_are_whole(float x)
    {
        FxUtils.showFxText<FxTextCritDamage>("166II", new Vector3(x, 0, 0));
        var letters = host.World.Find<FxTextCritDamage>()!.Letters;
        // The larger of the two distances from the middle covers both edges with one check.
        Assert.InRange(MathF.Max(-letters.Min.X, letters.Max.X), 0, manager.canvasLayer.Size.X / 2);
    }

    /// <summary>
    /// The effect is due after 0.5 seconds but hidden for a whole second. Its end must not be lost:
    /// it is made up for within 0.1 seconds of being shown again.
    /// </summary>
    [Fact]
    public void An_effect_outlasts_a_while_in_which_the_battle_is_hidden()
    {
        var fx = manager.obtainFx<FxA1BulletHit>()!;
        fx.startFx(default, 0, 0.5f);
        manager.Object.SetActive(false);
        host.Run(1);
        manager.Object.SetActive(true);
        host.Run(0.1f);
        Assert.False(fx.Object.IsActive);
    }

    [Fact]
    public void A_marker_that_shows_something_else_by_now_is_left_alone()
    {
        // The duration effect still holds its marker after freeAll has taken it back. Stopping it
        // must not switch off what has been obtained since; only an effect that holds the marker's
        // present life may end it.
        var poison = new DurationEffect(ID.EFFECT_HP_POISON_QUANTITY).setFx(manager.obtainFx<FxDebuffPoison>());
        manager.freeAll();
        var marker = manager.obtainFx<FxDebuffPoison>()!;
        poison.stopEffect();
        Assert.True(marker.Object.IsActive);

        new DurationEffect(ID.EFFECT_HP_POISON_QUANTITY).setFx(marker).stopEffect();
        Assert.False(marker.Object.IsActive);
    }

    /// <summary>
    /// Which sign is good depends on the kind: for attack speed less is better, for move speed,
    /// damage and armor more is. A power of 0 counts as worse for speed and armor, the damage
    /// power-up ignores it, and evasion has no marker.
    /// </summary>
    [Theory]
    [InlineData(ID.EFFECT_ATTACK_SPEED, -20, typeof(FxBuffSpeed), "")]
    [InlineData(ID.EFFECT_ATTACK_SPEED, 0, typeof(FxIconBuff), "fxdebuffSpeedAppear")]
    [InlineData(ID.EFFECT_MOVE_SPEED, 20, typeof(FxBuffSpeed), "")]
    [InlineData(ID.EFFECT_MOVE_SPEED, 0, typeof(FxIconBuff), "fxdebuffSpeedAppear")]
    [InlineData(ID.EFFECT_BUFF_DAMAGE, 20, typeof(FxIconBuff), "fxBuffDMGAppear")]
    [InlineData(ID.EFFECT_BUFF_DAMAGE, -20, typeof(FxIconBuff), "fxdebuffDMGAppear")]
    [InlineData(ID.EFFECT_ARMOR, 5, typeof(FxBuffArmor), "")]
    [InlineData(ID.EFFECT_ARMOR, 0, typeof(FxIconBuff), "fxdebuffArmorAppear")]
    [InlineData(ID.EFFECT_POWER_UP_DMG, 0, typeof(FxPowerUpBuffDmg), "fxBuffDMGAppear")]
    [InlineData(ID.EFFECT_EVASION, 20, null, "")]
    public void A_marker_tells_whether_its_unit_got_better_or_worse(int effect, float power, Type? marker, string animation)
    {
        var fx = FxUtils.findMarker(manager, effect, power);
        Assert.Equal(marker, fx?.GetType());
        if (fx is FxIconBuff icon) Assert.Equal(animation, icon.skeletonAnimation.CurrentAnimation);
    }

    [Fact]
    public void A_number_flies_up_where_it_belongs()
    {
        FxUtils.showFxText<FxTextCritDamage>(new BigNumberAlpha(4820), new Vector3(4.8f, -2.7f, 0));
        var text = host.World.Find<FxTextCritDamage>()!;
        Assert.Equal("4.82K", text.textView.Text);
        var place = text.Object.Rect!.AnchoredPosition;
        // 4.8 * 100 = 480 and -2.7 * 100 = -270, with up to 20 units of scatter allowed each way.
        Assert.InRange(place.X, 480 - 20, 480 + 20);
        Assert.InRange(place.Y, -270 - 20, -270 + 20);
        host.Run(0.2f);
        // Only the text inside moves up; the object around it keeps its place.
        Assert.True(text.textView.Object.LocalPosition.Y > 0);
        host.Run(0.2f);
        Assert.False(text.Object.IsActive);
    }

    /// <summary>
    /// The warning starts on being obtained, without startFx, and ends by itself within 3 seconds.
    /// Obtaining it again must start the same object afresh.
    /// </summary>
    [Fact]
    public void The_warning_of_a_boss_needs_only_to_be_obtained()
    {
        var warning = manager.obtainFx<FxBossWarning>()!;
        host.Run(3);
        Assert.False(warning.Object.IsActive);
        Assert.Same(warning, manager.obtainFx<FxBossWarning>());
        Assert.True(warning.Object.IsActive);
    }
}
