/*
 * Signals a rank-up, with the character's record as its only content.
 */
namespace Varrow.Game;

public sealed class CharacterRankUpEvent(IHeroData character) : CharacterEvent(character);
