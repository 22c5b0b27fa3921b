/*
 * Tells the sexes apart; an unset value reads as UNI.
 */
namespace Varrow.Rules;

public enum HeroSex
{
    UNI = 0,
    MALE = 1,
    FEMALE = 2,
}
