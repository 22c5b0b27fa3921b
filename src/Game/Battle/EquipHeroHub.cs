namespace Varrow.Game;

/// <summary>The row of heroes in battle, and one place more while somebody is free to fill it.</summary>
public sealed class EquipHeroHub : Component
{
    private readonly List<HeroEquipSlot> mSlots = [];

    /// <summary>Below it stand the places.</summary>
    public SceneObject Row { get; set; } = null!;

    private static GameModeData Mode => GameData.getInstance().CurrentGameMode();

    public void Init()
    {
        TGame.addListener<HeroEquipChangeEvent>(onHeroEquipChange);
        TGame.addListener<CharacterUnlockedEvent>(onHeroUnlocked);
    }

    public void updateSlotsQuantity() => updateSlotsQuantity(Mode.getTotalHeroCanEquip());

    public void updateSlotsQuantity(int pQuantity)
    {
        var shown = 0;
        if (GameManager.instance?.getAlliesEquipManager() is { } places)
        {
            // The first place is the king's. Empty ones between the heroes are passed over.
            for (var i = 1; i < places.getMaxAlliesType(); i++)
                if (places.getSlotByIndex(i) is { } place && place.getData() != null) Slot(shown++).setData(place);
        }
        for (var i = shown; i < Math.Max(pQuantity, mSlots.Count); i++) Slot(i).setData(null);
        updateSlotsVisiblity(pQuantity);

        HeroEquipSlot Slot(int index)
        {
            while (mSlots.Count <= index) mSlots.Add(HeroEquipSlot.Template.Create(Row));
            return mSlots[index];
        }
    }

    /// <summary>The first place to be seen that is empty.</summary>
    public HeroEquipSlot? GetFreeSlot() => mSlots.Find(static slot => slot.Object.IsActive && !slot.isEquipped());

    private void updateSlotsVisiblity(int places)
    {
        var hasFreeHero = Mode.hasFreeHero();
        for (var i = 0; i < mSlots.Count; i++)
            mSlots[i].SetActive(mSlots[i].isEquipped() || hasFreeHero && i < places && (i == 0 || mSlots[i - 1].isEquipped()));
    }

    private void onHeroEquipChange(HeroEquipChangeEvent pEvent) => updateSlotsQuantity();

    private void onHeroUnlocked(CharacterUnlockedEvent pEvent)
    {
        updateSlotsQuantity();
        TGame.raiseEvent(new TriggerTutorialEvent(TutFlowsGroup.TUT_14_EQUIP_HERO));
    }
}
