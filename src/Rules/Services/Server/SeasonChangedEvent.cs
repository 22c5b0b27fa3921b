namespace Varrow.Rules;

/// <summary>A seasonal event has begun or ended while the game runs.</summary>
public sealed class SeasonChangedEvent : GameEvent;
