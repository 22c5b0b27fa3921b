namespace Varrow.Rules;

/// <summary>A wave has started.</summary>
public sealed class WaveChangeEvent(int wave, int stage, bool jumpStage, bool hasBoss, bool isBossWave, int totalWaveOfStage) : GameEvent
{
    public readonly int wave = wave;
    public readonly int stage = stage;

    /// <summary>The wave before was of another stage.</summary>
    public readonly bool jumpStage = jumpStage;
    public readonly bool hasBoss = hasBoss;

    /// <summary>The last wave of the stage.</summary>
    public readonly bool isBossWave = isBossWave;
    public readonly int totalWaveOfStage = totalWaveOfStage;
}
