namespace Varrow.Rules;

/// <summary>A battle has started.</summary>
public sealed class BattleInitializedEvent : GameEvent;
