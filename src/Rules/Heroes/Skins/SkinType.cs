/*
 * Tells the kinds of skin apart; SkinGroup uses the numbers as group ids.
 */
namespace Varrow.Rules;

public enum SkinType
{
    HeroSkin = 0,
    LeaderSkin = 1,
    PetSkin = 2,
}
