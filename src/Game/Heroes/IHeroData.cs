/*
 * Lets heroes and kings be read through one set of members. The ByLevel methods take the level
 * from the caller, and a bounty can be null, as can the wave it is asked for.
 */
namespace Varrow.Game;

/// <summary>What the battle asks of every fighter's record.</summary>
public interface IHeroData
{
    int getId();
    float GetAttributeValue(int pId, bool pCheckLevelCondition);
    int getLevel();
    BigNumberAlpha getHP();
    BigNumberAlpha getDamage(bool isMelee);
    BigNumberAlpha? getBounty(WaveData? pWave);
    HeroType getHeroType();
    BigNumberAlpha getHpByLevel(int pLevel);
    BigNumberAlpha getDamageByLevel(bool isMelee, int pLevel);
    BigNumberAlpha? getBountyByLevel(int pLevel, WaveData? pWave);
    int getBountyCoinQuantity();
}
