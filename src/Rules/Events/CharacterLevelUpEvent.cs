/*
 * Carries the character that gained a level, in the inherited field.
 */
namespace Varrow.Rules;

public sealed class CharacterLevelUpEvent(IHeroData character) : CharacterEvent(character);
