/*
 * Draws one cell of the grid in one of four states. Build makes the parts for all of them once,
 * and ShowData switches them by two values: data, which may be unlocked, locked or null, and
 * buyableSlot, which tells the two null cases apart. ArtifactRow passes both in through setData.
 * Clicks go back to the grid, which selects the artifact, buys a slot or hands the wish to roll
 * on.
 */
namespace Varrow.Game;

/// <summary>A slot: with its artifact, empty, for sale, or not there yet. Of the empty ones only the first can be filled.</summary>
public sealed class ArtifactSlotDisplay : DataView
{
    /// <summary>
    /// Passed to the tile in place of a rarity while the slot has no artifact to show.
    /// </summary>
    private const int NoRarity = 6;

    private static readonly Color Glow = Color.Rgb(0xA6ECFA);

    private TileView tile = null!;
    private SceneObject glow = null!, mBuyableSlotBg = null!, mWaitSlotBg = null!;
    private Label question = null!, mTxtPower = null!;

    /// <summary>A mythical slot is bought with gems, and its artifact costs more drops than many have.</summary>
    private Label firstPrice = null!;
    private ArtifactGrid mGrid = null!;

    public ExtButton BtnInfo => tile.Button;
    public BuyButtonTMP BtnBuySlot { get; private set; } = null!;
    public BuyButtonTMP BtnRoll { get; private set; } = null!;

    /// <summary>Null for a slot that the player does not have.</summary>
    public ArtifactData? data { get; private set; }
    public bool buyableSlot { get; private set; }

    /// <summary>
    /// Handlers and ShowData use mGrid unchecked, so nothing can be shown before setData has given
    /// it.
    /// </summary>
    protected override bool HasData => mGrid != null;

    public void setData(ArtifactGrid grid, ArtifactData? artifact, bool isForSale)
    {
        (mGrid, data, buyableSlot) = (grid, artifact, isForSale);
        Refresh();
    }

    protected override void Build()
    {
        // The cell is wider than high, so the square takes its side from the height: 134 in a cell
        // of 170 leaves 36 between neighbours.
        var side = Object.Rect!.Height;
        var whole = new Spot(0, 0, side, side);
        glow = Kit.Round(Object, whole.Inset(-9, -9), Glow, side * 0.24f).Object;
        tile = Kit.Tile(Object, 0, 0, side, NoRarity, "");
        question = Kit.Text(tile.Face.Object, whole with { Y = side * 0.06f }, "?", side * 0.5f);
        (question.Tint, question.Outline) = (KitColors.Tan, 0);
        mTxtPower = Kit.Pill(tile.Face.Object, 0, -side / 2 + 8, "");

        mBuyableSlotBg = Kit.Icon(Object, whole, "slot_for_sale").Object;
        var wait = Kit.Round(Object, whole, KitColors.Tan.WithAlpha(0.5f), side * 0.2f);
        Kit.Icon(wait.Object, new Spot(0, 0, side * 0.5f, side * 0.5f), "icon_lock").Alpha = 0.5f;
        mWaitSlotBg = wait.Object;

        // Both buttons share this place, as a slot is never for sale and next to be filled at
        // once. A mythical side of 200 gets the height 78, a normal one of 134 gets 62.
        var price = new Spot(0, -side / 2 + 10, side + 4, side > 150 ? 78 : 62);
        BtnBuySlot = Kit.PriceButton(Object, price, "", "iconBigGem", "");
        BtnRoll = Kit.PriceButton(Object, price, "", "iconBigHolyDrop", "");
        // Hangs under the price button: with a side of 200 its centre is at -90 - 39 - 14 = -143.
        firstPrice = Kit.Pill(Object, 0, price.Y - price.Height / 2 - 14, "", icon: "iconBigHolyDrop");
        BtnInfo.RestSeconds = PointerEvents.DoubleClickSeconds;     // a second click closes what the first one opened
        // data is not null here, because ShowData makes the tile clickable only when it is filled.
        // The roll button likewise shows only with data present.
        BtnInfo.Clicked += () => mGrid.ShowInfo(data!);
        BtnBuySlot.Clicked += () => mGrid.BuyNewSlot();
        BtnRoll.Clicked += () => mGrid.onRoll?.Invoke(data!);
    }

    protected override void ShowData()
    {
        var isFilled = data?.IsUnlock() == true;
        // The grid answers -1 when no slot is locked. The null test comes first, so a slot that is
        // not owned never counts as next.
        var isNext = data != null && data.getId() == mGrid.firstLockSlotId;
        tile.SetActive(data != null);
        tile.Show(isFilled ? data!.GetIcon() : null, isFilled ? data!.rarity : NoRarity);
        tile.IsChosen = mGrid.IsSelected(data);
        BtnInfo.Interactable = isFilled;
        question.SetActive(!isFilled);
        glow.SetActive(isNext);
        mTxtPower.ShowPlate(isFilled);
        if (isFilled) mTxtPower.Text = ArtifactTexts.PowerOf(data!);

        mBuyableSlotBg.SetActive(buyableSlot);
        mWaitSlotBg.SetActive(data == null && !buyableSlot);
        BtnBuySlot.SetActive(buyableSlot);
        BtnRoll.SetActive(isNext);
        firstPrice.ShowPlate(buyableSlot && mGrid.IsMyth);
        firstPrice.Text = ArtifactTexts.PriceOf(Constants.ARTIFACT_MYTH_ROLL_COST);
        var artifacts = GameData.getInstance().artifactGroup;
        // Prices are set only for the button in sight; below, data may be used because isNext
        // implies it.
        if (buyableSlot) BtnBuySlot.SetPrice(NumberText.Of(artifacts.GetNewSlotCost(mGrid.IsMyth)), artifacts.CanBuyMoreSlot(mGrid.IsMyth));
        if (isNext) BtnRoll.SetPrice(ArtifactTexts.PriceOf(data!.GetRollCost()), data.CanRoll());
    }
}
