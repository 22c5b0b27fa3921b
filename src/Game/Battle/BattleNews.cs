using System.Numerics;

namespace Varrow.Game;

/// <summary>Says in large letters why a fight or a journey is over, and lights the field up when the king strikes with all his might.</summary>
public sealed class BattleNews : Component
{
    private const float PopSeconds = 0.3f, ReadSeconds = 2.2f, FadeSeconds = 0.4f, FlashSeconds = 0.45f, FlashAlpha = 0.4f;

    private static readonly Color Lightning = Color.Rgb(0xCFF4FF);

    private SceneObject words = null!;
    private Label headline = null!, advice = null!;
    private CanvasGroup look = null!;
    private Image flash = null!;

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
        TGame.addListener<TimeUpEvent>(_ => ShowWords(Localization.ID.TIMES_UP, Localization.ID.TIMES_UP_ADVICE));
        TGame.addListener<KingFallenEvent>(_ => ShowWords(Localization.ID.KING_FALLEN, Localization.ID.KING_FALLEN_ADVICE));
        TGame.addListener<AfterGoHomeEvent>(_ => ShowWords(Localization.ID.HOMEWARD, Localization.ID.HOMEWARD_ADVICE));
        TGame.addListener<AfterGoHomeEvent>(_ => Flash());
        TGame.addListener<UseSpecialAttackEvent>(_ => Flash());
    }

    private void ShowWords(Localization.ID what, Localization.ID next)
    {
        headline.Text = Localization.Get(what);
        advice.Text = Localization.Get(next);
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
