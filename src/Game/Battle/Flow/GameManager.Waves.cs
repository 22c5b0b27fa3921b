/*
 * Gathers the wave and stage steps that the manager's frame calls: updateEnemySpawnHandler while
 * running, switchStage once the pause is over.
 */
namespace Varrow.Game;

// Waves, stages, bosses and prestige
public sealed partial class GameManager
{
    public void startWave(GameStageData pData, bool pForceBoss) => throw new NotImplementedException();
    public void updateEnemySpawnHandler(float pSecondsElapsed) => throw new NotImplementedException();
    public void switchStage(bool pWin) => throw new NotImplementedException();
    public void resetGame(GameStageData pData) => throw new NotImplementedException();
    public int checkSkipWave(bool pBossWave, int pAddWave) => throw new NotImplementedException();
    public bool checkSkipWaveCondition() => throw new NotImplementedException();
    public bool updateKingConfig(int pStage) => throw new NotImplementedException();
    public void onWaveChange(WaveChangeEvent e) => throw new NotImplementedException();
    /// <summary>
    /// The boss button sets its own state to NONE before it calls this or leaveBossFight, so that a
    /// wave change during the call can choose the state anew.
    /// </summary>
    public void startFightBossNow() => throw new NotImplementedException();
    public void leaveBossFight() => throw new NotImplementedException();
    public void prestige() => throw new NotImplementedException();
}
