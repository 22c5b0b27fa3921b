/*
 * Asks whether the player wants to watch a show for a gift, and passes the yes or no to a
 * callback. Init stores the reward and the callback, locks the popup and refreshes it; Build lays
 * out the window and ShowData fills it from the reward. Both buttons and AfterHiding end in
 * Answer, which empties the callback before it calls it, so one Init gets at most one answer.
 * Giving the gift is left to whoever called Init.
 */
namespace Varrow.Game;

/// <summary>Offers a gift for a short show, and takes the answer. It shows nothing itself.</summary>
public sealed class WatchAdPopup : MyVarrowBasePanel
{
    private const float TileSide = 200, PieceSide = 132, GiftSide = 124, GiftX = 262;

    /// <summary>A heap, from the back to the front.</summary>
    private static readonly (float X, float Y)[] Heap = [(0, 100), (-56, 28), (56, 28), (-112, -44), (112, -44), (0, -44)];

    public static readonly PanelTemplate<WatchAdPopup> Template = new("WatchAdPopup");

    /// <summary>
    /// Made for one tile size and shared by all popups of this class.
    /// </summary>
    private static readonly Template<RewardDisplay> TileTemplate = RewardDisplay.Template(TileSide);

    private RewardDisplay tile = null!;
    private readonly Image[] heap = new Image[Heap.Length];
    private Image mImgSmallIcon = null!;
    private Label mTxtSpecialAmount = null!;
    private RewardInfo? mReward;

    /// <summary>Null once it has been told.</summary>
    private Action<bool>? mOnYes;

    public ExtButton mBtnYes { get; private set; } = null!;
    public ExtButton mbtnNo { get; private set; } = null!;

    /// <summary>
    /// ShowData reads mReward without a check, so it must not run while this is false.
    /// </summary>
    protected override bool HasData => mReward != null;

    /// <summary>Gold without an amount of its own counts in waves, and is worth the present one.</summary>
    public void Init(RewardInfo pRewardInfo, Action<bool> pOnYes)
    {
        // The amount is written into the caller's own object. With 500 gold for the present wave
        // and a baseAmount of 3 it becomes 1500, and as bigAmount is then set, a second Init with
        // the same object keeps that sum. Without a running battle the reward stays as it came.
        if (pRewardInfo is { type: IDs.REWARD_TYPE_CURRENCY, id: IDs.CURRENCY_GOLD, bigAmount: null } && GameManager.instance is { } battle)
            pRewardInfo.bigAmount = battle.calcCurrentWaveGold() * pRewardInfo.baseAmount;
        (mReward, mOnYes) = (pRewardInfo, pOnYes);
        Lock(true);
        Refresh();
    }

    protected override void Build()
    {
        onlyButtonsClose = comesUnasked = true;
        window = Kit.Popup(Object, new Spot(0, -16, 820, 720), hasClose: false).Says(Localization.ID.P_TITLE_AD_COURIER);
        var root = window.Object;
        var places = new Column(window.Content.Inset(8, 6), 14);
        // Last takes its space from the bottom upwards: first the buttons, then the question above
        // them, and the picture gets what is left. Another order of these calls changes the
        // layout.
        var buttons = new Row(places.Last(118), 32).Share(2);
        Kit.Words(root, places.Last(44), "", 32, Align.Center).Says(Localization.ID.SHOW_QUESTION);
        var picture = places.Rest.Inset(new Margins(0, 0, 0, 40));
        var rays = Kit.Picture(root, picture, IDs.RARITY_LEGENDARY).Object;
        foreach (var x in (float[])[-GiftX, GiftX]) Kit.Icon(rays, new Spot(x, -52, GiftSide, GiftSide), "icon_gift").Object.Add<Hop>();
        // Later pieces are laid over earlier ones, which is why Heap is listed from back to front.
        for (var i = 0; i < Heap.Length; i++) heap[i] = Kit.Icon(rays, new Spot(Heap[i].X, Heap[i].Y, PieceSide, PieceSide), "");
        tile = TileTemplate.Create(rays);
        var plate = Kit.PlumPlate(root, picture with { Y = picture.Y - picture.Height / 2 + 2, Width = 340, Height = 84 }).Object;
        mTxtSpecialAmount = Kit.Text(plate, Spot.Fill(8), "", 54);
        mTxtSpecialAmount.Tint = KitColors.Ring;

        mBtnYes = Kit.BareButton<ExtButton>(root, buttons[0], ButtonColor.Green, out var face);
        Kit.Icon(face, new Spot(-118, 0, 68, 68), "video");
        LocalizedLabel.Put(Kit.Text(face, new Spot(0, 0, 150, 80), "", 54), Localization.ID.YES);
        mImgSmallIcon = Kit.Icon(face, new Spot(118, 0, 66, 66), "");
        mBtnYes.Clicked += OnBtnYes_Pressed;
        mbtnNo = Kit.Button(root, buttons[1], color: ButtonColor.Red).Says(Localization.ID.NO);
        mbtnNo.Clicked += OnBtnNo_Pressed;
        answers = [mBtnYes, mbtnNo];
    }

    protected override void ShowData()
    {
        // A reward with an icon of its own for the show is drawn as a heap of it with the amount
        // on a plate; one without is drawn as a single tile, and the plate is hidden.
        var special = mReward!.iconForAd;
        tile.SetActive(special == null);
        tile.Init(mReward);
        foreach (var piece in heap) piece.SetIcon(special);
        mTxtSpecialAmount.ShowPlate(special != null);
        // The big amount goes first, in its short form; the plain amount counts only where there
        // is none.
        mTxtSpecialAmount.Text = "x" + (mReward.bigAmount is { } big ? big.GetKKKString() : NumberText.Of(mReward.amount));
        mImgSmallIcon.SetIcon(mReward.icon);
    }

    /// <summary>Whoever closes it in another way wants nothing.</summary>
    protected override void AfterHiding()
    {
        base.AfterHiding();
        Answer(false);
    }

    private void OnBtnYes_Pressed() => CloseWith(true);
    private void OnBtnNo_Pressed() => CloseWith(false);

    private void CloseWith(bool answer)
    {
        // Takes back the lock that Init has set, before the popup is told to close.
        Lock(false);
        Close();
        Answer(answer);
    }

    private void Answer(bool answer)
    {
        // Emptied before the call, so that a callback which calls Init again does not lose its new
        // callback here.
        var waiting = mOnYes;
        mOnYes = null;
        waiting?.Invoke(answer);
    }
}
