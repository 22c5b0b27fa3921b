using System.Collections;

namespace Varrow.Game;

/// <summary>A lesson: a list of steps, each of which waits until the player has done it. Whatever it leaves open is cleaned up behind it.</summary>
public partial class TutorialController(int pId)
{
    private const int OneTap = 1;
    private const float TapMemory = 0.25f;

    public readonly int id = pId;
    public bool showing;

    private int mTapCount;
    private float mLastTap;

    /// <summary>Off: it may begin while everybody still marches in.</summary>
    public virtual bool WaitsForKing => true;

    /// <summary>On: from a fight it leads home, where nobody can be levelled up.</summary>
    public virtual bool LeadsHome => false;

    /// <summary>Off: it is put off until something is built.</summary>
    public virtual bool CanBegin => true;

    /// <summary>At home it begins here or at the tower: whatever else is open, the player has chosen himself.</summary>
    public virtual PanelController? Screen => null;

    protected static MainPanel MainPanel => MainPanel.instance!;
    protected static TutorialsManager TutManager => TutorialsManager.Instance!;
    protected static UIControlHUD UIControlHUD => UIControlHUD.instance!;
    protected static GameData GameData => GameData.getInstance();
    protected static TutFlowsGroup TutFlowsGroup => GameData.tutFlowsGroup;
    protected TutorialData Data => TutFlowsGroup.GetTutorial(id)!;

    public virtual IEnumerator IEShow()
    {
        yield return null;
    }

    /// <summary>From the battle, by the player's own click.</summary>
    public static IEnumerator IEBackHome()
    {
        yield return Focus(UIControlHUD.BtnMenu, Alignment.TopRight);
        yield return Until(static () => MainPanel.TopPanel is BuildingPanel);
    }

    /// <summary>From home, by the player's own click.</summary>
    public static IEnumerator IEToBattle()
    {
        yield return Focus(UIControlHUD.BtnBattle, Alignment.TopLeft);
        yield return Until(static () => MainPanel.InBattle);
    }

    /// <summary>To the battle from wherever the player is, with the words for which he shall come.</summary>
    protected static IEnumerator GoToBattle(Localization.ID text)
    {
        MainPanel.PopAllPanel();
        if (!MainPanel.InHome) yield break;
        Say(text, UIControlHUD.BtnBattle, Alignment.TopLeft);
        yield return IEToBattle();
    }

    /// <summary>Asked in every frame: whether the screen has been touched so many times.</summary>
    /// <param name="pAutoResetTapCounterAfter">Older touches do not count.</param>
    public bool CheckTap(int pTapTimesRequired, float pAutoResetTapCounterAfter)
    {
        var now = (float)World.Current.Clock.UnscaledTime;
        if (World.Current.Input.Touches.Count > 0) mTapCount++;
        if (now - pAutoResetTapCounterAfter > mLastTap) mTapCount = 0;
        mLastTap = now;
        if (mTapCount < pTapTimesRequired) return false;
        mTapCount = 0;
        return true;
    }

    /// <summary>Shows what to press. The next step says what is waited for.</summary>
    /// <param name="window">Given when all else in it can be pressed, too.</param>
    protected static IEnumerator Focus(Control target, Alignment pointer, bool isRound = false, RectArea? window = null) =>
        TutManager.IEFocusToTarget(target.Rect, pointer, isRound, window);

    /// <summary>Goes on when it holds, and ends the lesson when it never will.</summary>
    protected static IEnumerator Until(Func<bool> condition)
    {
        TutManager.BeginToWait();
        while (!condition())
        {
            if (!TutManager.CanGoOn()) yield return GiveUp();
            yield return null;
        }
    }

    /// <summary>Shows a button, and goes on when it has been pressed.</summary>
    /// <inheritdoc cref="Focus"/>
    protected static IEnumerator Press(Button button, Alignment pointer, bool isRound = false, RectArea? window = null)
    {
        var isPressed = false;
        button.Clicked += OnPressed;
        try
        {
            yield return Focus(button, pointer, isRound, window);
            yield return Until(() => isPressed);
        }
        finally { button.Clicked -= OnPressed; }

        void OnPressed() => isPressed = true;
    }

    /// <summary>The same; where the button is grey, any click goes on.</summary>
    protected IEnumerator PressOrTap(ExtButton button, Alignment pointer)
    {
        if (button.enabledExt) yield return Press(button, pointer);
        else
        {
            yield return Focus(button, pointer);
            yield return Tap();
        }
    }

    /// <summary>Shows the button that opens a panel, and goes on when that is there.</summary>
    protected static IEnumerator Open(Control button, Alignment pointer, Func<Component?> panel, bool isRound = false)
    {
        yield return Focus(button, pointer, isRound);
        yield return Until(() => IsOpen(panel()));
    }

    protected static bool IsOpen(Component? panel) => panel is { IsRunning: true } and not PanelController { StaysShown: false };

    /// <summary>Any click goes on.</summary>
    protected Wait Tap() => Wait.Until(() => CheckTap(OneTap, TapMemory) || TutManager.CountPress());

    /// <summary>A break in which nothing is shown and nothing can be pressed.</summary>
    protected static IEnumerator Pause(float seconds) => TutManager.IEBlockInputWhileWait(true, seconds);

    /// <summary>A break in which the hole stays.</summary>
    protected static IEnumerator Block(float seconds) => TutManager.IEBlockInputWhileWait(false, seconds);

    /// <summary>Says something beside its target, and goes on at once.</summary>
    protected static void Say(Localization.ID text, UiComponent? target, Alignment side) =>
        TutManager.StartRoutine(TutManager.IEShowMessage(Localization.Get(text), target?.Rect, side, false));

    /// <summary>Says something, and goes on when the player has read it. Without a target it stands over the fighters' heads.</summary>
    protected static IEnumerator Tell(Localization.ID text, UiComponent? target = null, Alignment side = Alignment.Top) =>
        TutManager.IEShowMessage(Localization.Get(text), target?.Rect, side, true);

    /// <summary>Pays for what the player shall try, once; the hole stays.</summary>
    protected IEnumerator Pay(int step, int currency, int amount, Control target)
    {
        if (Data.IsStepFinished(step)) yield break;
        yield return Block(0.5f);
        Give(currency, amount, target);
        Data.SaveStep(step);
        yield return Block(1);
    }

    protected static void Give(int currency, int amount, Control target)
    {
        GameData.currencyGroup.addCurrency(currency, amount);
        UIFXManager.instance?.PlayCurrencyFX(currency, target.Object, true);
    }

    /// <summary>For what was given before and used elsewhere.</summary>
    protected static void GiveMissing(int currency, int amount, Control target)
    {
        var missing = amount - GameData.currencyGroup.GetNumberValue(currency);
        if (missing > 0) Give(currency, missing, target);
    }

    protected void Finish()
    {
        TutManager.StopFocusing();
        TutManager.HideMessage();
        TutFlowsGroup.Finish(id);
    }

    /// <summary>Ends the lesson here. It can come again.</summary>
    protected static IEnumerator GiveUp()
    {
        TutManager.Abandon();
        yield return Wait.Until(static () => false);
    }
}
