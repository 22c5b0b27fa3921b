namespace Varrow.Rules;

/// <summary>A hero has all that its next rank takes.</summary>
public sealed class ReadyForRankUpEvent(IHeroData pChar) : CharacterEvent(pChar);
