/*
 * Tells fighters apart for getHeroType; an unset value reads as CHAR_HERO.
 */
namespace Varrow.Rules;

public enum HeroType
{
    CHAR_HERO = 0,
    CHAR_KING = 1,
    CHAR_MONSTER = 2,
}
