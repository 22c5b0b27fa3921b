namespace Varrow.Rules;

public sealed class StageChangeEvent(int pPreviousStage, int pCurrentStage) : GameEvent
{
    public readonly int previousStage = pPreviousStage;
    public readonly int currentStage = pCurrentStage;
}

/// <summary>The player stands on a stage never reached before. It comes before the <see cref="StageChangeEvent"/>.</summary>
public sealed class HighestStageChangeEvent : GameEvent;

public sealed class GameModeChangedEvent(int pMode) : GameEvent
{
    /// <summary>The mode switched to.</summary>
    public readonly int mode = pMode;
}
