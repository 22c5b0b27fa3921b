namespace Varrow.Game;

// When each lesson is due: at the first battle of a run for what the player has already, later when he gets it.
public sealed partial class TutorialsManager
{
    /// <summary>From here on going home pays.</summary>
    private const int PrestigeStage = 30;

    private const double SecondsToSpend = 40, SecondsToLevelUp = 60;

    /// <summary>Whoever has come back for his gold is greeted first, and may spend it if he knows how. At home nobody can.</summary>
    private bool IsResting => Main.IsGreetingDue || Main.InBattle && (IsGathering || MayLevelUp
        || Main.GreetedAt is { } greetedAt && World.Clock.UnscaledTime - Math.Max(greetedAt, taughtAt) < SecondsToSpend && IsFinished(TutFlowsGroup.TUT_2_UPGRADE));

    /// <summary>A journey begins without heroes. Whoever has been on one knows how to fill the places.</summary>
    private static bool IsGathering => Data.playTrackingGroup.PrestigateCount > 0 && Data.CurrentGameMode() is var mode && mode.hasFreePlace() && mode.hasFreeHero();

    /// <summary>Whoever has his hands full of gold levels up first, if he does it soon. The hand that leads home would take UPGRADE away from him.</summary>
    private bool MayLevelUp => World.Clock.UnscaledTime - dueAt < SecondsToLevelUp && CanLevelUp;

    /// <summary>As the mark on UPGRADE says.</summary>
    private static bool CanLevelUp => UIControlHUD.instance is { upgradeNotification.canUpgrade: true };

    private static GameData Data => GameData.getInstance();

    private void Listen()
    {
        TGame.addListener<TriggerTutorialEvent>(e => ActiveTutorial(e.tutorial), this);
        TGame.addListener<TutorialFinishedEvent>(OnTutorialFinished, this);
        TGame.addListener<FeatureUnlockedEvent>(OnFeatureUnlocked, this);
        TGame.addListener<EquipmentArchivedEvent>(OnEquipmentArchived, this);
        TGame.addListener<BuildingRankUpEvent>(_ => TakeUpAgain(), this);
        foreach (var building in Data.buildingGroup.GetBuildings()) building.onCancelUpgrade += TakeUpAgain;
        Main.onUIModeChanged += _ => OnUIModeChanged();
        CheckAtNextBattle();
    }

    private void CheckAtNextBattle()
    {
        TGame.removeListener<BattleInitializedEvent>(OnBattleInitialized);
        TGame.addListener<BattleInitializedEvent>(OnBattleInitialized, this);
    }

    private void OnBattleInitialized(BattleInitializedEvent e)
    {
        TGame.removeListener<BattleInitializedEvent>(OnBattleInitialized);
        ActiveTutorial(TutFlowsGroup.TUT_1_TAP);
        ActiveWhen<CurrencyChangeEvent>(TutFlowsGroup.TUT_2_UPGRADE, Data.CurrentGameMode().HasUpgradableHero(),
            static e => e.currencyId == Data.gamePlayGroup.GameModeManager.NormalGame.getBaseCurrencyId() && CanLevelUp);
        ActiveWhen<ReadyForRankUpEvent>(TutFlowsGroup.TUT_3_RANK_UP, Data.heroesGroup.FindHeroHasEnoughShards() != null);
        if (IsFinished(TutFlowsGroup.TUT_3_RANK_UP)) ActiveTutorial(TutFlowsGroup.TUT_4_BUILDING);
        ActiveWhen<UnlockPowerUpEvent>(TutFlowsGroup.TUT_5_POWERUP, Data.shopItemGroup.HasAnyUnlockedPowerUp());
        OnUIModeChanged();
        if (Data.playTrackingGroup.PrestigateCount > 0) ActiveTutorial(TutFlowsGroup.TUT_7_ARTIFACT);      // the game may have been closed at home before it began
        foreach (var gear in Data.heroesGroup.GetHeroes(false, true).SelectMany(static hero => hero.GetAllGears() ?? [])) CheckGear(gear);
        ActiveWhen<BuildingUnlockedEvent>(TutFlowsGroup.TUT_9_BLACKSMITH, Data.buildingGroup.blacksmithData.IsUnlocked(), static e => e.id == IDs.BUILDING_BLACKSMITH);
        if (Data.arenaGroup.IsModeUnlocked(IDs.MODE_DUNGEON)) ActiveTutorial(TutFlowsGroup.TUT_12_DUNGEON);
        if (Data.shopItemGroup.Unlocked) ActiveTutorial(TutFlowsGroup.TUT_13_FREE_CHEST);
        if (GameManager.instance?.getAlliesEquipManager().getSlotByIndex(1).getData() == null) ActiveTutorial(TutFlowsGroup.TUT_14_EQUIP_HERO);
        CheckPets();
        BeginToShow();
    }

    /// <summary>Now if it is due, else with the first event that makes it so.</summary>
    private void ActiveWhen<T>(int lesson, bool isDue, Func<T, bool>? makesDue = null) where T : GameEvent
    {
        if (isDue) ActiveTutorial(lesson);
        else if (!IsFinished(Find(lesson).id)) TGame.addListener<T>(OnEvent, this);

        void OnEvent(T e)
        {
            if (makesDue?.Invoke(e) == false) return;
            TGame.removeListener<T>(OnEvent);
            ActiveTutorial(lesson);
        }
    }

    private void OnTutorialFinished(TutorialFinishedEvent e)
    {
        Debug.Log($"Finish Tutorial {NumberText.Of(e.tutorial)}");
        FirebaseManager.LogEvent(AnalyticConstants.Of(AnalyticConstants.FINISH_TUTORIAL, AnalyticConstants.TutorialName(e.tutorial)));
        if (e.tutorial == TutFlowsGroup.TUT_3_RANK_UP) GoOnWith(TutFlowsGroup.TUT_4_BUILDING);
        if (e.tutorial == TutFlowsGroup.TUT_6_PRESTIGE && Data.playTrackingGroup.PrestigateCount > 0) GoOnWith(TutFlowsGroup.TUT_7_ARTIFACT);
    }

    private void OnFeatureUnlocked(FeatureUnlockedEvent e)
    {
        switch (e.feature)
        {
            case IDs.FEATURE_PRESTIGE: CheckTut6Prestige(); break;
            case IDs.FEATURE_DUNGEON_MODE: ActiveTutorial(TutFlowsGroup.TUT_12_DUNGEON); break;
            case IDs.FEATURE_PET: ActiveTutorial(TutFlowsGroup.TUT_15_PET); break;
            case IDs.FEATURE_SHOP: ActiveTutorial(TutFlowsGroup.TUT_13_FREE_CHEST); break;
        }
    }

    /// <summary>The builders leave in the same frame, before a lesson looks.</summary>
    private void TakeUpAgain()
    {
        List<int> lessons = [.. putOff];
        putOff.Clear();
        lessons.ForEach(ActiveTutorial);
    }

    private void OnEquipmentArchived(EquipmentArchivedEvent e)
    {
        if (Data.equipmentGroup.GetEquipment(e.id) is { } gear) CheckGear(gear);
    }

    private void CheckGear(EquipmentData gear)
    {
        if (gear.CanUpToNextRarity()) ActiveTutorial(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        if (gear.CanCraftAtleastOne()) ActiveTutorial(TutFlowsGroup.TUT_10_EVOLE_ITEM);
    }

    /// <summary>Who has one at his side knows how.</summary>
    private void CheckPets()
    {
        if (!IsFinished(TutFlowsGroup.TUT_15_PET) && Data.petsGroup.GetPets().Exists(static pet => pet.equiped)) Records.Finish(TutFlowsGroup.TUT_15_PET);
        if (Data.petsGroup.Unlocked) ActiveTutorial(TutFlowsGroup.TUT_15_PET);
    }

    private void OnUIModeChanged()
    {
        if (!IsFinished(TutFlowsGroup.TUT_6_PRESTIGE)) CheckTut6Prestige();
        else if (Main.InHome && Data.playTrackingGroup.PrestigateCount > 0) ActiveTutorial(TutFlowsGroup.TUT_7_ARTIFACT);
    }

    private void CheckTut6Prestige()
    {
        var mode = Data.CurrentGameMode();
        if (!Data.gamePlayGroup.prestigeUnlocked || !mode.isPrestigeEnable()) return;
        mode.onStageChanged -= OnStageChanged;
        mode.onStageChanged += OnStageChanged;
        OnStageChanged(mode.currentStage);
    }

    private void OnStageChanged(int pStage)
    {
        if (pStage >= PrestigeStage && Main.InBattle) ActiveTutorial(TutFlowsGroup.TUT_6_PRESTIGE);
    }
}
