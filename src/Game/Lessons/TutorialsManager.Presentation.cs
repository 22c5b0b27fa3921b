using System.Collections;

namespace Varrow.Game;

// How a lesson shows something.
public sealed partial class TutorialsManager
{
    private const float CoverAlpha = 0.33f;

    /// <summary>From the left edge of the picture, in units: there all of the king can be seen.</summary>
    private const float KingsWidth = 1.3f;

    /// <summary>In which the shade goes. Mostly a hole opens meanwhile.</summary>
    private const float ShadeSeconds = 0.15f;

    /// <summary>After them the battle goes on, though the lesson still waits.</summary>
    private const double MostSecondsWithoutClick = 60;

    private readonly List<PanelController> mCurrentLockedPanels = [];
    private int mPrevGameState = GAME_STATE.PAUSE;
    private Image shade = null!;

    /// <summary>There while a lesson stops the battle: it waits until the king has marched in, and then until the player has gone.</summary>
    private DelayedCall? standstill;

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

    /// <param name="pClear">What was shown goes first.</param>
    public IEnumerator IEBlockInputWhileWait(bool pClear, float pDuration)
    {
        if (pClear) StopFocusing();
        blockLayer.SetActive(true);
        yield return Wait.Seconds(pDuration);
        blockLayer.SetActive(false);
    }

    public void StopFocusing()
    {
        focus = null;
        CloseHole();
    }

    public void HideMessage() => Main.HideHint();

    /// <summary>Over all but the words, while they are all there is. In the first lesson the field is what shall be clicked.</summary>
    private void Shade()
    {
        var isFocusing = TransitionFXController.Instance is { IsFocusing: true };
        var isDue = MainPanel.instance is { IsAsking: false, HintWidget.BlockLayer.IsActiveInScene: true } && !isFocusing && GetTutorial(TutFlowsGroup.TUT_1_TAP) is not { showing: true };
        shade.Alpha = isDue ? CoverAlpha : isFocusing ? 0 : Math.Max(0, shade.Alpha - CoverAlpha * World.Clock.UnscaledDelta / ShadeSeconds);
    }

    private HintWidget Show(string message, RectArea? target, Alignment side, bool blocksInput)
    {
        said = message;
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

    /// <summary>No empty field is stopped: the king marches in first. Nor does the battle stand for a player who is not there.</summary>
    public void PauseBattle(bool pPaused)
    {
        if (pPaused == (standstill != null)) return;
        if (pPaused)
        {
            standstill = World.Delayed.When(IsKingInSight, StopBattle, owner: Object);
            return;
        }
        standstill!.Cancel();
        standstill = null;
        ResumeBattle();
    }

    private void StopBattle()
    {
        mPrevGameState = GameManager.instance!.getGameState();
        GameManager.instance.setGameState(GAME_STATE.PAUSE);
        var stoppedAt = World.Clock.UnscaledTime;
        standstill = World.Delayed.When(() => World.Clock.UnscaledTime - Math.Max(stoppedAt, press.Time) > MostSecondsWithoutClick, ResumeBattle, owner: Object);
    }

    /// <summary>The battle goes on as it was, unless something else has changed it meanwhile.</summary>
    private void ResumeBattle()
    {
        if (GameManager.instance is { } battle && battle.isGameState(GAME_STATE.PAUSE)) battle.setGameState(mPrevGameState);
        mPrevGameState = GAME_STATE.PAUSE;
    }

    private static bool IsKingInSight() => GameManager.instance is { } battle && battle.getMyTower(GameCharacterType.ALLIES) is { } king
        && king.Object.Position.X > battle.cameraFollower.getLeftEdgeX() + KingsWidth;
}
