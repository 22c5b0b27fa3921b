namespace Varrow.Rules;

/// <summary>A daily quest or an achievement waits to be claimed.</summary>
public sealed class HasClaimableChallengeEvent : GameEvent;
