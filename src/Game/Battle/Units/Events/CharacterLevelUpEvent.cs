/*
 * Signals a level-up; it adds nothing to CharacterEvent, so listeners go by its type.
 */
namespace Varrow.Game;

public sealed class CharacterLevelUpEvent(IHeroData character) : CharacterEvent(character);
