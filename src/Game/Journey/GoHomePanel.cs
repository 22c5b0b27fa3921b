/*
 * Shows what going home now would pay, and carries it out. ShowData works out the holy drops once
 * and keeps them in mRewardHolyDrop; the texts, the prices and both buttons use that one number,
 * so what is paid is what was last shown. The plain button goes straight to goHome, the doubling
 * one pays gems first. Between refreshes, timers renew the play time and the message, and events
 * renew the rest. The road on the right is a list of GoHomeMilestone rows.
 */
namespace Varrow.Game;

/// <summary>Where the player decides to go home: the run ends, and holy drops are its pay.</summary>
public sealed class GoHomePanel : MyVarrowBasePanel
{
    private const int Pieces = 36;
    private const string HolyDrop = "iconSmallHolyDrop";

    public static readonly PanelTemplate<GoHomePanel> Template = new("GoHomePanel");

    private CurrencyShow hollyDropShow = null!;
    private OptimizedVerticalScrollView milestoneScrollView = null!;
    private Label tPlayTime = null!, tStagePassed = null!, tHollyDropCollected = null!;

    /// <summary>What stays behind and what comes along, or what speaks against going home now.</summary>
    private Label tMessage = null!;

    /// <summary>What the buttons pay.</summary>
    private BigNumberAlpha mRewardHolyDrop;

    public BuyButtonTMP btnGoHome { get; private set; } = null!;
    public BuyButtonTMP btnDoubleReward { get; private set; } = null!;

    private static GameData Data => GameData.getInstance();
    private static GameModeData Mode => Data.CurrentGameMode();
    /// <summary>
    /// Expects that a milestone for this feature exists. The same stage decides IsAllowed and is
    /// named in the message, so the two agree.
    /// </summary>
    private static int FirstStage => Data.challengeGroup.GetLockFeature(IDs.FEATURE_PRESTIGE)!.baseData.stage;
    private static bool IsAllowed => Mode.getGameId() == IDs.MODE_NORMAL && Mode.CurrentStageData.CurrentStage >= FirstStage;
    /// <summary>
    /// Reads the state of the other button, so btnGoHome must be set before this is asked.
    /// </summary>
    private bool CanDouble => btnGoHome.enabledExt && Data.currencyGroup.canPayGem(Constants.RESET_DOUBLE_GEM_COST);

    /// <summary>The lesson's bubble says beside the window what stays behind.</summary>
    private static bool IsTaught => TutorialsManager.Instance?.GetTutorial(TutFlowsGroup.TUT_6_PRESTIGE) is { showing: true };

    protected override void Build()
    {
        window = Kit.Window(Object, width: Kit.MiddleWindow).Says(Localization.ID.P_TITLE_GO_HOME);
        var root = window.Object;
        // What comes in drifts away beside the number.
        hollyDropShow = CurrencyShow.Create(root, window.Chip() with { X = 414 });
        var sides = new Row(window.Content.Inset(8, 12), 28);
        var left = new Column(sides.Next(820), 18);

        var wayHome = Kit.Scenery(root, left.Next(398), "way_home");
        Kit.Icon(wayHome, new Spot(266, 4, 188, 196), "castle");
        Kit.Figure(wayHome, -262, -174, "dog", 2);
        var sign = new Spot(0, 126, 764, 106);
        tMessage = Kit.Text(Kit.PlumPlate(wayHome, sign).Object, sign.Inside.Inset(20, 6), "", 27);
        tMessage.Wraps = true;

        var buttons = new Row(left.Last(160), 20).Share(2);
        btnGoHome = Kit.TwoLineButton(root, buttons[0], "", HolyDrop, "").Says(Localization.ID.GO_HOME);
        btnGoHome.Costs = true;     // the journey
        // Reads the field at the moment of the click, not when the button is built, so it pays the
        // amount of the latest ShowData.
        btnGoHome.Clicked += () => goHome(mRewardHolyDrop);
        btnDoubleReward = Kit.TwoLineButton(root, buttons[1], "", HolyDrop, "", ButtonColor.Green, price: ("iconSmallGem", NumberText.Of(Constants.RESET_DOUBLE_GEM_COST))).Says(Localization.ID.DOUBLE_REWARD);
        btnDoubleReward.Clicked += onBtnDoubleRewardClick;

        // Full digits need more room than the words beside them.
        const float textShare = 0.44f;
        // Rest is what the scenery above and the buttons below have left over, so both must be
        // taken out of the column before this.
        var lines = new Column(left.Rest, 7);
        tStagePassed = Kit.Stat(root, lines.Next(58), 0, "milestone_flag", textShare: textShare).Says(Localization.ID.STAGE_PASSED).Value;
        tPlayTime = Kit.Stat(root, lines.Next(58), 1, "clock_mark", textShare: textShare).Says(Localization.ID.PLAYTIME).Value;
        tHollyDropCollected = Kit.Stat(root, lines.Next(58), 2, HolyDrop, textShare: textShare).Says(Localization.ID.ATTRIBUTE_NAME_120).Value;
        tHollyDropCollected.Tint = KitColors.Gain;

        var right = new Column(sides.Rest, 4);
        var road = right.Last(694);
        Kit.Words(root, right.Last(32), "", 25, Align.Center).Says(Localization.ID.MULTIPLIER_ABOUT).Tint = KitColors.Secondary;
        Kit.Field(root, road);
        milestoneScrollView = Kit.LongList(root, road.Inset(20, 6), GoHomeMilestone.Template);
        // No rows until ShowData brings the real count.
        milestoneScrollView.total = 0;

        EverySecond(() => tPlayTime.Text = TimeHelper.FormatDHMs(Mode.getPlaySeconds()));
        // The lab's remaining time is part of the message and runs down while the panel is open.
        EverySecond(ShowMessage);
        // Only a jump over stages renews the whole panel; other wave changes leave the numbers as
        // they are.
        Watch<WaveChangeEvent>(e => { if (e.jumpStage) Refresh(); });
        // Gems decide only whether doubling can be paid, so nothing else needs to be renewed.
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == IDs.CURRENCY_GEM) btnDoubleReward.enabledExt = CanDouble; });
    }

    protected override void ShowData()
    {
        hollyDropShow.Init(IDs.CURRENCY_HOLYDROP);
        var goals = Data.challengeGroup;
        milestoneScrollView.Initialize(goals.GetResetMultiplierMilestones().Count, false);
        // Rows that keep their index skip UpdateContent, and would go on showing the old state
        // without this.
        foreach (var item in milestoneScrollView.GetListItem()) ((GoHomeMilestone)item).Refresh();

        var stage = Mode.CurrentStageData.CurrentStage;
        // The stage now being played is not passed yet: at stage 7 it says x6.
        tStagePassed.Text = "x" + NumberText.Of(stage - 1);
        (var plain, mRewardHolyDrop) = LogicGeneral.CalcHomecoming(Mode);
        // The extra is shown apart when there is one: 100 plain and 150 in all give "100 + 50".
        // Without extra it is "+100".
        tHollyDropCollected.Text = mRewardHolyDrop > plain ? $"{plain} + {mRewardHolyDrop - plain}" : $"+{mRewardHolyDrop}";

        ShowMessage();
        // Must come before the next line, because CanDouble looks at whether this button is
        // enabled.
        btnGoHome.SetPrice(mRewardHolyDrop.GetKKKString(), IsAllowed);
        btnDoubleReward.SetPrice((mRewardHolyDrop * 2).GetKKKString(), CanDouble);
    }

    /// <summary>The road opens where the player is: at the multiplier in force, with the next one below it.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        // One before the next stop is the last one claimed: with two claimed, NextIndex is 2 and
        // the list goes to row 1.
        milestoneScrollView.MoveToTargetIndex(GoHomeMilestone.NextIndex - 1, false);
    }

    private void ShowMessage()
    {
        // The first reason that holds is shown: the stage or mode that forbids it, then the lab at
        // work, then the usual words. A running lab upgrade changes only the text; IsAllowed does
        // not ask for it.
        var lab = Data.buildingGroup.magicLabData;
        tMessage.Text = !IsAllowed ? Utils.formatString(Localization.Get(Localization.ID.MILESTONE_UNLOCK_REQUIREMENT_2), FirstStage)
            : lab.isUpgrading ? Utils.formatString(Localization.Get(Localization.ID.LAB_IS_CLOSED), Captions.Clock(lab.GetUpgradeRemainSeconds()))
            : Localization.Get(IsTaught ? Localization.ID.FEATURE_ABOUT_2 : Localization.ID.TUT_PRESTIGE_2);
    }

    private void onBtnDoubleRewardClick()
    {
        // Goes home only if payGem reports success, so a click without enough gems changes
        // nothing.
        if (Data.currencyGroup.payGem(Constants.RESET_DOUBLE_GEM_COST)) goHome(mRewardHolyDrop * 2);
    }

    /// <summary>
    /// Takes the final sum: the doubling is done by the caller and must not be repeated here. The
    /// run is ended with that sum first, and the falling pieces come after it.
    /// </summary>
    private void goHome(BigNumberAlpha holyDrops)
    {
        Close();
        GameManager.instance!.prestige(holyDrops);
        GiftManager.instance.DropPaid(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_HOLYDROP, holyDrops, 0), Pieces);
    }
}
