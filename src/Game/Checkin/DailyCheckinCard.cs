/*
 * Shows the reward of one check-in day as a card, with either an icon or an animated chest. Init
 * stores the reward and whether it is today's, and ShowData derives the whole look from that and
 * from the claimed flag. Update runs apart from this and lets the card breathe while its reward
 * waits. ShowClaim plays the taking of the reward and belongs after a refresh that already shows
 * it as claimed.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>The present for one day. Today's breathes until it is taken.</summary>
public sealed class DailyCheckinCard : DataView, IUpdate
{
    private const int Blue = IDs.RARITY_RARE, Violet = IDs.RARITY_EPIC;
    private const float BreathSeconds = 1, Breath = 0.05f, StampSeconds = 0.25f, TiltDegrees = 5;

    /// <summary>By the type of the chest.</summary>
    private static readonly string[] ChestSkins = ["2", "1", "3", "4", "5"];

    private static readonly Color GoldShade = Color.Rgb(0xEE8A26);

    private CardView card = null!;
    private Image veil = null!;
    private RectArea present = null!;
    private Image mImgRewardIcon = null!, mToggle = null!;
    private Rays rays = null!;
    private SkeletonGraphic mChestAnimation = null!, mLightFX = null!;
    private Label mTxtQuantity = null!;
    private bool mIsRewardToday, isLarge;

    public CheckinRewardData? Data { get; private set; }

    protected override bool HasData => Data != null;

    /// <summary>
    /// Reads the claimed flag each time, so the breathing stops as soon as the reward is taken,
    /// even before the next refresh. Data must be set unless the day is not today.
    /// </summary>
    private bool IsWaiting => mIsRewardToday && !Data!.claimed;

    public void Init(CheckinRewardData pData, bool isToday)
    {
        (Data, mIsRewardToday) = (pData, isToday);
        Refresh();
    }

    /// <summary>The lid opens, the check stamps down.</summary>
    public void ShowClaim()
    {
        // Has to follow the refresh: ShowChest starts the closed loop on the same track and would
        // wipe out the opening. A reward without a chest skips this.
        if (mChestAnimation.Object.IsActive) mChestAnimation.Tracks.Set(0, "openStart", false);
        // The check shrinks from 2.4 times its size to 1 within a quarter of a second, also while
        // the game clock stands still.
        World.Tweens.Value(2.4f, 1, StampSeconds, scale => mToggle.Object.LocalScale = new Vector2(scale), mToggle.Object).With(Easing.InQuad).Unscaled();
    }

    public void Update(float delta)
    {
        // The cosine gives a soft wave from 0 to 1 and back in one second: 0 at the start, 1 after
        // half a second, which makes the scale 1.05. A card that is not waiting gets 0 and so
        // returns to its plain size.
        var share = IsWaiting ? 0.5f - 0.5f * MathF.Cos((float)(World.Clock.UnscaledTime / BreathSeconds) * MathF.Tau) : 0;
        Object.LocalScale = new Vector2(1 + Breath * share);
    }

    protected override void Build()
    {
        var size = Object.Rect!.Size;
        // Width alone decides on the large layout. The panel makes its seventh card 454 wide and
        // the others 262.
        isLarge = size.X > 300;
        var spot = new Spot(0, 0, size.X, size.Y);
        card = Kit.Card(Object, spot, isLarge ? Violet : Blue, "");
        var sheet = spot.Inset(new Margins(8, 63, 8, 20));
        // The rays turn inside a clipped area of their own. The present lies in a separate one, so
        // it may stick out when it tilts.
        var view = Kit.Area(card.Face.Object, sheet, "View").Object;
        view.Add<ClipArea>();
        rays = Kit.Area(view, Spot.Fill(), "Rays").Object.Add<Rays>();
        rays.CatchesTouches = false;
        present = Kit.Area(card.Face.Object, sheet, "Present");
        var side = isLarge ? 300 : 130;
        mImgRewardIcon = Kit.Icon(present.Object, new Spot(0, isLarge ? 10 : 12, side, side), "");
        mChestAnimation = Kit.Figure(present.Object, 0, isLarge ? -150 : -46, "chest", isLarge ? 1.5f : 0.6f, animation: "idleClose");
        mTxtQuantity = Kit.Text(card.Face.Object, isLarge ? new Spot(84, -196, 250, 60) : new Spot(28, -78, 168, 44), "", isLarge ? 50 : 34, Align.Right);
        veil = Kit.Round(card.Face.Object, Spot.Fill(-3), KitColors.Parchment.WithAlpha(0.55f), 32);
        // Hangs on the card's root and not on its face, so the veil over the face does not dim it.
        mToggle = Kit.Check(Object, 0, isLarge ? 0 : -10, 76);
        mLightFX = Kit.Figure(Object, 0, 0, "fxToday", animation: isLarge ? "day7" : "day");
        card.Button.StateChanged += () => present.Object.Rotation = card.Button.Shines ? TiltDegrees : 0;
    }

    protected override void ShowData()
    {
        var row = Data!.baseData;
        card.Title.Text = Utils.formatString(Localization.Get(Localization.DAY), NumberText.Of(row.day));
        card.Rarity = isLarge ? Violet : Blue;
        // Comes after the rarity, so that yellow and gold have the last word on the frame of a
        // waiting card.
        if (IsWaiting) (card.Frame.Tint, card.Lip.Tint) = (KitColors.Yellow, GoldShade);
        card.IsFree = IsWaiting;
        rays.Object.SetActive(isLarge || IsWaiting);
        // The small cards show rays just while they wait, and then in the legendary colour. The
        // large one has its violet rays on each day.
        rays.Rarity = isLarge ? Violet : IDs.RARITY_LEGENDARY;
        mLightFX.Object.SetActive(IsWaiting);
        veil.Object.SetActive(Data.claimed);
        mToggle.Object.SetActive(Data.claimed);

        var reward = new RewardInfo(row) { useDefaultIcon = row.rewardType == IDs.REWARD_TYPE_HERO };
        mTxtQuantity.Text = "x" + NumberText.Of(reward.amount);
        var chest = row.rewardType == IDs.REWARD_TYPE_CHEST;
        // Icon and chest share the same area, so exactly one of them is visible.
        mImgRewardIcon.Object.SetActive(!chest);
        mChestAnimation.Object.SetActive(chest);
        if (chest) ShowChest(row.rewardId);
        else mImgRewardIcon.SetIcon(reward.icon);
    }

    private void ShowChest(int id)
    {
        // The chest type is the index: type 0 wears skin "2", type 1 skin "1". An id that the shop
        // does not know falls back to the common type. A new type needs an entry in ChestSkins.
        mChestAnimation.SetSkin(ChestSkins[GameData.getInstance().shopItemGroup.GetChest(id)?.baseData.type ?? IDs.CHEST_TYPE_COMMON]);
        mChestAnimation.Tracks.Set(0, "idleClose", true);
    }
}
