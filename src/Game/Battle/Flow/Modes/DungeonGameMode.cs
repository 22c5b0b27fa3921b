/*
 * Answers the questions a game mode is asked with the numbers of the chosen dungeon level. The
 * counts, levels and duration are read through Rules from DungeonData at each call, so choosing
 * another level changes them at once. The switches for gold, artifacts, prestige and the like are
 * fixed for the mode.
 */
namespace Varrow.Game;

/// <summary>A level of the dungeon: some stages against the clock.</summary>
public sealed class DungeonGameMode(int id) : GameModeData(id)
{
    /// <summary>The level that is played.</summary>
    public DungeonData? DungeonData { get; set; }

    /// <summary>
    /// DungeonData has to be set before a getter that reads the rules is called; while it is null,
    /// this throws a NullReferenceException.
    /// </summary>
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
    public override WaveData? getWaveData() => throw new NotImplementedException();
    public override int getBaseCurrencyId() => IDs.CURRENCY_DUNGEON_GOLD;
    public override void startGame() => throw new NotImplementedException();
    public override void endGame() => throw new NotImplementedException();
    public override int getGameId() => IDs.MODE_DUNGEON;
    /// <summary>
    /// Goes with isOfflineGoldEnable, which is false here.
    /// </summary>
    public override int getMaxOfflineSeconds() => -1;
}
