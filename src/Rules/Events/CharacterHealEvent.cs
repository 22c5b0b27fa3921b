namespace Varrow.Rules;

/// <summary>One of the player's units was healed, or is being healed from now on.</summary>
public sealed class CharacterHealEvent : GameEvent;
