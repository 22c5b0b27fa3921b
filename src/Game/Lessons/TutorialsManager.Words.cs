namespace Varrow.Game;

// A click takes a lesson's words away, read or not. They come back to whoever does not follow the hand that they belong to. Words
// that have not been said yet come with the first hand.
public sealed partial class TutorialsManager
{
    private const double SecondsOfSilence = 3;

    private (string Text, RectArea? Target, Alignment Side)? words;

    /// <summary>Beside which target the words come back: the first one after they were said, and then the first one on each other screen.</summary>
    private (RectArea Hand, PanelController? Screen)? speaker;

    /// <summary>What was shown last, also in the lesson before.</summary>
    private string said = "";

    private double quietSince;

    /// <summary>To be read beside the next hand.</summary>
    public void Remember(Localization.ID text) => Remember(Localization.Get(text), null, Alignment.Top);

    /// <summary>For a window whose title says the same.</summary>
    public void ForgetWords()
    {
        words = null;
        HideMessage();
    }

    private void Remember(string text, RectArea? target, Alignment side) => (words, speaker) = ((text, target, side), null);

    /// <summary>Asked while the player could follow the hand: after a click past it, or a long silence, the words come back and stay.</summary>
    private void RepeatWords(RectArea hand)
    {
        var now = World.Clock.UnscaledTime;
        if (Main.HintWidget is { IsRunning: true })
        {
            quietSince = now;
            return;
        }
        var isDue = words?.Text != said || now - quietSince > SecondsOfSilence || World.Input.WasPressed && !IsHit(hand, World.Input.Pointer);
        if (!isDue || words is not { } last) return;
        var screen = Main.IsActive ? Main.GetHighestPanel() : null;
        if (speaker is not { } first || first.Screen != screen) speaker = (hand, screen);
        if (speaker.Value.Hand != hand) return;
        var isBeside = last.Target == hand || focus!.Value.Window != null;
        var (target, side) = isBeside ? (last.Target, last.Side) : (null, PixelOf(hand).Y > World.Input.ScreenSize.Y / 2 ? Alignment.Bot : Alignment.Top);
        Show(last.Text, target, side, false).Stays = true;
    }

    private static void TakeBackWords()
    {
        if (Main.HintWidget is { IsRunning: true, Stays: true }) Main.HideHint();
    }
}
