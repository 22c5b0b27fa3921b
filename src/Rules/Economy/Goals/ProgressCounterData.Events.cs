/*
 * Connects a counter to the game event that can move it. ActiveCounter picks one event and handler
 * by count type and adds or removes that listener. Handlers work in two ways: some add what the
 * event brought to the stored count, others call ManualCheck, which reads the player's present
 * state again and stores it if it differs. Enemy kills also depend on the target, which SetTarget
 * supplies.
 */
namespace Varrow.Rules;

// What each type listens to.
public sealed partial class ProgressCounterData
{
    /// <summary>
    /// The same switch serves on and off, so the handler removed is the one that was added. A new
    /// count type needs a case here, and one in readState too if it reads state; without a case
    /// here it hears nothing. Switching does not refresh the count, so QuestData calls SetTarget
    /// right after.
    /// </summary>
    public void ActiveCounter(bool pValue)
    {
        switch (countType)
        {
            case IDs.COUNT_QUEST_COMPLETED: listen<QuestCompletedEvent>(OnQuestCompleted); break;
            case IDs.COUNT_STAGE_PASSED: listen<StageChangeEvent>(OnStageChanged); break;
            case IDs.COUNT_PRESTIGE: listen<AfterGoHomeEvent>(OnWentHome); break;
            case IDs.COUNT_CHICKEN_CATCHED: listen<CourierCatchedEvent>(OnCourierCatched); break;
            case IDs.COUNT_ENEMY_KILLED: listen<EnemyKilledEvent>(OnEnemyKilled); break;
            case IDs.COUNT_ITEM_BROKEN: listen<EquipmentBrokenEvent>(OnEquipmentBroken); break;
            case IDs.COUNT_ITEM_CRAFTED: listen<EquipmentCraftedEvent>(OnEquipmentCrafted); break;
            case IDs.COUNT_HERO_ULTIMATE: listen<CharacterUseSkillEvent>(OnCharacterUseSkill); break;
            case IDs.COUNT_KING_ULTIMATE: listen<UseSpecialAttackEvent>(OnUseSpecialAttack); break;
            case IDs.COUNT_HERO_HEALING: listen<CharacterHealEvent>(OnCharacterHeal); break;
            case IDs.COUNT_GIFT_RECEIVED: listen<ReceivedGiftEvent>(OnReceviedGift); break;
            case IDs.COUNT_HERO_SPECIAL_SKIN: listen<UnlockSkinEvent>(OnUnlockSkin); break;
            case IDs.COUNT_CHEST_OPEN: listen<OpenChestEvent>(OnOpenChest); break;
            case IDs.COUNT_HIDDEN_OBJECT: listen<OpenHiddenObject>(OnOpenHiddenObject); break;
            case IDs.COUNT_CRITICAL_HIT: listen<DoCritHitEvent>(OnDoCritHit); break;
            case IDs.COUNT_ITEM_COLLECTED: listen<EquipmentArchivedEvent>(OnEquipmentAchived); break;
            case IDs.COUNT_GOLD_COLLECTED: listen<CurrencyChangeEvent>(OnGoldChanged); break;
            case IDs.COUNT_HERO_UNLOCKED: listen<CharacterUnlockedEvent>(OnCharacterUnlocked); break;
            // Types that share an event share its handler; readState tells them apart by
            // countType.
            case IDs.COUNT_BUILDING_AT_LEVEL or IDs.REACH_BUILDING_LEVEL: listen<BuildingRankUpEvent>(OnBuildingRanklUp); break;
            case IDs.COUNT_HERO_AT_RARITY or IDs.REACH_HERO_RARITY: listen<CharacterRarirtyChangedEvent>(OnHeroRarityUp); break;
            case IDs.COUNT_HERO_AT_RANK or IDs.REACH_HERO_RANK: listen<CharacterRankUpEvent>(OnHeroRankUp); break;
            case IDs.COUNT_PET_UNLOCKED or IDs.REACH_PET_RANK: listen<PetRankUpEvent>(OnPetRankUp); break;
            case IDs.COUNT_NORMAL_ARTIFACT or IDs.COUNT_ARTIFACT_REROLL or IDs.COUNT_MYTHICAL_ARTIFACT: listen<RollArtifactEvent>(OnRollArtifact); break;
        }

        void listen<T>(EventDispatcher.EventDelegate<T> pHandler) where T : GameEvent
        {
            if (pValue) TGame.addListener(pHandler);
            else TGame.removeListener(pHandler);
        }
    }

    private void OnWentHome(AfterGoHomeEvent e) => AddCount(1);
    private void OnCourierCatched(CourierCatchedEvent e) => AddCount(1);
    private void OnEquipmentCrafted(EquipmentCraftedEvent e) => AddCount(1);
    private void OnCharacterUseSkill(CharacterUseSkillEvent e) => AddCount(1);
    private void OnUseSpecialAttack(UseSpecialAttackEvent e) => AddCount(1);
    private void OnCharacterHeal(CharacterHealEvent e) => AddCount(1);
    private void OnReceviedGift(ReceivedGiftEvent e) => AddCount(1);
    private void OnOpenChest(OpenChestEvent e) => AddCount(1);
    private void OnOpenHiddenObject(OpenHiddenObject e) => AddCount(1);
    private void OnDoCritHit(DoCritHitEvent e) => AddCount(1);
    /// <summary>
    /// One event may stand for several items, so its number is added instead of 1.
    /// </summary>
    private void OnEquipmentAchived(EquipmentArchivedEvent e) => AddCount(e.number);
    /// <summary>
    /// The parts are summed, so 2, 0 and 3 add 5. A sum of 0 leaves the count alone but still tells
    /// the listeners.
    /// </summary>
    private void OnEquipmentBroken(EquipmentBrokenEvent e) => AddCount(e.breakNumbers.Sum());

    /// <summary>
    /// The event is only a signal to read again, and its contents are ignored. Hearing it twice
    /// does no harm: if three buildings have the needed level and one of them rises further, the
    /// count is still 3 and SetCount tells nobody.
    /// </summary>
    private void OnBuildingRanklUp(BuildingRankUpEvent e) => ManualCheck();
    private void OnHeroRarityUp(CharacterRarirtyChangedEvent e) => ManualCheck();
    private void OnHeroRankUp(CharacterRankUpEvent e) => ManualCheck();
    private void OnPetRankUp(PetRankUpEvent e) => ManualCheck();
    private void OnCharacterUnlocked(CharacterUnlockedEvent e) => ManualCheck();

    /// <summary>
    /// Three types listen to this event. Rerolls are added up one by one, leaving out mythical
    /// rolls, while the two artifact types read the number of used slots again.
    /// </summary>
    private void OnRollArtifact(RollArtifactEvent e)
    {
        if (countType != IDs.COUNT_ARTIFACT_REROLL) ManualCheck();
        else if (!e.isMyth) AddCount(1);
    }

    /// <summary>What comes every day does not count.</summary>
    private void OnQuestCompleted(QuestCompletedEvent e)
    {
        if (e.data.baseData.type == QuestData.TYPE_NORMAL) AddCount(1);
    }

    /// <summary>A new game comes to its first stage from none.</summary>
    private void OnStageChanged(StageChangeEvent e)
    {
        // Going from 4 to 7 adds 3. From 0 to 1 gives 1 - 1 = 0, and falling from 7 to 1 gives -6;
        // neither adds anything.
        var passed = e.currentStage - Math.Max(e.previousStage, 1);
        if (passed > 0) AddCount(passed);
    }

    private void OnEnemyKilled(EnemyKilledEvent e)
    {
        // Until SetTarget has run, targetId is -1 and any enemy counts.
        if (targetId == -1 || targetId == e.id) AddCount(1);
    }

    /// <summary>Only skins that belong to an event of the year.</summary>
    private void OnUnlockSkin(UnlockSkinEvent e)
    {
        // A skin that is not found fails the pattern as well, and so does one whose EventType is
        // -1.
        if (e.skinType == SkinType.HeroSkin && GameData.getInstance().skinGroup.GetSkin(e.id, e.skinType) is { baseData.EventType: not -1 }) AddCount(1);
    }

    private void OnGoldChanged(CurrencyChangeEvent e)
    {
        // Adds to the big number directly instead of through AddCount, which would raise
        // onProgressChanged. Whoever shows gold must read CurrentCountBig itself.
        if (e is { currencyId: IDs.CURRENCY_GOLD, additionalValueBig: { } gained } && gained.HasValue()) mCurrentCountBig.AddValue(gained);
    }
}
