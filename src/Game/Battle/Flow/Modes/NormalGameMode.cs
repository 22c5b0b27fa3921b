/*
 * Answers the questions a game mode is asked with fixed values: five heroes, enemies that gain one
 * level per stage, and everything that can be switched on enabled. Nothing depends on a chosen
 * level, unlike in DungeonGameMode.
 */
namespace Varrow.Game;

/// <summary>The endless main game.</summary>
public sealed class NormalGameMode(int id) : GameModeData(id)
{
    public override int getTotalHeroCanEquip() => 5;
    public override bool isOfflineGoldEnable() => true;
    public override bool isArtifactEnable() => true;
    public override bool showObjective() => true;
    public override bool isPowerUpEnable() => true;
    public override bool isPrestigeEnable() => true;
    /// <summary>
    /// The mode has no last stage, so -1 stands here instead of a count; don't compare a stage
    /// number with it unchecked.
    /// </summary>
    public override int getMaxGameModeStage() => -1;
    public override int getEnemyLevelPerStage() => 1;
    public override int getGameModeDuration() => -1;
    public override int getStartingEnemyLevel() => 1;
    public override int getStartingHeroLevel() => 1;
    public override int getStartingKingLevel() => 1;
    /// <summary>
    /// The mode brings no wave of its own, so callers have to expect null.
    /// </summary>
    public override WaveData? getWaveData() => null;
    public override int getBaseCurrencyId() => IDs.CURRENCY_GOLD;
    public override void startGame() => reloadNormalModeData();
    public override void endGame() { }
    public override int getGameId() => IDs.MODE_NORMAL;
    public override int getMaxOfflineSeconds() => throw new NotImplementedException();

    /// <summary>The skills, the kings and the heroes as they were saved, whatever a dungeon did to them.</summary>
    public void reloadNormalModeData() => throw new NotImplementedException();
}
