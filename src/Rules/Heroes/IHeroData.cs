namespace Varrow.Rules;

/// <summary>What the battle and the screens ask of every fighter's record: heroes, kings and enemies.</summary>
public interface IHeroData : ISkinOwner
{
    int getId();

    /// <summary>The first attribute with that id; with the check, one whose unlock level is not reached is passed over.</summary>
    Attribute? GetAttribute(int pId, bool pCheckLevelCondition);

    /// <summary>The total of an attribute, with what gear, skills and pets add.</summary>
    float GetAttributeValue(int pId, bool pCheckLevelCondition);

    string getName();
    Sprite? GetIcon();
    int getRarity();

    void setLevel(int pLevel);
    int getLevel();
    bool levelUp();
    void levelUpTo(int pLevel);

    int rank { get; }
    int skillPoint { get; }
    bool SpendSkillPoint(int number);

    /// <summary>Levels come in blocks; each new block brings a leap.</summary>
    int getBigLevel(int pLevel);

    BigNumberAlpha getHP();
    BigNumberAlpha getDamage(bool isMelee);

    /// <summary>The price of the level after <paramref name="pLevel"/>; null for who is never levelled up.</summary>
    BigNumberAlpha? getLevelUpCost(int pLevel);

    /// <summary>The gold that is dropped; null for the player's side.</summary>
    BigNumberAlpha? getBounty(WaveData? pWave);

    HeroType getHeroType();
    BuffData getArtifactBonus();
    BigNumberAlpha getHpByLevel(int pLevel);
    BigNumberAlpha getDamageByLevel(bool isMelee, int pLevel);
    BigNumberAlpha? getBountyByLevel(int pLevel, WaveData? pWave);

    /// <summary>Coins over which the gold is spread.</summary>
    int getBountyCoinQuantity();
}
