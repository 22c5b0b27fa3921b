/*
 * Lays out the smithy and shows its state for the tab that is on. Build makes both tabs once, with
 * the smith, the working slots and the dim shared between them. ShowData sets the title, crystals
 * and number of working slots, then passes the chosen materials, counted by rarity, to ShowCraft
 * or ShowBreak. Changes of crystals, building rank or archived gear start the same path again, and
 * the buttons lead on to the work itself.
 */
namespace Varrow.Game;

// Left what the player has, in the middle what lies at the anvil, right what comes out.
public sealed partial class BlacksmithPanel
{
    private static readonly Spot Left = new(-588, -75, 420, 678), Middle = new(-74, -75, 560, 678), Right = new(514, -16, 568, 560), Button = new(514, -365, 484, 104);

    /// <summary>
    /// Rarities count from 1, so index i stands for rarity i + 1 and the last slot is the legendary
    /// one. The output slots below have the same length but are filled by rank, not by rarity.
    /// </summary>
    private readonly MaterialElementSlot[] mInputElementSlots = new MaterialElementSlot[IDs.RARITY_LEGENDARY];
    private readonly TileView[] mOutputElementSlots = new TileView[IDs.RARITY_LEGENDARY];
    private TabView[] mTabs = null!;
    private CurrencyShow mCurrencyShow = null!;
    private WorkingSlots mWorkingSlots = null!;
    private SmithAtWork mSmith = null!;
    private DimView mForgingDim = null!;
    private MaterialScrollView mLeftScrollView = null!;
    private CraftingBar mCraftingBar = null!;
    private BuyButtonTMP mBtnCraft = null!, mBtnBreak = null!;
    private Label mTxtMessage = null!, mTxtGear = null!;

    protected override void Build()
    {
        window = Kit.Window(Object);
        var root = window.Object;
        mCurrencyShow = CurrencyShow.Create(root, window.Chip());
        Kit.Page(root, window.Page);
        // The tabs are indexed by BlacksmithTab, so these captions must stay in the order of its
        // values.
        mTabs = Captions.Tabs(root, window.Page, ("icon_anvil", Localization.ID.CRAFT), ("icon_cracked_stone", Localization.ID.BREAK));
        // A switch turns one tab off and another on; reacting only to the one turned on clears the
        // anvil once, so that materials of one tab are not carried into the other.
        foreach (var tab in mTabs) tab.Tab.Changed += isOn => { if (isOn && IsRunning) ClearAnvil(); };
        BuildCraft(mTabs[(int)BlacksmithTab.Craft].Contents);
        BuildBreak(mTabs[(int)BlacksmithTab.Break].Contents);

        // While he works only the smith is seen.
        mForgingDim = Kit.Dim(root);
        mForgingDim.HideAtOnce();
        mForgingDim.Button.Clicked += Back;
        mSmith = Kit.Part<SmithAtWork>(root, Middle);
        mWorkingSlots = Kit.Part<WorkingSlots>(root, new Spot(-74, 65, 346, 392));
        mWorkingSlots.onReturned = ReturnMaterial;

        // Both prices are paid in crystals, so changes of other currencies need no refresh.
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == IDs.CURRENCY_CRYSTAL) Refresh(); });
        Watch<BuildingRankUpEvent>();
        Watch<EquipmentArchivedEvent>();
    }

    protected override void ShowData()
    {
        window!.Says(Localization.ID.P_TITLE_BLACKSMITH, BlacksmithData);
        mCurrencyShow.Init(IDs.CURRENCY_CRYSTAL);
        // Crafting and breaking have separate slot counts, so the capacity must be set again
        // whenever the tab changes.
        mWorkingSlots.SetCapacity(InTabCraft ? BlacksmithData.GetCraftSlot() : BlacksmithData.GetBreakSlot());
        var chosen = GetInputRarityDictionary();
        if (InTabCraft) ShowCraft(chosen);
        else ShowBreak(chosen);
    }

    private void ShowCraft(Dictionary<int, int> chosen)
    {
        for (var i = 0; i < mInputElementSlots.Length; i++)
            mInputElementSlots[i].Init(i + 1, BlacksmithData.GetElementQuantity(i + 1), chosen.GetValueOrDefault(i + 1));
        mCraftingBar.SetChances(BlacksmithData.GetCraftChances(chosen));
        var canCraft = BlacksmithData.CanCraft(chosen);
        // The label sits on a plate, and switching its parent hides both. The message appears only
        // when something was chosen but does not suffice, not on an empty anvil.
        mTxtMessage.Object.Parent!.SetActive(chosen.Count > 0 && !canCraft);
        // Until the choice can be crafted the price reads 0 and the button gets false; after that
        // the crystals decide.
        mBtnCraft.SetPrice(NumberText.Of(canCraft ? CraftCost : 0), canCraft && GameData.getInstance().currencyGroup.canPayCrystal(CraftCost));
    }

    private void ShowBreak(Dictionary<int, int> chosen)
    {
        // Fetched anew at each refresh, because breaking gear changes the copies, and before
        // Renew, which needs their number.
        mEquipmentCopies = GameData.getInstance().equipmentGroup.GetAllEquipmentsCopies();
        mLeftScrollView.Renew(mEquipmentCopies.Count);
        // The rarest comes first. With 4 of rarity 1 and 2 of rarity 3, the first slot shows
        // rarity 3 with 2, the second rarity 1 with 4, and the others are emptied.
        var gains = chosen.OrderByDescending(gain => gain.Key).ToList();
        for (var i = 0; i < mOutputElementSlots.Length; i++)
        {
            var slot = mOutputElementSlots[i];
            if (i < gains.Count) slot.Show(GeneralSetting.instance.GetElementIcon(gains[i].Key), gains[i].Key, "x" + NumberText.Of(gains[i].Value));
            else slot.Show(null, IDs.RARITY_MYTHICAL + 1);
        }
        // An empty anvil gives no gains, so the button gets false even when the crystals would
        // suffice.
        mBtnBreak.SetPrice(NumberText.Of(BreakCost), gains.Count > 0 && GameData.getInstance().currencyGroup.canPayCrystal(BreakCost));
    }

    private void BuildCraft(SceneObject root)
    {
        Field(root, Left, Localization.ID.ELEMENTS);
        for (var i = 0; i < mInputElementSlots.Length; i++)
        {
            // The slots run downwards in steps of 153, at 137, -16 and so on; at a height of 134
            // this leaves a gap of 19.
            var slot = mInputElementSlots[i] = Kit.Part<MaterialElementSlot>(root, new Spot(-705, 137 - 153 * i, 134, 134));
            // The variable belongs to one turn of the loop, so each handler keeps its own slot;
            // the shared counter i would have moved on by the time of a click.
            slot.BtnSelect.Clicked += () => SelectElementToCraft(slot);
        }
        Field(root, Right, Localization.ID.NEW_EQUIPMENTS);
        mCraftingBar = Kit.Part<CraftingBar>(root, Right);
        var plate = Kit.PlumPlate(root, new Spot(514, -170, 520, 62)).Object;
        mTxtMessage = Kit.Text(plate, Spot.Fill(12), "", 26).Says(Localization.ID.NOT_ENOUGH_MATERIAL);
        mBtnCraft = Captions.PriceButton(root, Button, Localization.ID.CRAFT, "iconBigCrystal");
        mBtnCraft.Clicked += OnBtnCraft_Pressed;
    }

    private void BuildBreak(SceneObject root)
    {
        mTxtGear = Field(root, Left, Localization.ID.ITEMS);
        mLeftScrollView = Kit.LongList<MaterialScrollView>(root, Left.Inset(new Margins(14, 54, 26, 12)), MaterialGearSlot.Template, 16, 2);
        Field(root, Right, Localization.ID.ELEMENTS);
        for (var i = 0; i < mOutputElementSlots.Length; i++)
        {
            var slot = mOutputElementSlots[i] = Kit.Tile(root, new Spot(403, 89, 200, 200).Cell(i, 2, 222, 222), 0, "");
            slot.Button.Interactable = false;
            slot.Frame.Tint = slot.Icon.Tint = Color.White.WithAlpha(0.5f);
        }
        mBtnBreak = Captions.PriceButton(root, Button, Localization.ID.BREAK, "iconBigCrystal");
        mBtnBreak.Clicked += OnBtnBreack_Pressed;
    }

    private static Label Field(SceneObject root, Spot place, Localization.ID heading)
    {
        var field = Kit.Field(root, place).Object;
        // Places are measured from the centre of the field: at a height of 678 the heading lies
        // 307 above it. The label is returned so that a caller can change its text later.
        var label = Kit.Words(field, new Spot(0, place.Height / 2 - 32, place.Width - 48, 34), "", 26).Says(heading);
        label.Tint = KitColors.Secondary;
        return label;
    }
}
