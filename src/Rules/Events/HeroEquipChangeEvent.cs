namespace Varrow.Rules;

/// <summary>The places of the battle were filled anew from the saved choice.</summary>
public sealed class HeroEquipChangeEvent : GameEvent;
