/*
 * Works out the holy drops for ending the run and pays them when the player confirms. refresh()
 * computes the reward, its texts and whether the buttons work, both on enabling and when a stage
 * is jumped while the panel is running. In between, a routine renews only the play time, once a
 * second. The click handlers use mRewardHolyDrop as the last refresh() left it, and both end in
 * goHome().
 */
using System.Collections;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Where the player decides to go home: the run ends, and holy drops are its pay.</summary>
public sealed partial class GoHomePanel : MyVarrowBasePanel
{
    private const int DoublePrice = 100, Pieces = 20;

    /// <summary>From here on going home is allowed.</summary>
    private int mPrestigeStage;

    /// <summary>What the buttons pay.</summary>
    private BigNumberAlpha mRewardHolyDrop;

    private static GameData Data => GameData.getInstance();
    private static GameModeData Mode => Data.CurrentGameMode();

    public override void Init()
    {
        base.Init();
        mPrestigeStage = Data.challengeGroup.GetLockFeature(IDs.FEATURE_PRESTIGE)!.baseData.stage;
        hollyDropShow.Init(IDs.CURRENCY_HOLYDROP);
    }

    public void refresh()
    {
        var goals = Data.challengeGroup;
        var milestones = goals.GetResetMultiplierMilestones();
        // The list is set up anew only when the number of milestones changes; otherwise its
        // present rows just refresh.
        if (milestoneScrollView.total != milestones.Count) milestoneScrollView.Initialize(milestones.Count, false);
        else foreach (var item in milestoneScrollView.GetListItem()) ((GoHomeMilestone)item).Refresh();

        updateTimerUI();
        var stage = Mode.CurrentStageData.CurrentStage;
        // The current stage is not passed yet: at stage 12 this shows x11.
        tStagePassed.Text = "x" + NumberText.Of(stage - 1);
        var plain = new BigNumberAlpha(LogicGeneral.calcResetHolyDrop(stage)) * goals.GetResetMultiplier();
        mRewardHolyDrop = LogicGeneral.calcBuffValue(plain, Mode.getArtifactValue(IDs.ATT_ARTIFACT_PRESTIGE_REWARD));
        // What the artifact adds is shown apart: a plain 100 and a reward of 120 read "100 + 20",
        // and without a gain it is "+100".
        tHollyDropCollected.Text = mRewardHolyDrop > plain ? $"{plain} + {mRewardHolyDrop - plain}" : $"+{mRewardHolyDrop}";
        tNormalHollyDropReward.Text = mRewardHolyDrop.GetKKKString();
        tDoubleHollyDropReward.Text = (mRewardHolyDrop * 2).GetKKKString();

        var isAllowed = Mode.getGameId() == IDs.MODE_NORMAL && stage >= mPrestigeStage;
        btnGoHome.enabledExt = isAllowed;
        btnDoubleReward.enabledExt = isAllowed && Data.currencyGroup.canPayGem(DoublePrice);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        btnGoHome.Clicked += onBtnGoHomeClick;
        btnDoubleReward.Clicked += onBtnDoubleRewardClick;
        TGame.addListener<WaveChangeEvent>(onWaveChange);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        refresh();
        StartRoutine(updateTimer());
    }

    private void onWaveChange(WaveChangeEvent e)
    {
        if (e.jumpStage && IsRunning) refresh();
    }

    private IEnumerator updateTimer()
    {
        var second = Wait.Seconds(1);
        while (true)
        {
            updateTimerUI();
            yield return second;
        }
    }

    private void updateTimerUI() => tPlayTime.Text = TimeHelper.FormatDHMs(Mode.getPlaySeconds());

    private void onBtnGoHomeClick() => goHome(mRewardHolyDrop);

    private void onBtnDoubleRewardClick()
    {
        // The button may have been enabled a while ago, so payGem() decides again; if it fails,
        // nothing is paid out and the panel stays.
        if (Data.currencyGroup.payGem(DoublePrice)) goHome(mRewardHolyDrop * 2);
    }

    private void goHome(BigNumberAlpha holyDrops)
    {
        Back();
        // Both calls have to receive the same amount. As a parameter it stays fixed even if
        // refresh() rewrites mRewardHolyDrop in the meantime.
        GameManager.instance!.prestige(holyDrops);
        GiftManager.instance.DropPaid(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_HOLYDROP, holyDrops, 0), Pieces);
    }
}
