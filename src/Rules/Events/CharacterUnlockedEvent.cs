/*
 * Carries the character that was unlocked, in the inherited field.
 */
namespace Varrow.Rules;

public sealed class CharacterUnlockedEvent(IHeroData character) : CharacterEvent(character);
