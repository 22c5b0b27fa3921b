namespace Varrow.Rules;

/// <summary>It is time for a tutorial.</summary>
public sealed class TriggerTutorialEvent(int pId) : GameEvent
{
    public readonly int tutorial = pId;
}
