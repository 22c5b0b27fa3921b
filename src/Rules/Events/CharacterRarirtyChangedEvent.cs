/*
 * Carries the character whose rarity has changed, in the inherited field.
 */
namespace Varrow.Rules;

public sealed class CharacterRarirtyChangedEvent(IHeroData character) : CharacterEvent(character);
