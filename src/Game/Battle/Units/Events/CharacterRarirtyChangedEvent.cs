/*
 * Signals a changed rarity; the record is passed, but not the previous rarity.
 */
namespace Varrow.Game;

public sealed class CharacterRarirtyChangedEvent(IHeroData character) : CharacterEvent(character);
