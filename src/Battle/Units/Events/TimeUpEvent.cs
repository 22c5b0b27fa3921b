namespace Varrow.Battle;

/// <summary>The boss was not beaten in time.</summary>
public sealed class TimeUpEvent : GameEvent;
