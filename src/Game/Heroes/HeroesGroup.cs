/*
 * Keeps a list of heroes, empty at first, and declares what a hero's record must implement.
 * Lookups and random draws read that one list, and AddHeroCard finds its hero through getHero, so
 * cards for an unknown id are dropped without a word.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Holds no hero yet.</summary>
public sealed class HeroesGroup(int id) : DataGroup(id)
{
    /// <summary>
    /// The property cannot be replaced, but its list can be changed by whoever reads it, and the
    /// lookups below see that at once.
    /// </summary>
    public List<HeroData> mHeroesList { get; } = [];

    public HeroData? getHero(int pId) => mHeroesList.Find(hero => hero.getId() == pId);
    /// <summary>
    /// With false every hero passes the filter; with true only unlocked ones do. FindAll makes a
    /// new list, so the draw leaves mHeroesList alone.
    /// </summary>
    public HeroData? GetRandomHero(bool pOnlyUnlocked) => mHeroesList.FindAll(hero => !pOnlyUnlocked || hero.isUnlocked()).Random(out _);
    public void AddHeroCard(int pId, int pAmount) => getHero(pId)?.collectCard(pAmount);
    /// <summary>
    /// Returns this same group, so a caller that stores the result keeps the same heroes.
    /// </summary>
    public HeroesGroup prestige() => this;
    public HeroesGroup levelUpAllUnlockHeroToLevel(int pLevel) => this;
}

/// <summary>
/// IHeroData also asks for getId, getLevel and GetAttributeValue; they are not declared here and so
/// come by way of UpgradableData.
/// </summary>
public abstract class HeroData(int id) : UpgradableData(id), IHeroData
{
    public abstract bool isUnlocked();
    public abstract void collectCard(int pQuantity);
    public abstract List<EquipmentData>? GetAllGears();

    public abstract SkinData? GetEquipedSkin();
    public abstract void EquipSkin(int pSkinId);
    public abstract string getName();
    public abstract Sprite? GetIcon();
    public abstract int getRarity();
    public abstract int rank { get; }
    public abstract int skillPoint { get; }
    public abstract bool SpendSkillPoint(int number);
    public abstract int getBigLevel(int pLevel);
    public abstract BigNumberAlpha getHP();
    public abstract BigNumberAlpha getDamage(bool isMelee);
    public abstract BigNumberAlpha? getLevelUpCost(int pLevel);
    public abstract BigNumberAlpha? getBounty(WaveData? pWave);
    public abstract HeroType getHeroType();
    public abstract BuffData getArtifactBonus();
    public abstract BigNumberAlpha getHpByLevel(int pLevel);
    public abstract BigNumberAlpha getDamageByLevel(bool isMelee, int pLevel);
    public abstract BigNumberAlpha? getBountyByLevel(int pLevel, WaveData? pWave);
    public abstract int getBountyCoinQuantity();
}
