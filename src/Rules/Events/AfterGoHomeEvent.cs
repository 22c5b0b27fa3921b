namespace Varrow.Rules;

/// <summary>The player is home after a prestige.</summary>
public sealed class AfterGoHomeEvent : GameEvent;
