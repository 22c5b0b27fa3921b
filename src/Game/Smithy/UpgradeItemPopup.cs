/*
 * Lets the player merge pieces of one gear into a piece of the next rarity. setData must come
 * first: it stores the gear and picks a target rarity, from which ShowData derives the pieces,
 * stock, comparison and price. The hammer buttons move the target one rarity down, and the craft
 * button asks the gear to do the merge, then throws the pieces and redraws. Changes of the crystal
 * purse redraw it as well.
 */
namespace Varrow.Game;

/// <summary>Three copies of a gear piece become one of the next rarity. Where copies are missing, it may lead down to the rarity that makes them.</summary>
public sealed class UpgradeItemPopup : MyVarrowBasePanel
{
    private const int Materials = EquipmentData.PiecesForOne;
    private const float ThrowSeconds = 0.3f;

    public static readonly PanelTemplate<UpgradeItemPopup> Template = new("UpgradeItemPopup");

    private readonly TileView[] mMaterials = new TileView[Materials];
    private readonly Label[] mTxtMaterialsAmount = new Label[Materials];
    private readonly ExtButton[] mBtnCraftables = new ExtButton[Materials];
    private Label mImgItemName = null!, mTxtFinalItemStock = null!, comparison = null!, pieceBadge = null!, craftBadge = null!;
    private TileView mFinalItem = null!;
    private BuyButtonTMP mButtonCraft = null!;
    private EquipmentData? mEquipment;
    /// <summary>
    /// The rarity to be made. The pieces for it are one rarity below.
    /// </summary>
    private int mCraftableRarity;

    public BuyButtonTMP ButtonCraft => mButtonCraft;

    /// <summary>
    /// ShowData and GetCost use the gear unchecked, so nothing may be drawn before setData.
    /// </summary>
    protected override bool HasData => mEquipment != null;

    public int GetCost() => mEquipment!.GetCraftFromPiecesCost(mCraftableRarity);

    public void setData(EquipmentData gear)
    {
        mEquipment = gear;
        Refresh(IDs.RARITY_COMMON);
    }

    /// <param name="pCraftableRarity">What is to be made; common for the highest that the hero may wear.</param>
    public void Refresh(int pCraftableRarity)
    {
        // Common cannot be a target, as no rarity lies below it to make it from; that frees the
        // value to ask for the automatic choice.
        mCraftableRarity = pCraftableRarity > IDs.RARITY_COMMON ? pCraftableRarity : mEquipment!.GetHighestRarityCanCraft(true);
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -16, 1040, 740)).Says(Localization.ID.P_TITLE_CRAFT_ITEM);
        var root = window.Object;
        mImgItemName = Kit.Words(root, new Spot(0, 271, 520, 48), "", 40, Align.Center);
        Kit.Field(root, new Spot(0, 24, 948, 428));
        for (var i = 0; i < Materials; i++)
        {
            var x = -386 + 166 * i;
            mMaterials[i] = Kit.Tile(root, x, 111, 134, 0, "");
            mMaterials[i].Button.Interactable = false;
            mTxtMaterialsAmount[i] = Kit.Pill(root, x, 44, "");
            mBtnCraftables[i] = Kit.SquareButton(root, new Spot(x, -29, 84, 62), "icon_hammer");
            // The target is read at the click, not when the button is built, so repeated clicks
            // lead down step by step.
            mBtnCraftables[i].Clicked += () => Refresh(mCraftableRarity - 1);
        }
        // It hangs on the last hammer and so is seen only while that button is.
        pieceBadge = Kit.Badge(mBtnCraftables[^1].Object, 38, 26);
        Kit.Icon(root, new Spot(92, 81, 112, 104), "arrow_gain");
        Kit.Icon(root, new Spot(316, 73, 296, 296), "smithy_rays");
        mFinalItem = Kit.Tile(root, 316, 79, 220, 0, "");
        mFinalItem.Button.Interactable = false;
        mTxtFinalItemStock = Kit.Pill(root, 316, -31, "", 50);
        comparison = Kit.Words(root, new Spot(0, -136, 900, 84), "", 30, Align.Center);
        mButtonCraft = Captions.PriceButton(root, new Spot(0, -257, 460, 104), Localization.ID.CRAFT, "iconBigCrystal");
        craftBadge = Kit.Badge(mButtonCraft.Object, 222, 44);
        mButtonCraft.Clicked += OnBtnCraft_Pressed;
        // The price is in crystals, so other currencies need no redraw.
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == IDs.CURRENCY_CRYSTAL) Refresh(); });
        Watch<EquipmentArchivedEvent>();
    }

    protected override void ShowData()
    {
        var (gear, lower) = (mEquipment!, mCraftableRarity - 1);
        var stock = gear.GetStockNumber(lower);
        var canCraft = gear.CanCraftFromPiecesDirectly(mCraftableRarity);
        var isWanted = gear.IsWanted(mCraftableRarity);
        mImgItemName.Text = gear.GetName();
        for (var i = 0; i < Materials; i++)
        {
            mMaterials[i].Show(gear.GetIcon(lower), lower);
            // Each place stands for one piece, but shows the whole stock. With 2 in stock the
            // places read 2/1, 2/1 and 0/1, and the third is greyed.
            mMaterials[i].IsUsedUp = stock <= i;
            mTxtMaterialsAmount[i].Text = NumberText.Of(stock > i ? stock : 0) + "/1";
            // A hammer appears only if the missing pieces can themselves be made from lower ones.
            mBtnCraftables[i].SetActive(gear.CanCraftFromPieces(lower));
        }
        mFinalItem.Show(gear.GetIcon(mCraftableRarity), mCraftableRarity);
        mTxtFinalItemStock.Text = "x" + NumberText.Of(gear.GetStockNumber(mCraftableRarity));
        comparison.Text = GearTexts.Compare(gear, mCraftableRarity);
        mButtonCraft.SetPrice(NumberText.Of(GetCost()), canCraft);
        // For a wanted rarity exactly one badge is lit: on the craft button if it can be made at
        // once, else on the hammer that leads to its pieces.
        pieceBadge.ShowPlate(isWanted && !canCraft);
        craftBadge.ShowPlate(isWanted && canCraft);
    }

    private void OnBtnCraft_Pressed()
    {
        // A refusal by the gear leaves the popup as it is, without any flight.
        if (!mEquipment!.CraftFromPieces(mCraftableRarity)) return;
        var icon = mEquipment.GetIcon(mCraftableRarity - 1);
        // All pieces take equally long and land together, so only the first one brings the sound
        // and the stars.
        for (var i = 0; i < Materials; i++) ThrownPiece.Throw(window!.Object, icon, mMaterials[i].Object, mFinalItem.Object, i == 0 ? Celebrate : static () => { }, ThrowSeconds);
        // Passing the rarity keeps the target, where common would pick a new one. The new stock is
        // shown while the pieces still fly.
        Refresh(mCraftableRarity);
    }

    private void Celebrate()
    {
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_ANVIL, false);
        KitMotion.Jump(mFinalItem.Object);
        UIFXManager.instance?.PlayStarFX(mFinalItem.Object);
    }
}
