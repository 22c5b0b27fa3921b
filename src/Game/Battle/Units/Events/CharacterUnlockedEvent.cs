/*
 * Signals an unlocked character and hands its record to the base event.
 */
namespace Varrow.Game;

public sealed class CharacterUnlockedEvent(IHeroData character) : CharacterEvent(character);
