namespace Varrow.Game;

/// <summary>How many of each kind of enemy come in one wave.</summary>
public sealed class WaveData
{
    public static WaveData create(int[] pValues) => new WaveData().init(pValues);

    /// <param name="pValues">How many of the kinds 0 to 3, of the boss, and of the gold monster.</param>
    public WaveData init(int[] pValues) => throw new NotImplementedException();

    /// <summary>Fills the list with the units that came.</summary>
    public void spawn(GameManager pGameManager, List<GameCharacterController> pEnemyList, bool pForceBoss) => throw new NotImplementedException();
    public List<EnemyWaveInfo> getSpawnsData() => throw new NotImplementedException();
    public bool isGoldWave() => throw new NotImplementedException();
    public void setGoldWave(bool pGoldWave) => throw new NotImplementedException();
}
