/*
 * Takes the stage and two gold flags to choose a WaveData.
 */
namespace Varrow.Game;

/// <summary>Chooses what comes next.</summary>
public sealed class WaveManager
{
    public WaveData getWaveData(GameStageData pData, bool pOfflineGold, bool pIgnoreGoldWave) => throw new NotImplementedException();
}
