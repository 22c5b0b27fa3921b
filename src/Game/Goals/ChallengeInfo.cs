/*
 * Draws one goal of a scroll list and claims its reward when the button is pressed. The list hands
 * the row an index through UpdateContent; the row asks the panel for the goal, subscribes to its
 * progress and redraws. Later progress only raises a flag, which Update turns into a single
 * redraw. Build makes the views that Refresh fills, so it has to run first. OnDisable and
 * OnDestroy drop the subscription, so that the goal does not keep calling a row that is gone.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>A goal in the list: what it pays, how far the player is, and the claim.</summary>
public sealed class ChallengeInfo : OptimizedScrollItem, IUpdate
{
    private const float Width = 1592, Height = 112, NameY = 17;

    public static readonly Template<ChallengeInfo> Template = new("ChallengeInfo", (item, row) => row.Build()) { Size = new Vector2(Width, Height), StartsInactive = true };

    private RowView row = null!;
    private CanvasGroup mCanvasGroup = null!;
    private TileView reward = null!;
    private Label mTxtName = null!, mTxtDescription = null!, mTxtCompletion = null!;
    private ProgressView mImgProgressBar = null!;
    private SceneObject mCompleteFX = null!;
    private Image mImgCompletedMark = null!, mImgGiftBox = null!, giftMark = null!;
    private ExtButton mBtnClaim = null!;
    private ChallengePanel panel = null!;
    private ChallengeData? mChallengeData;
    private bool isOutdated;

    public override void UpdateContent(int pIndex)
    {
        base.UpdateContent(pIndex);
        // Listen leaves early when the goal is the same, but Refresh still runs, so a repeated
        // call with one index redraws values that no progress event has told of.
        Listen(panel.GetGoal(pIndex));
        Refresh();
    }

    /// <summary>Some goals count many times in a frame.</summary>
    public void Update(float delta)
    {
        if (isOutdated) Refresh();
    }

    public void Refresh()
    {
        isOutdated = false;
        // A negative index counts as 0 here.
        row.Index = Math.Max(mIndex, 0);
        // An index outside the list gives no goal; the row then hides itself and the rest, which
        // needs a goal, is skipped.
        row.Object.SetActive(mChallengeData != null);
        if (mChallengeData is not { } goal) return;
        var milestone = goal as MilestoneData;
        // For a goal that is no milestone the left side is null, and null == false is false, so
        // such a goal is not hidden.
        var isHidden = milestone?.ShouldDisplay() == false;
        // A milestone is not claimed by hand: this stays false for it and thereby turns off the
        // shine, the ready look and the button.
        var canClaim = milestone == null && goal.CanClaim();
        mCanvasGroup.Alpha = isHidden ? 0.5f : 1;
        row.IsReady = canClaim;
        mCompleteFX.SetActive(canClaim);
        ShowReward(goal, isHidden);
        ShowTexts(goal, milestone, isHidden);

        mImgProgressBar.SetActive(!goal.finished && !isHidden);
        mImgProgressBar.Value = goal.GetCurrentProgress();
        mImgProgressBar.IsReady = canClaim;
        mImgProgressBar.Text.Text = goal.GetCurrentProgressText();
        mTxtCompletion.SetActive(goal.finished);

        // An unfinished achievement keeps its button in view, disabled until it can be claimed. A
        // daily quest shows the button only while it can be claimed.
        mBtnClaim.SetActive(canClaim || goal is AchievementData { finished: false });
        mBtnClaim.enabledExt = canClaim;
        mImgCompletedMark.SetActive(goal.finished && milestone == null);
        mImgGiftBox.SetActive(milestone != null);
        // The mark is a child of the gift box, so a finished goal that is no milestone does not
        // show it although it is set active here.
        giftMark.SetActive(goal.finished);
    }

    /// <summary>
    /// The row must stand somewhere below a ChallengePanel, from which it gets goals and which it
    /// tells of a claim.
    /// </summary>
    protected override void OnCreate() => panel = Object.GetAbove<ChallengePanel>()!;
    protected override void OnDisable() => Listen(null);
    protected override void OnDestroy() => Listen(null);

    private void Listen(ChallengeData? goal)
    {
        // Without this check the same goal would be unsubscribed and subscribed again at each
        // redraw by index. Null only unsubscribes, and after OnDisable the row holds no goal until
        // UpdateContent gives it one.
        if (goal == mChallengeData) return;
        mChallengeData?.RemoveProgressChangeEvent(OnProgressChanged);
        mChallengeData = goal;
        mChallengeData?.AddProgressChangeEvent(OnProgressChanged);
    }

    private void OnProgressChanged() => isOutdated = true;

    private void ShowReward(ChallengeData goal, bool isHidden)
    {
        var info = RewardOf(goal);
        info.useDefaultIcon = true;
        // A big amount goes before the plain one. A plain amount of 1 gives no text, while 5 gives
        // its number, which gets an "x" in front below.
        var amount = info.bigAmount?.GetKKKString() ?? (info.amount > 1 ? NumberText.Of(info.amount) : "");
        if (isHidden) reward.Show(GeneralSetting.instance.GetCommonIcon(GeneralSetting.ICON_HIDE), IDs.RARITY_MYTHICAL + 1);
        else reward.Show(info.icon, info.frameRarity, amount.Length > 0 ? "x" + amount : "");
    }

    /// <summary>What was taken stays as it was.</summary>
    private static RewardInfo RewardOf(ChallengeData goal) => goal.finished ? goal.GetGivenReward() : goal.GetReward().Foresee();

    /// <summary>What is drawn at random has no name of its own.</summary>
    private static string NameOf(RewardInfo reward) => reward.GetName() is { Length: > 0 } name ? name : RewardText.Of(reward);

    /// <summary>A milestone tells what it brings.</summary>
    private void ShowTexts(ChallengeData goal, MilestoneData? milestone, bool isHidden)
    {
        mTxtName.Text = milestone == null ? goal.GetName() : Utils.formatString(Localization.Get(Localization.MILESTONE_UNLOCK_REQUIREMENT_2), milestone.GetName());
        mTxtDescription.Text = milestone == null ? goal.GetDescription() : isHidden ? "" : NameOf(RewardOf(goal));
        // With a description the name stands at 17, above it; without one, as for a hidden
        // milestone, it moves to the middle at 0.
        mTxtName.Rect.SetY(mTxtDescription.Text.Length > 0 ? NameY : 0);
    }

    private void OnBtnClaim_Pressed()
    {
        // A null result means that nothing was given, so there is no sound, effect or scrolling.
        if (mChallengeData?.Claim(-1) is not { } given) return;
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_BUILDING_COLLECT_REWARDS, false);
        // Currency starts its effect at the button, and is shown nowhere if there is no HUD; other
        // rewards get a popup.
        if (given.type == IDs.REWARD_TYPE_CURRENCY) UIControlHUD.instance?.ShowRewardFX(given, mBtnClaim.Object);
        else MainPanel.instance!.ShowRewardsPopup(given);
        // Redraws at once instead of waiting for Update, and before Retarget, which may scroll the
        // list and so give this row another goal.
        Refresh();
        KitMotion.Jump(reward.Object);
        panel.Retarget();
    }

    private void Build()
    {
        // Places count from the middle of a row 1592 wide, thus from -796 to 796. The texts take
        // -656 to -16, the progress 6 to 506 and the button 534 to 774, so widening one of them
        // means moving its neighbour.
        row = Kit.ListRow(Object, Spot.Fill(), 0);
        var root = row.Object;
        mCanvasGroup = root.Add<CanvasGroup>();
        mCompleteFX = Kit.Area(root, Spot.Fill(6), "Shine").Object;
        mCompleteFX.Add<RowShine>();
        reward = Kit.Tile(root, -731, 0, 100, 0, "");
        reward.Button.Interactable = false;
        mTxtName = Kit.Words(root, new Spot(-336, NameY, 640, 40), "", 30);
        mTxtDescription = Kit.Words(root, new Spot(-336, -19, 640, 34), "", 25);
        mTxtDescription.Tint = KitColors.Secondary;
        // Shared by the progress bar and the word for completion: the bar needs an unfinished goal
        // and the word a finished one, so they are not seen together.
        var line = new Spot(256, 0, 500, 48);
        mImgProgressBar = Kit.Progress(root, line);
        mTxtCompletion = Kit.Words(root, line, "", 30, Align.Center).Says(Localization.ID.COMPLETED);
        mTxtCompletion.Tint = KitColors.Gain;
        mBtnClaim = Kit.Button(root, new Spot(654, 0, 240, 88), color: ButtonColor.Green).Says(Localization.ID.CLAIM);
        mBtnClaim.OnlyGives = true;
        mBtnClaim.Clicked += OnBtnClaim_Pressed;
        mImgCompletedMark = Kit.Check(root, 654, 0, 76);
        mImgGiftBox = Kit.Icon(root, new Spot(654, 0, 76, 76), "icon_gift");
        giftMark = Kit.Check(mImgGiftBox.Object, 32, 28, 40);
    }
}
