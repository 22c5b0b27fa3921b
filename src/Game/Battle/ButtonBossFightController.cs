using System.Collections;

namespace Varrow.Game;

/// <summary>Leads to the stage's boss at once, or away from it.</summary>
public sealed class ButtonBossFightController : Component
{
    public enum STATE { NONE, FIGHT, LEAVE }

    private static readonly Wait waitForOne = Wait.Seconds(1);

    private STATE mCurrentState;
    private bool mIsBossWave;

    public ExtButton btnFightOrLeave { get; set; } = null!;
    public Label btnFightOrLeaveCaptain { get; set; } = null!;
    public ButtonSkin btnFightOrLeaveImage { get; set; } = null!;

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
        setCurrentState(mIsBossWave ? STATE.LEAVE : STATE.FIGHT);
        StartRoutine(ieDelayButtonClick());
    }

    public void setCurrentState(STATE pState)
    {
        mCurrentState = pState;
        hop.IsHopping = pState == STATE.FIGHT;
        btnFightOrLeaveImage.Color = pState == STATE.FIGHT ? ButtonColor.Red : ButtonColor.Violet;
        btnFightOrLeaveCaptain.Says(pState == STATE.FIGHT ? Localization.ID.FIGHT_BOSS : Localization.ID.LEAVE_BOSS);
    }

    private void onWaveChange(WaveChangeEvent pEvent)
    {
        mIsBossWave = pEvent.hasBoss && pEvent.isBossWave;
        Refresh();
    }

    private void onBtnFightOrLeaveClick()
    {
        var battle = GameManager.instance;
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
    }

    private static bool isKingReady() =>
        GameManager.instance?.getMyTower(GameCharacterType.ALLIES) is { } king && king.isCharacterReady() && king.isInsideGameView();
}
