using System.Numerics;

namespace Varrow.Game;

/// <summary>
/// Says in large letters how a fight or a journey has ended, once nothing lies over the field, and lights it up when the king strikes with
/// all his might.
/// </summary>
public sealed class BattleNews : Component
{
    private const float PopSeconds = 0.3f, ReadSeconds = 2.2f, FadeSeconds = 0.4f, FlashSeconds = 0.45f, FlashAlpha = 0.4f;

    private static readonly Color Lightning = Color.Rgb(0xCFF4FF);

    private SceneObject words = null!;
    private Label headline = null!, advice = null!;
    private CanvasGroup look = null!;
    private Image flash = null!;
    private DelayedCall? waiting;

    /// <summary>The words can be read. Popups and lessons that come by themselves wait until they have gone.</summary>
    public static bool IsTelling => World.Current.FindSingleton<BattleNews>() is { words.IsActive: true };

    public static void Build(SceneObject canvas)
    {
        var flash = Kit.Area(canvas, Spot.Fill(-200), "Flash").Object.Add<Image>(i => (i.Tint, i.CatchesTouches) = (Lightning.WithAlpha(0), false));
        var words = Kit.Area(canvas, new Spot(0, 250, 1200, 200), "News").Object;
        var headline = Kit.Text(words, new Spot(0, 36, 1200, 110), "", 92);
        headline.Tint = KitColors.Ring;
        var advice = Kit.Text(words, new Spot(0, -44, 1200, 50), "", 36);
        var look = words.Add<CanvasGroup>();
        words.SetActive(false);
        canvas.Add<BattleNews>(news => (news.words, news.headline, news.advice, news.look, news.flash) = (words, headline, advice, look, flash));
    }

    protected override void OnCreate()
    {
        World.SetSingleton(this);
        TGame.addListener<TimeUpEvent>(_ => Tell(Localization.ID.TIMES_UP, Localization.Get(Localization.ID.TIMES_UP_ADVICE), SoundIDs.SOUND_BATTLE_DEFEAT));
        TGame.addListener<KingFallenEvent>(_ => Tell(Localization.ID.KING_FALLEN, Localization.Get(Localization.ID.KING_FALLEN_ADVICE), SoundIDs.SOUND_BATTLE_DEFEAT));
        TGame.addListener<NewRecordEvent>(e => Tell(Localization.ID.VICTORY, Utils.formatString(Localization.Get(Localization.ID.MILESTONE_REACHED), e.stage), SoundIDs.SOUND_BATTLE_VICTORY));
        TGame.addListener<AfterGoHomeEvent>(_ => Tell(Localization.ID.HOMEWARD, Localization.Get(Localization.ID.HOMEWARD_ADVICE), SoundIDs.SOUND_BATTLE_VICTORY));
        TGame.addListener<AfterGoHomeEvent>(_ => Flash());
        TGame.addListener<UseSpecialAttackEvent>(_ => Flash());
    }

    protected override void OnDestroy() => World.LeaveSingleton(this);

    /// <summary>
    /// Only the last news still counts when the player looks at the field again, and none when he has been home. Words that no click takes away
    /// make way.
    /// </summary>
    private void Tell(Localization.ID what, string more, int sound)
    {
        waiting?.Cancel();
        waiting = World.Delayed.When(static () => MainPanel.instance is not ({ IsActive: true } or { HintWidget: { IsRunning: true, Stays: false } }), () =>
        {
            SoundManager.instance.PlaySFX(sound, false);
            ShowWords(Localization.Get(what), more);
        }, breakWhen: static () => MainPanel.instance is { InHome: true }, owner: Object);
    }

    private void ShowWords(string what, string more)
    {
        (headline.Text, advice.Text) = (what, more);
        World.Tweens.CancelAll(words);
        words.SetActive(true);
        look.Alpha = 1;
        World.Tweens.Value(0.3f, 1, PopSeconds, scale => words.LocalScale = new Vector2(scale), words).With(Easing.OutBack);
        World.Tweens.Value(1, 0, FadeSeconds, alpha => look.Alpha = alpha, words).After(ReadSeconds).OnComplete(() => words.SetActive(false));
    }

    private void Flash()
    {
        World.Tweens.CancelAll(flash.Object);
        World.Tweens.Value(FlashAlpha, 0, FlashSeconds, alpha => flash.Alpha = alpha, flash.Object).With(Easing.OutQuad);
    }
}
