namespace Varrow.Rules;

/// <summary>The endless game: it is saved, it earns while the player is away, and everything he owns counts.</summary>
public sealed class NormalGameMode(int id) : GameModeData(id)
{
    public override int getTotalHeroCanEquip() => 5;
    public override bool isOfflineGoldEnable() => true;
    public override bool isArtifactEnable() => true;
    public override bool showObjective() => true;
    public override bool isPowerUpEnable() => true;
    public override bool isPrestigeEnable() => true;
    public override int getMaxGameModeStage() => -1;
    public override int getEnemyLevelPerStage() => 1;
    public override int getGameModeDuration() => -1;
    public override int getStartingEnemyLevel() => 1;
    public override int getStartingHeroLevel() => 1;
    public override int getStartingKingLevel() => 1;
    public override WaveData? getWaveData() => null;
    public override int getBaseCurrencyId() => IDs.CURRENCY_GOLD;
    public override int getGameId() => IDs.MODE_NORMAL;
    public override int getMaxOfflineSeconds() => GameData.getInstance().buildingGroup.castleData.GetMaxOfflineSeconds();

    public override void startGame() => reloadNormalModeData();
    public override void endGame() { }

    /// <summary>Skills, kings and heroes as they are saved, whatever a dungeon has made of them.</summary>
    public void reloadNormalModeData()
    {
        var data = GameData.getInstance();
        FunData[] groups = [data.skillTreeGroup, data.leadersGroup, data.heroesGroup];
        foreach (var group in groups) group.resetData();
        foreach (var group in groups) group.load();
        foreach (var group in groups) group.postLoad();
        foreach (var group in groups) group.setInternalSaveEnable(true);
    }
}
