/*
 * Shows one chest's picture, its stock, its price and the range of rewards it may give, with one
 * button that opens or buys it. Init keeps the chest and calls Refresh; ShowData then fills the
 * views that Build made, and Describe turns the chest's reward rows into the lines of the list.
 * Refresh also runs each second, so stock and price follow changes made elsewhere while the popup
 * is open.
 */
namespace Varrow.Game;

/// <summary>What could be in a chest.</summary>
public sealed class ChestInfoPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<ChestInfoPopup> Template = new("ChestInfoPopup");

    private Rows<ChestRewardLine> mChestRewardLines = null!;
    private ChestData? mData;
    private PictureView picture = null!;
    private ChestAnimationUI mChestAnim = null!;
    private Label mTxtName = null!, mTxtStockNumber = null!, mTxtMissing = null!;
    private BuyButtonTMP mBtnOpen = null!;

    protected override bool HasData => mData != null;

    public void Init(ChestData pChestData)
    {
        mData = pChestData;
        Refresh();
    }

    /// <summary>Draws from the same kind make one line, so do all rows with gear, and all with hero cards.</summary>
    public static List<RewardDescription> Describe(ChestDefinition chest)
    {
        // The chance multiplies both ends of the range, so it works as a number of draws: amounts
        // from 5 to 10 with a chance of 3 give 15 to 30.
        var lines = chest.rewards.ConvertAll(row => new RewardDescription(row.rewardType, row.GetMainRewardId(),
            ChestRewardDefinition.GetLowest(row.amountsMin) * row.chance, ChestRewardDefinition.GetHighest(row.amountsMax) * row.chance));
        // Goes from the end so that RemoveAt shifts no row that is still to be visited. Row 0 has
        // nothing before it to join.
        for (var at = lines.Count - 1; at > 0; at--)
        {
            var line = lines[at];
            if (line.type is not (IDs.REWARD_TYPE_HERO_EQUIPMENT or IDs.REWARD_TYPE_HERO)) continue;
            // Finds the nearest earlier row of the type, which is visited later and folds on in
            // turn. Hero rows of 1-2, 3-4 and 5-6 become 1-2 and 8-10, then 9-12.
            var before = lines.FindLastIndex(at - 1, other => other.type == line.type);
            if (before < 0) continue;
            // A joined line stands for several rewards, so its id becomes -1, which the line takes
            // as one at random. A lone row keeps its own id.
            lines[before] = new RewardDescription(line.type, -1, lines[before].min + line.min, lines[before].max + line.max);
            lines.RemoveAt(at);
        }
        return lines;
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -20, 1120, 640)).Says(Localization.ID.P_TITLE_CHEST_INFO);
        var root = window.Object;
        var sides = new Row(window.Content.Inset(0, 8), 24);
        var left = new Column(sides.Next(410), 14);
        mTxtName = Kit.Words(root, left.Last(48), "", 42, Align.Center);
        var stage = left.Rest;
        picture = Kit.Picture(root, stage, 0);
        mChestAnim = ChestAnimationUI.Create(picture.Object, 0, 70 - stage.Height / 2, 1.7f);
        mTxtStockNumber = Kit.Pill(root, stage.X + stage.Width / 2 - 40, stage.Y - stage.Height / 2 + 10, "", 50);

        var right = new Column(sides.Rest, 6);
        mBtnOpen = Kit.PriceButton(root, right.Last(104) with { Width = 460 }, "", "iconBigGem", "");
        mBtnOpen.Clicked += OnBtnOpen_Pressed;
        mTxtMissing = Kit.Words(root, right.Last(28), "", 24, Align.Center);
        // Rest is read after both Last calls, so the list gets only the space that the button and
        // the missing text leave.
        mChestRewardLines = Kit.Rows(root, right.Rest, ChestRewardLine.Template, 7);
        Watch<CurrencyChangeEvent>();
        Watch<ItemChangedEvent>();
        EverySecond(Refresh);
    }

    protected override void ShowData()
    {
        var chest = mData!;
        var isOpenable = chest.OpenableCount > 0;
        picture.Rarity = ChestAnimationUI.ToneOf(chest.baseData.type);
        mChestAnim.SetType(chest.baseData.type);
        mTxtName.Text = chest.GetName().ToUpperInvariant();
        mTxtStockNumber.Text = "x" + NumberText.Of(chest.OpenableCount);
        mTxtStockNumber.ShowPlate(isOpenable);
        mBtnOpen.SetActive(isOpenable || chest.baseData.canBuy);
        mBtnOpen.ShowPrice(chest, isOpenable ? Localization.ID.OPEN : null, mTxtMissing);
        mChestRewardLines.Show(Describe(chest.baseData), (view, line, i) => view.Init(line.type, line.id, line.min, line.max, i));
    }

    private void OnBtnOpen_Pressed() => MainPanel.instance!.ShopPanel!.OpenChest(mData!);

    /// <summary>So much at least, and at most.</summary>
    public readonly record struct RewardDescription(int type, int id, int min, int max);
}
