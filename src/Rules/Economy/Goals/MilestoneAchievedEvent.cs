namespace Varrow.Rules;

/// <summary>A milestone waits to be claimed.</summary>
public sealed class MilestoneAchievedEvent : GameEvent;
