namespace Varrow.Rules;

/// <summary>The reward of a daily quest was taken.</summary>
public sealed class QuestCompletedEvent(ChallengeData pData) : GameEvent
{
    public readonly ChallengeData data = pData;
}
