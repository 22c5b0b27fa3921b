/*
 * Shows three gear slots of a hero, a board for the chosen slot and the button that evolves the
 * hero. Build creates these parts once and wires the clicks; ShowData then fills them from mHero
 * and settles which slot is chosen. The choice lives in mSelectedSlot: clicks and SelectItem set
 * it, while a different hero or a disable clears it, so that ShowData picks a new one. The click
 * handlers use mHero without a check, so setData has to come before the first click.
 */
namespace Varrow.Game;

/// <summary>A hero's gear, and the step to the next rarity that a full set of it allows.</summary>
public sealed class TavernHeroItem : DataView
{
    /// <summary>
    /// The index ties three things together: the slot type, its display in mGearSlots and its place
    /// in Build, at x 318, 512 and 706.
    /// </summary>
    private static readonly int[] SLOTS = [IDs.SLOT_WEAPON, IDs.SLOT_ARMOR, IDs.SLOT_ACCESSORY];

    private readonly EquipmentSlotDisplay[] mGearSlots = new EquipmentSlotDisplay[SLOTS.Length];
    private GearInfoBoard mItemInfoBoard = null!;
    private NoteView mTxtRequirement = null!;
    private Label emptyWords = null!, mTxtGain = null!;
    private HeroData? mHero;
    private EquipmentSlotDisplay? mSelectedSlot;

    /// <summary>Asked for the forge of a gear piece.</summary>
    public Action<EquipmentData>? onCraft { get; set; }

    public BuyButtonTMP BtnEvole { get; private set; } = null!;

    protected override bool HasData => mHero != null;

    public void setData(HeroData hero)
    {
        // The displays are reused for each hero, so a kept choice would point at the other hero's
        // gear. A refresh for the same hero keeps it.
        if (hero != mHero) mSelectedSlot = null;
        mHero = hero;
        Refresh();
    }

    public void SelectItem(EquipmentSlotDisplay? slot)
    {
        mSelectedSlot = slot;
        Refresh();
    }

    /// <summary>
    /// Null when no slot shows this gear. It needs the displays from Build, as the array holds
    /// nulls before.
    /// </summary>
    public EquipmentSlotDisplay? GetSlot(EquipmentData gear) => Array.Find(mGearSlots, slot => slot.data == gear);

    protected override void Build()
    {
        for (var i = 0; i < SLOTS.Length; i++)
        {
            var slot = mGearSlots[i] = Kit.Part<EquipmentSlotDisplay>(Object, new Spot(318 + 194 * i, 144, 0, 0));
            slot.BtnSelect.Clicked += () =>
            {
                // One click on an empty slot puts on a piece that is ready; otherwise the click
                // only selects.
                if (slot.IsEmpty && slot.data!.CanUpToNextRarity()) Dress(slot);
                else SelectItem(slot);
            };
            slot.BtnCraft.Clicked += () => onCraft?.Invoke(slot.data!);
            slot.BtnEquipHigher.Clicked += () => Dress(slot);
        }
        var empty = Kit.Area(Object, new Spot(512, -82, 500, 230), "Empty").Object;
        Kit.Watermark(empty, new Spot(0, 0, 230, 230), "icon_sword");
        emptyWords = Kit.Paragraph(empty, Spot.Fill(), "", 30, Align.Center);
        mItemInfoBoard = Kit.Part<GearInfoBoard>(Object, new Spot(512, -76, 0, 0));
        mTxtRequirement = Kit.Note(Object, new Spot(512, -258, 576, 108));
        mTxtGain = Kit.Words(Object, new Spot(512, -290, 576, 40), "", 26, Align.Center);
        BtnEvole = Captions.PriceButton(Object, new Spot(512, -373, 456, 104), Localization.ID.EVOLVE, "iconBigCrystal");
        BtnEvole.Clicked += () => mHero!.Evolve();
    }

    protected override void ShowData()
    {
        var hero = mHero!;
        // Each slot gets false first and the chosen one is set again with true below, so a former
        // choice loses its mark.
        for (var i = 0; i < SLOTS.Length; i++) mGearSlots[i].setData(hero.GetGear(SLOTS[i]), false);
        // A choice that can no longer be displayed is replaced. The waiting rarity counts first
        // and readiness only breaks ties, so (2, false) beats (1, true); on a full tie the
        // leftmost slot wins. With nothing displayable the result is null, which the lines below
        // allow for.
        if (mSelectedSlot?.displayable != true) mSelectedSlot = mGearSlots.Where(slot => slot.displayable).MaxBy(slot => (slot.data!.GetWaitingRarity(), slot.data.CanUpToNextRarity()));
        mSelectedSlot?.setData(mSelectedSlot.data, true);

        var hasGear = mSelectedSlot is { } chosen && (!chosen.IsEmpty || chosen.data!.GetWaitingRarity() != IDs.RARITY_NULL);
        mItemInfoBoard.SetActive(hasGear);
        emptyWords.ShowPlate(!hasGear);
        emptyWords.Text = Localization.Get(mSelectedSlot?.data!.CanUpToNextRarity() == true ? Localization.ID.GEAR_IS_READY : Localization.ID.GEAR_SOURCES);
        // The second argument is how far the slot stands from the middle of the board: -194, 0 or
        // 194 for the three slots.
        if (hasGear) mItemInfoBoard.setData(mSelectedSlot!.data!, mSelectedSlot.Object.Rect!.AnchoredPosition.X - mItemInfoBoard.Object.Rect!.AnchoredPosition.X);

        var canGrow = hero.rarity < IDs.RARITY_LEGENDARY;
        BtnEvole.SetActive(canGrow);
        BtnEvole.SetPrice(NumberText.Of(hero.GetEvoleCost()), hero.CanEvolve());
        // The step is described from the rarity it leads to. At the highest rarity both texts are
        // empty, because WriteGain returns nothing from legendary on and canGrow is false.
        ShowGain(WriteGain(hero.rarity + 1), canGrow && !hero.CanEvolve() ? hero.GetEvoleRequirementMessage() : "");
    }

    /// <summary>The next visit begins with the best piece that waits for the hero, or for the player: it may be a new one.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        mSelectedSlot = null;
    }

    /// <summary>Heroes wear gear up to one rarity above their own. The last step opens none.</summary>
    private static string WriteGain(int rarity) => rarity >= IDs.RARITY_LEGENDARY ? "" :
        Utils.formatString(Localization.Get(Localization.ID.EVOLVE_GIVES), GeneralSetting.instance.GetRarityName(rarity, false), GeneralSetting.instance.GetRarityName(rarity + 1, false));

    /// <summary>What the next rarity gives heads the note of what is missing for it, or stands alone.</summary>
    private void ShowGain(string gain, string missing)
    {
        mTxtRequirement.Text = missing;
        if (gain.Length > 0) mTxtRequirement.Heading.Text = gain;
        mTxtGain.Text = missing.Length > 0 ? "" : gain;
    }

    private void Dress(EquipmentSlotDisplay slot)
    {
        // Chosen before the gear changes: TavernPanel answers onEquipmentChanged with a refresh,
        // which must already find this slot selected.
        mSelectedSlot = slot;
        mHero!.EquipHighestGear(slot.data!);
        KitMotion.Jump(slot.Object);
    }
}
