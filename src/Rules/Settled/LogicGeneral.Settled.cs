/*
 * Finds the wave that ends the current stage; waves below 1 count as the first stage.
 */
namespace Varrow.Rules;

public static partial class LogicGeneral
{
    public static int calcBossWave(int pCurrentWave) => Math.Max(0, (pCurrentWave - 1) / WavesPerStage) * WavesPerStage + WavesPerStage;
}
