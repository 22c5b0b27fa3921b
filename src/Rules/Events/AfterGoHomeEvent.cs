namespace Varrow.Rules;

/// <summary>A run has ended: everything is reset, and the way home begins.</summary>
public sealed class AfterGoHomeEvent : GameEvent;
