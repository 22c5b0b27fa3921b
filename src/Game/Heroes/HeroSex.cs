/*
 * Numbers three values for a hero's sex, with UNI as the default.
 */
namespace Varrow.Game;

public enum HeroSex
{
    UNI = 0,
    MALE = 1,
    FEMALE = 2,
}
