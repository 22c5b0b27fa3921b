namespace Varrow.Game;

/// <summary>The smithy: gear breaks up into elements, and the fire turns elements into gear.</summary>
public sealed partial class BlacksmithPanel : HostPanel
{
    public enum BlacksmithTab { Craft = 0, Break = 1 }

    public static readonly PanelTemplate<BlacksmithPanel> Template = new("BlacksmithPanel");

    private List<EquipmentRarityCopy> mEquipmentCopies = [];

    public BlacksmithTab CurrentTab => TabBreak.IsOn ? BlacksmithTab.Break : BlacksmithTab.Craft;
    public bool InTabCraft => CurrentTab == BlacksmithTab.Craft;
    public BuildingBlacksmithData BlacksmithData => GameData.getInstance().buildingGroup.blacksmithData;

    public Tab TabCraft => mTabs[(int)BlacksmithTab.Craft].Tab;
    public Tab TabBreak => mTabs[(int)BlacksmithTab.Break].Tab;
    public BuyButtonTMP BtnCraft => mBtnCraft;
    public BuyButtonTMP BtnBreak => mBtnBreak;

    /// <summary>Crystals, for what lies at the anvil.</summary>
    public int CraftCost => BlacksmithData.GetCraftCost(GetInputRarityDictionary());
    public int BreakCost => BlacksmithData.GetBreakCost([.. Chosen.Select(slot => slot.rarity)], [.. Chosen.Select(slot => slot.quantity)]);

    public bool HasFreeCraftSlot => GetTotalUsage() < BlacksmithData.GetCraftSlot();
    public bool HasFreeBreakSlot => GetTotalUsage() < BlacksmithData.GetBreakSlot();
    public IReadOnlyList<MaterialElementSlot> GetMaterialElementSlots => mInputElementSlots;

    private IEnumerable<CraftBreakSlot> Chosen => mWorkingSlots.Filled;

    public void SwitchTab(BlacksmithTab tab) => mTabs[(int)tab].Tab.IsOn = true;

    public int GetTotalUsage() => mWorkingSlots.GetTotalUsage();
    public int GetUsageOfGear(int gearId, int rarity) => mWorkingSlots.GetUsage(gearId, rarity);

    /// <summary>Elements that go in, or that come out: as many of each rarity as there are pieces.</summary>
    public Dictionary<int, int> GetInputRarityDictionary() => mWorkingSlots.GetRarities();

    /// <summary>Null outside the list.</summary>
    public EquipmentRarityCopy? GetEquipmenCopytData(int index) => mEquipmentCopies.ElementAtOrDefault(index);

    /// <summary>Brings a gear piece into view; -1 when the player has no copy of it.</summary>
    public int FocusToMaterialGearSlot(int gearId, int rarity)
    {
        var index = mEquipmentCopies.FindIndex(copy => copy.gearId == gearId && copy.rarity == rarity);
        if (index >= 0) mLeftScrollView.MoveToTargetIndex(index, false);
        return index;
    }

    /// <summary>Null while it is out of view.</summary>
    public MaterialGearSlot? GetMaterialGearSlot(int index) =>
        mLeftScrollView.GetListItem().Find(item => item.Object.IsActive && item.GetIndex() == index) as MaterialGearSlot;

    /// <summary>The heading of the gear says whose the piece under the mouse is.</summary>
    public void ShowWhoseGear()
    {
        var hovered = mLeftScrollView.GetListItem().Cast<MaterialGearSlot>().FirstOrDefault(static slot => slot.BtnSelect.IsHovered);
        mTxtGear.Text = GameData.getInstance().equipmentGroup.GetEquipment(hovered?.GearId ?? -1) is { } gear ? GearTexts.NameWithOwner(gear) : Localization.Get(Localization.ID.ITEMS);
    }

    public void SelectElementToCraft(MaterialElementSlot element)
    {
        if (InTabCraft) Place(element.Object, slot => slot.AddMaterialForCrafting(element.rarity), -1, element.rarity);
    }

    public void SelectMaterialToBreak(MaterialGearSlot gear)
    {
        if (!InTabCraft) Place(gear.Object, slot => slot.AddMaterialForBreaking(gear.GearId, gear.Rarity), gear.GearId, gear.Rarity);
    }

    public void ReturnMaterial(CraftBreakSlot slot)
    {
        if (slot.rarity < 0) return;
        ThrownPiece.Throw(window!.Object, slot.Icon, slot.Object, FindSource(slot) ?? mLeftScrollView.Object, static () => { });
        slot.ReturnMaterial();
        Refresh();
    }

    /// <summary>The first step back ends the waiting for a piece that is being made.</summary>
    public override void Back()
    {
        if (mForged != null) ShowResult();
        else base.Back();
    }

    protected override void OnEnable()
    {
        ClearAnvil();
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        mForged = null;
        mForgingDim.HideAtOnce();
        if (!TutorialsManager.IsShowing) MainPanel.instance?.HideHint();
    }

    private void ClearAnvil()
    {
        mWorkingSlots.Clear();
        Refresh();
    }

    private void Place(SceneObject from, Action<CraftBreakSlot> add, int gearId, int rarity)
    {
        if (mWorkingSlots.FindFor(gearId, rarity) is not { } slot)
        {
            KitMotion.Shake(mWorkingSlots.Object.Rect!);
            // The figures on the places promise room, but only for what lies there.
            if (mWorkingSlots.GetFreeCapacity() > 0) MainPanel.instance!.ShowHint(Localization.Get(Localization.ID.ONLY_EQUAL_PIECES), mWorkingSlots.Object.Rect, Alignment.Bot, false);
            return;
        }
        add(slot);
        slot.CatchFrom(from, window!.Object);
        mSmith.Feed();
        Refresh();
    }

    /// <summary>Where a piece came from; null while that is out of view.</summary>
    private SceneObject? FindSource(CraftBreakSlot slot) =>
        InTabCraft ? Array.Find(mInputElementSlots, element => element.rarity == slot.rarity)?.Object :
        GetMaterialGearSlot(mEquipmentCopies.FindIndex(copy => copy.gearId == slot.gearId && copy.rarity == slot.rarity))?.Object;
}
