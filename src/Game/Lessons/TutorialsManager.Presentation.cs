using System.Collections;

namespace Varrow.Game;

// How a lesson shows something.
public sealed partial class TutorialsManager
{
    private const float CoverAlpha = 0.33f;

    private readonly List<PanelController> mCurrentLockedPanels = [];
    private int mPrevGameState = GAME_STATE.PAUSE;
    private bool isBattlePaused;

    private static MainPanel Main => MainPanel.instance!;
    private static TransitionFXController Cover => TransitionFXController.Instance!;

    /// <summary>Ends when the player has closed the bubble.</summary>
    /// <param name="pTarget">Null: in the middle of the screen.</param>
    public IEnumerator IEShowMessage(string pMessage, RectArea? pTarget, Alignment pAlignToTarget, bool pBlockInput)
    {
        Remember(pMessage, pTarget, pAlignToTarget);
        Show(pMessage, pTarget, pAlignToTarget, pBlockInput);
        while (Main.HintWidget is { IsRunning: true }) yield return null;
    }

    /// <summary>Ends as soon as only the target can be pressed.</summary>
    /// <param name="pWindow">Given when all else in it can be pressed, too.</param>
    public IEnumerator IEFocusToTarget(RectArea pTarget, Alignment pPointerAlignment, bool pCircleOrSquare, RectArea? pWindow = null)
    {
        yield return null;
        if (focus?.Target != pTarget) TakeBackWords();
        focus = (pTarget, pPointerAlignment, pCircleOrSquare, pWindow);
        if (!IsSomethingElseAsked()) OpenHole();
    }

    /// <summary>In real time: a question stops the game's own, and needs its answer.</summary>
    /// <param name="pClear">What was shown goes first.</param>
    public IEnumerator IEBlockInputWhileWait(bool pClear, float pDuration)
    {
        if (pClear) StopFocusing();
        blockLayer.SetActive(true);
        yield return Wait.RealSeconds(pDuration);
        blockLayer.SetActive(false);
    }

    public void StopFocusing()
    {
        focus = null;
        CloseHole();
    }

    public void HideMessage() => Main.HideHint();

    private static HintWidget Show(string message, RectArea? target, Alignment side, bool blocksInput)
    {
        Main.ShowHint(message, target, side, blocksInput);
        Main.HintWidget!.Canvas.Order = MessageOrder;
        return Main.HintWidget;
    }

    /// <summary>Until the lesson ends, the panel stays open.</summary>
    public void LockPanel(PanelController pPanel)
    {
        pPanel.Lock(true);
        mCurrentLockedPanels.Add(pPanel);
    }

    public void UnlockPanel(PanelController pPanel)
    {
        pPanel.Lock(false);
        mCurrentLockedPanels.Remove(pPanel);
    }

    /// <summary>Goes on as it was, unless something else has changed the battle meanwhile.</summary>
    public void PauseBattle(bool pPaused)
    {
        if (pPaused == isBattlePaused) return;
        isBattlePaused = pPaused;
        if (GameManager.instance is not { } battle) return;
        if (pPaused)
        {
            mPrevGameState = battle.getGameState();
            battle.setGameState(GAME_STATE.PAUSE);
        }
        else if (battle.isGameState(GAME_STATE.PAUSE)) battle.setGameState(mPrevGameState);
    }
}
