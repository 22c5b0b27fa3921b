namespace Varrow.Game;

/// <summary>A hero's gear, and the step to the next rarity that a full set of it allows.</summary>
public sealed class TavernHeroItem : DataView
{
    private static readonly int[] SLOTS = [IDs.SLOT_WEAPON, IDs.SLOT_ARMOR, IDs.SLOT_ACCESSORY];

    private readonly EquipmentSlotDisplay[] mGearSlots = new EquipmentSlotDisplay[SLOTS.Length];
    private GearInfoBoard mItemInfoBoard = null!;
    private SceneObject emptySign = null!;
    private NoteView mTxtRequirement = null!;
    private HeroData? mHero;
    private EquipmentSlotDisplay? mSelectedSlot;

    /// <summary>Asked for the forge of a gear piece.</summary>
    public Action<EquipmentData>? onCraft { get; set; }

    public BuyButtonTMP BtnEvole { get; private set; } = null!;

    protected override bool HasData => mHero != null;

    public void setData(HeroData hero)
    {
        if (hero != mHero) mSelectedSlot = null;
        mHero = hero;
        Refresh();
    }

    public void SelectItem(EquipmentSlotDisplay? slot)
    {
        mSelectedSlot = slot;
        Refresh();
    }

    public EquipmentSlotDisplay? GetSlot(EquipmentData gear) => Array.Find(mGearSlots, slot => slot.data == gear);

    protected override void Build()
    {
        for (var i = 0; i < SLOTS.Length; i++)
        {
            var slot = mGearSlots[i] = Kit.Part<EquipmentSlotDisplay>(Object, new Spot(318 + 194 * i, 132, 0, 0));
            slot.BtnSelect.Clicked += () =>
            {
                if (slot.IsEmpty && slot.data!.CanUpToNextRarity()) Dress(slot);
                else SelectItem(slot);
            };
            slot.BtnCraft.Clicked += () => onCraft?.Invoke(slot.data!);
            slot.BtnEquipHigher.Clicked += () => Dress(slot);
        }
        emptySign = Kit.Watermark(Object, new Spot(512, -82, 230, 230), "icon_sword");
        mItemInfoBoard = Kit.Part<GearInfoBoard>(Object, new Spot(512, -104, 576, 164));
        mTxtRequirement = Kit.Note(Object, new Spot(512, -254, 576, 108));
        BtnEvole = Captions.PriceButton(Object, new Spot(512, -373, 456, 104), Localization.ID.EVOLVE, "iconBigCrystal");
        BtnEvole.Clicked += () => mHero!.Evolve();
    }

    protected override void ShowData()
    {
        var hero = mHero!;
        for (var i = 0; i < SLOTS.Length; i++) mGearSlots[i].setData(hero.GetGear(SLOTS[i]), false);
        if (mSelectedSlot?.displayable != true) mSelectedSlot = Array.Find(mGearSlots, slot => slot.displayable);
        mSelectedSlot?.setData(mSelectedSlot.data, true);

        var hasBonuses = mSelectedSlot?.data!.GetCurrentRarity() > IDs.RARITY_COMMON;
        mItemInfoBoard.SetActive(hasBonuses);
        emptySign.SetActive(!hasBonuses);
        if (hasBonuses) mItemInfoBoard.setData(mSelectedSlot!.data!, mSelectedSlot.Object.Rect!.AnchoredPosition.X - mItemInfoBoard.Object.Rect!.AnchoredPosition.X);

        var canGrow = hero.rarity < IDs.RARITY_LEGENDARY;
        BtnEvole.SetActive(canGrow);
        BtnEvole.SetPrice(NumberText.Of(hero.GetEvoleCost()), hero.CanEvolve());
        mTxtRequirement.Text = canGrow && !hero.CanEvolve() ? hero.GetEvoleRequirementMessage() : "";
    }

    private void Dress(EquipmentSlotDisplay slot)
    {
        mSelectedSlot = slot;
        mHero!.EquipHighestGear(slot.data!);
        KitMotion.Jump(slot.Object);
    }
}
