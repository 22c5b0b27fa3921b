namespace Varrow.Rules;

/// <summary>The player has had a lesson.</summary>
public sealed class TutorialFinishedEvent(int pId) : GameEvent
{
    public readonly int tutorial = pId;
}
