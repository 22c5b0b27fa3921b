/*
 * Carries the character that rose in rank, in the inherited field.
 */
namespace Varrow.Rules;

public sealed class CharacterRankUpEvent(IHeroData character) : CharacterEvent(character);
