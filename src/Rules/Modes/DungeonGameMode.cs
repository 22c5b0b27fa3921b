namespace Varrow.Rules;

/// <summary>
/// A number of stages against the clock, with levels that hold for this run only. What is won for good (cards, kings, unlocks)
/// is saved by its owners all the same.
/// </summary>
public sealed class DungeonGameMode(int id) : GameModeData(id)
{
    private const int LevelsPerStep = 10;

    /// <summary>The level being played; set before a battle starts.</summary>
    public DungeonData? DungeonData { get; set; }

    private DungeonDefinition Rules => DungeonData!.baseData;

    public override int getTotalHeroCanEquip() => Rules.numberOfHeroes;
    public override bool isOfflineGoldEnable() => false;
    public override bool isArtifactEnable() => false;
    public override bool showObjective() => false;
    public override bool isPowerUpEnable() => true;
    public override bool isPrestigeEnable() => false;
    public override int getMaxGameModeStage() => Rules.numberOfStage;
    public override int getEnemyLevelPerStage() => Rules.levelPerStage;
    public override int getGameModeDuration() => Rules.time;
    public override int getStartingEnemyLevel() => Rules.startingEnemyLevel;
    public override int getStartingHeroLevel() => Rules.startingHeroLevel;
    public override int getStartingKingLevel() => Rules.startingKingLevel;
    public override WaveData? getWaveData() => DungeonData!.getWaveData(CurrentStageData);
    public override int getBaseCurrencyId() => IDs.CURRENCY_DUNGEON_GOLD;
    public override int getGameId() => IDs.MODE_DUNGEON;
    public override int getMaxOfflineSeconds() => -1;

    public override float getRuleValue(int pId) =>
        Array.IndexOf(Rules.rules, pId) >= 0 ? GameData.getInstance().arenaGroup.GetBattleRule(pId)?.value ?? 0 : 0;

    /// <summary>The battle begins with the choice of a king.</summary>
    public override void startGame()
    {
        var data = GameData.getInstance();
        data.skillTreeGroup.setInternalSaveEnable(false);
        data.leadersGroup.setInternalSaveEnable(false);
        data.heroesGroup.setInternalSaveEnable(false);
        data.skillTreeGroup.prestige();
        data.leadersGroup.prestige();
        data.heroesGroup.prestige();
        liftToStart();
        data.currencyGroup.ClearCurrency(IDs.CURRENCY_DUNGEON_GOLD);
        resetGame(false);
    }

    /// <summary>Straight on from another level. What was bought there stays.</summary>
    public void goOnTo(DungeonData level)
    {
        DungeonData = level;
        liftToStart();
        resetGame(false);
    }

    public override void endGame()
    {
        GameData.getInstance().currencyGroup.ClearCurrency(IDs.CURRENCY_DUNGEON_GOLD);
        GameData.getInstance().gamePlayGroup.GameModeManager.NormalGame.reloadNormalModeData();
    }

    private void liftToStart()
    {
        GameData.getInstance().leadersGroup.levelUpAllUnlockHeroToLevel(levelOf(getStartingKingLevel()));
        GameData.getInstance().heroesGroup.levelUpAllUnlockHeroToLevel(levelOf(getStartingHeroLevel()));
    }

    private static int levelOf(int step) => step * LevelsPerStep - LevelsPerStep + 1;
}
