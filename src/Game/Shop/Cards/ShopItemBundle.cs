/*
 * Shows a bundle on a wide card: its picture, a row of small tiles for what is in it, and a
 * countdown where one applies. The base class fills in name, price and stock, and handles the
 * purchase; ShowData then adds the rest and may replace the line over the button. Everything is
 * redrawn each second, so the clock runs and an offer that ends is seen to end. Reward tiles are
 * made as needed and used again.
 */
namespace Varrow.Game;

/// <summary>Several things for one price, often for a limited time.</summary>
public sealed class ShopItemBundle : ShopItemPack<BundleData>
{
    private const float WideCard = 518, ButtonWidth = 318, TileSide = 100, TileStep = 118;

    public static readonly ViewTemplate<ShopItemBundle> Template = new("ShopItemBundle", WideCard, Height);

    private readonly List<(TileView Tile, Label Text)> mDisplayRewards = [];
    private SceneObject rewardsRow = null!;
    private Label mTxtNote = null!;

    /// <summary>What stays for a whole event is counted down by the event's own market.</summary>
    private bool HasCountdown => (mData!.HasSesson() || mData.HasVisibleDuration()) && !mData.baseData.AvailableUntilEventEnd();

    protected override void Build()
    {
        var places = BuildCard(WideCard, Height);
        BtnBuy.Rect.Width = ButtonWidth;
        rewardsRow = Kit.Line(Face, places.Last(TileSide + 30), TileStep - TileSide, Align.Center);
        var picture = places.Rest;
        BuildPicture(picture, picture.Height - 50);
        mTxtNote = Kit.Pill(Face, picture.X - picture.Width / 2, picture.Y + picture.Height / 2 - 8, "", icon: "clock_mark", grows: Align.Right);
        EverySecond(Refresh);
    }

    protected override void ShowData()
    {
        base.ShowData();
        mImgItemIcon.SetIcon(mData!.GetIcon());
        ShowNeed();
        // Comes after ShowNeed because the last text written stays: a missing stage outranks an
        // unmet need, and that outranks what the price button wrote. A bundle already in stock or
        // sold out does not name a stage.
        if (mData.GetMissingStage() is > 0 and var stage && mData.stockNumber == 0 && !mData.IsSoldOut) mTxtMissing.Text = Captions.OpensAt(stage);
        ShowTime();
        // Money in place of cards that nobody needs adds to what the bundle has anyway.
        var rewards = mData.GetRewards().GroupBy(static part => (part.type, part.id, part.rarity),
            static (kind, parts) => new RewardInfo(kind.type, kind.id, parts.Sum(static part => part.amount), kind.rarity)).ToList();
        while (mDisplayRewards.Count < rewards.Count) mDisplayRewards.Add(MakeReward());
        // Goes over all tiles made so far, not just the rewards: after a bundle of five, one of
        // three hides the last two. The parent is switched, as it holds both tile and text.
        for (var i = 0; i < mDisplayRewards.Count; i++)
        {
            var (tile, text) = mDisplayRewards[i];
            tile.Object.Parent!.SetActive(i < rewards.Count);
            if (i >= rewards.Count) continue;
            tile.Show(rewards[i].icon, IDs.RARITY_MYTHICAL + 1);
            text.Text = rewards[i].FindSkin() is { } skin ? skin.GetName() : "+" + NumberText.Of(rewards[i].amount);
        }
    }

    private void ShowTime()
    {
        mTxtNote.ShowPlate(HasCountdown);
        if (!HasCountdown) return;
        var seconds = mData!.GetRemainingBuyableDuration();
        mTxtNote.Text = seconds > 0 ? Captions.FullClock(seconds) : Localization.Get(Localization.ID.EXPIRED);
    }

    private (TileView Tile, Label Text) MakeReward()
    {
        var place = Kit.Area(rewardsRow, new Spot(0, 0, TileSide, TileSide + 30), "Reward").Object;
        place.Add<LayoutElement>(e => e.Width = TileSide);
        var tile = Kit.Tile(place, 0, 15, TileSide, 0, "");
        tile.Button.Interactable = false;
        // The text is as wide as the step from tile to tile, 118, so neighbours meet without
        // overlapping. It reaches from -65 to -39, just under the tile, whose lower edge is at
        // -35.
        return (tile, Kit.Words(place, new Spot(0, -TileSide / 2 - 2, TileStep, 26), "", 22, Align.Center));
    }
}
