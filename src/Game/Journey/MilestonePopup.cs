/*
 * Shows reached milestones one at a time and hands out their rewards. Init copies the list, and
 * its first entry is the one on show; DrawReward fixes that entry's reward in mReward, ShowData
 * displays it, and ClaimFirst claims it, removes the entry and draws for the next. mReward and
 * drawnFor always belong together and are changed only in DrawReward. The button claims until the
 * list is empty and then closes; AfterHiding claims whatever is left, so closing early loses
 * nothing.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>Celebrates the milestones that were reached, one after the other. There is no way past their rewards.</summary>
public sealed class MilestonePopup : MyVarrowBasePanel
{
    private const float TileSide = 200, FlagX = 250, SecondsForEach = 0.7f;

    public static readonly PanelTemplate<MilestonePopup> Template = new("MilestonePopup");

    private static readonly Template<RewardDisplay> TileTemplate = RewardDisplay.Template(TileSide);

    /// <summary>The flags come in from the sides, and go on waving.</summary>
    private static readonly AnimatorData Flags = new(
        new AnimatorState("arrive", 0.6f) { Next = "wave", Tracks = [Arrive("Left", -1), Arrive("Right", 1)] },
        new AnimatorState("wave", 2.4f) { Loops = true, Tracks = [Wave("Left", 6), Wave("Right", -6)] });

    private readonly List<MilestoneData> mMilestones = [];
    private Label mTxtStage = null!, mTxtDescription = null!, txtAbout = null!;
    private PictureView picture = null!;
    private SceneObject wayHome = null!, prize = null!;
    private RewardDisplay tile = null!;
    private Image mImgRewardIcon = null!;

    /// <summary>What the first one gives. A random target is drawn before it is shown.</summary>
    private RewardInfo? mReward;
    /// <summary>
    /// Remembers whose reward mReward is, so that a new Init with the same first milestone does not
    /// draw again.
    /// </summary>
    private MilestoneData? drawnFor;

    public ExtButton mBtnClaim { get; private set; } = null!;

    protected override bool HasData => mMilestones.Count > 0;

    /// <summary>The one that was shown already keeps its reward, also when the popup went before it was claimed.</summary>
    public void Init(List<MilestoneData> pData)
    {
        mMilestones.Clear();
        // A copy, because claiming removes entries and must not touch the caller's list.
        mMilestones.AddRange(pData);
        if (mMilestones.Count > 0 && mMilestones[0] != drawnFor) DrawReward();
        Lock(mMilestones.Count > 0);
        Refresh();
    }

    protected override void Build()
    {
        onlyButtonsClose = comesUnasked = true;
        window = Kit.Popup(Object, new Spot(0, -16, 820, 748), hasClose: false).Says(Localization.ID.P_TITLE_MILESTONE);
        var root = window.Object;
        var places = new Column(window.Content, 12);
        mTxtStage = Kit.Text(root, places.Next(60), "", 50);
        mTxtStage.Tint = KitColors.Ring;
        mBtnClaim = Kit.Button(root, places.Last(118) with { Width = 420 }, color: ButtonColor.Green).Says(Localization.ID.CLAIM);
        // The same time as the grey look in OnBtnClaim_Pressed; the two belong together.
        mBtnClaim.RestSeconds = SecondsForEach;
        mBtnClaim.Clicked += OnBtnClaim_Pressed;
        answers = [mBtnClaim];
        // The result is not used: the call only takes 12 out of the column, as extra room above
        // the button.
        places.Last(12);

        var framed = places.Rest.Inset(new Margins(0, 0, 0, 40));
        picture = Kit.Picture(root, framed, 0);
        // The names must match those in Flags, since the animation finds its targets by them. The
        // side is 1 for the left flag here, but -1 in Arrive.
        AddFlag("Left", 1);
        AddFlag("Right", -1);
        picture.Object.Add<Animator>(a => (a.Data, a.IsUnscaled) = (Flags, true));
        wayHome = Kit.Scenery(root, framed, "way_home");
        Kit.Icon(wayHome, new Spot(236, 40, 210, 220), "castle");
        Kit.Figure(wayHome, -232, -104, "dog", 1.7f);
        prize = Kit.Area(root, framed with { Y = framed.Y + 20, Width = TileSide, Height = TileSide }, "Prize").Object;
        tile = TileTemplate.Create(prize);
        mImgRewardIcon = Kit.Icon(prize, Spot.Fill(-20), "");

        // A second column over the same rest puts the plate at its lower edge, over the scene
        // instead of below it.
        var plate = Kit.PlumPlate(root, new Column(places.Rest).Last(104)).Object;
        mTxtDescription = Kit.Text(plate, new Spot(0, 17, 640, 60), "", 34);
        txtAbout = Kit.Text(plate, new Spot(0, -23, 640, 36), "", 25);
        txtAbout.Tint = KitColors.PaleViolet;
    }

    protected override void ShowData()
    {
        mTxtStage.Text = Utils.formatString(Localization.Get(Localization.MILESTONE_REACHED), mMilestones[0].GetName());
        var isWayHome = mReward is { type: IDs.REWARD_TYPE_UNLOCK_FEATURE, id: IDs.FEATURE_PRESTIGE };
        // These four types are shown as a bare icon, all others inside the tile; exactly one of
        // the two is visible.
        var hasFrame = mReward!.type is not (IDs.REWARD_TYPE_POWER_UP or IDs.REWARD_TYPE_POWER_UP_DURATION or IDs.REWARD_TYPE_UNLOCK_POWERUP or IDs.REWARD_TYPE_UNLOCK_FEATURE);
        wayHome.SetActive(isWayHome);
        prize.SetActive(!isWayHome);
        tile.SetActive(hasFrame);
        tile.Init(mReward);
        // A single piece needs no number. This must follow Init, which fills the tile.
        if (tile.txtQuantity.Text == "x1") tile.txtQuantity.Text = "";
        mImgRewardIcon.SetActive(!hasFrame);
        mImgRewardIcon.SetIcon(mReward.icon);
        picture.Rarity = Math.Max(mReward.rarity, 1);

        var news = MilestoneNews.Of(mReward);
        mTxtDescription.ShowPlate(news.Headline.Length > 0);
        (mTxtDescription.Text, txtAbout.Text) = (news.Headline, news.About);
        // Without a sentence the headline moves to the middle of the plate and grows to 42. The
        // other values, 17 and 34, repeat those of Build and must change with them.
        var isAlone = news.About.Length == 0;
        mTxtDescription.Rect.AnchoredPosition = new Vector2(0, isAlone ? 0 : 17);
        mTxtDescription.Size = isAlone ? 42 : 34;
    }

    /// <summary>Rewards that nobody has claimed when the popup closes are given all the same.</summary>
    protected override void AfterHiding()
    {
        base.AfterHiding();
        while (mMilestones.Count > 0) ClaimFirst();
    }

    private void OnBtnClaim_Pressed()
    {
        if (mMilestones.Count == 0) return;
        // The sound is chosen before claiming. ClaimFirst replaces mReward, and after the last one
        // it is null; a hero just claimed might also no longer count as new.
        SoundManager.instance.PlaySFX(MilestoneNews.Of(mReward!).IsOpening ? SoundIDs.SOUND_UI_LEVEL_UP : SoundIDs.SOUND_BUILDING_COLLECT_REWARDS, false);
        var given = ClaimFirst();
        UIControlHUD.instance?.ShowRewardFX(given, prize);
        if (mMilestones.Count > 0)
        {
            Refresh();
            KitMotion.Jump(prize);
            mBtnClaim.LooksEnabled = false;
            // Gives the next reward 0.7 seconds to be seen before the button looks ready again.
            // Runs on unscaled time, so a slowed or halted game does not hold it up.
            World.Delayed.After(SecondsForEach, () => mBtnClaim.LooksEnabled = true, unscaled: true, owner: Object);
            return;
        }
        // Reached only with an empty list, so AfterHiding has nothing left to claim.
        Lock(false);
        Close();
    }

    private RewardInfo? ClaimFirst()
    {
        // Both are taken out first, because the next two lines change the list and mReward.
        var (milestone, reward) = (mMilestones[0], mReward);
        mMilestones.RemoveAt(0);
        DrawReward();
        // The id that was shown is handed over, so a random target is claimed as it was drawn.
        // When the shown reward is of another type than the milestone's own, its id would mean
        // something else, and -1 goes in its place.
        return milestone.Claim(reward!.type == milestone.baseData.rewardType ? reward.id : -1);      // money may be shown in its place
    }

    /// <summary>What the first milestone gives now: money in place of pieces for a pet that is whole.</summary>
    private void DrawReward()
    {
        drawnFor = mMilestones.FirstOrDefault();
        // With no milestone left both fields become null.
        mReward = drawnFor?.GetReward().PrePickReward().Foresee();
    }

    private void AddFlag(string name, int side)
    {
        // Side 1 puts the flag at -250, side -1 at 250 and mirrored by its scale, so the two face
        // each other's way.
        var flag = Kit.Icon(picture.Object, new Spot(-side * FlagX, -14, 150, 180), "milestone_flag").Object;
        flag.Name = name;
        flag.LocalScale = new Vector2(side, 1);
    }

    /// <summary>
    /// For side -1 the flag travels from -500 to -250 within 0.6 seconds, which is where AddFlag
    /// has put it.
    /// </summary>
    private static ClipTrack Arrive(string flag, int side) => new(flag, ClipChannel.X, new(0, side * 2 * FlagX), new(0.6f, side * FlagX, Easing.OutBack));
    /// <summary>
    /// Swings to the angle, through to its opposite and back to 0 at 2.4 seconds, the length of the
    /// state. Start and end are equal, so the loop has no jump.
    /// </summary>
    private static ClipTrack Wave(string flag, float angle) => new(flag, ClipChannel.Rotation,
        new(0, 0), new(0.6f, angle, Easing.InOutSine), new(1.8f, -angle, Easing.InOutSine), new(2.4f, 0, Easing.InOutSine));
}
