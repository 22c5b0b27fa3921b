namespace Varrow.Rules;

/// <summary>The reward of a daily quest was taken.</summary>
public sealed class QuestCompletedEvent(QuestData pData) : GameEvent
{
    public readonly QuestData data = pData;
}
