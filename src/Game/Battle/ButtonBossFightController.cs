using System.Collections;

namespace Varrow.Game;

/// <summary>Leads to the stage's boss at once, or away from it.</summary>
public sealed class ButtonBossFightController : Component, IPointerDown, IPointerUp
{
    public enum STATE { NONE, FIGHT, LEAVE }

    private static readonly Wait waitForOne = Wait.Seconds(1);

    private STATE mCurrentState;
    private bool mIsBossWave;

    /// <summary>It has said the same since before this wave. Else an early press may be the second of two that leave a boss.</summary>
    private bool mStillSaysFight;

    /// <summary>FIGHT has been pressed since before this wave, which sends the button to sleep: it may miss the click.</summary>
    private bool mOutlastsWave;

    /// <summary>Pressed too early, or let go too late: the boss comes as soon as the button wakes.</summary>
    private bool mWantsFight;

    public ExtButton btnFightOrLeave { get; set; } = null!;
    public Label btnFightOrLeaveCaptain { get; set; } = null!;
    public ButtonSkin btnFightOrLeaveImage { get; set; } = null!;
    public Image sign { get; set; } = null!;

    /// <summary>Calls the player back to a boss who has won.</summary>
    public Hop hop { get; set; } = null!;

    public void Init()
    {
        TGame.addListener<WaveChangeEvent>(onWaveChange);
        TGame.addListener<AfterGoHomeEvent>(_ =>
        {
            mIsBossWave = false;
            Refresh();
        });
    }

    protected override void OnStart() => btnFightOrLeave.Clicked += onBtnFightOrLeaveClick;

    public void Refresh()
    {
        var mode = GameData.getInstance().CurrentGameMode();
        var isShown = mIsBossWave || mode.isBossNotPassed() || mode.isBossLeave();
        Object.SetActive(isShown);
        StopRoutines();
        if (!isShown) return;
        mStillSaysFight = !mIsBossWave && mCurrentState == STATE.FIGHT;
        mOutlastsWave = mStillSaysFight && btnFightOrLeave.IsHeldDown;
        setCurrentState(mIsBossWave ? STATE.LEAVE : STATE.FIGHT);
        StartRoutine(ieDelayButtonClick());
    }

    public void setCurrentState(STATE pState)
    {
        mCurrentState = pState;
        mWantsFight &= pState == STATE.FIGHT;
        hop.IsHopping = pState == STATE.FIGHT;
        btnFightOrLeave.Costs = pState == STATE.LEAVE;
        btnFightOrLeaveImage.Color = pState == STATE.FIGHT ? ButtonColor.Red : ButtonColor.Violet;
        sign.SetIcon(Kit.FindSprite(pState == STATE.FIGHT ? "boss_mark" : "arrow_left"));
        btnFightOrLeaveCaptain.Says(pState == STATE.FIGHT ? Localization.ID.FIGHT_BOSS : Localization.ID.LEAVE_BOSS);
    }

    public void OnPointerDown(PointerEvent pointer) => mWantsFight |= mStillSaysFight && !btnFightOrLeave.enabledExt;

    /// <summary>A press that is let go beside the button is no click, nor is one that ends because the window has lost it.</summary>
    public void OnPointerUp(PointerEvent pointer)
    {
        mWantsFight = (mWantsFight || mOutlastsWave) && !World.Input.WasInterrupted && Object.Rect!.Contains(pointer.WorldPoint);
        mOutlastsWave = false;
    }

    private void onWaveChange(WaveChangeEvent pEvent)
    {
        mIsBossWave = pEvent.hasBoss && pEvent.isBossWave;
        Refresh();
    }

    private void onBtnFightOrLeaveClick()
    {
        var battle = GameManager.instance;
        mWantsFight = mCurrentState == STATE.FIGHT && battle?.isGameState(GAME_STATE.LOST) == true;       // he comes with the next wave
        if (battle == null || !battle.isGameRunning()) return;
        var state = mCurrentState;
        mCurrentState = STATE.NONE;         // a new wave decides what comes next
        StopRoutines();
        StartRoutine(ieDelayButtonClick());
        if (state == STATE.FIGHT) battle.startFightBossNow();
        else battle.leaveBossFight();
    }

    /// <summary>A second press cannot follow at once, and the boss comes only to a king who stands ready.</summary>
    private IEnumerator ieDelayButtonClick()
    {
        btnFightOrLeave.enabledExt = false;
        do yield return waitForOne;
        while (mCurrentState == STATE.FIGHT && !isKingReady());
        btnFightOrLeave.enabledExt = true;
        if (mWantsFight) onBtnFightOrLeaveClick();
    }

    private static bool isKingReady() =>
        GameManager.instance?.getMyTower(GameCharacterType.ALLIES) is { } king && king.isCharacterReady() && king.isInsideGameView();
}
