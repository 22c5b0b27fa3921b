/*
 * Keeps a list of kings, empty at first, and declares what a king's record must implement.
 * LeaderData repeats much of HeroData and shares IHeroData with it, so a member added to that
 * interface has to be provided by both.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Holds no king yet.</summary>
public sealed class LeaderGroup(int id) : DataGroup(id)
{
    private readonly List<LeaderData> mLeaders = [];

    /// <summary>
    /// Hands out the group's own list, not a copy: what a caller adds or removes is seen by
    /// GetLeader too.
    /// </summary>
    public List<LeaderData> GetLeaders() => mLeaders;
    /// <summary>
    /// Null when no king has the id; callers must be ready for it.
    /// </summary>
    public LeaderData? GetLeader(int pId) => mLeaders.Find(leader => leader.getId() == pId);
    public void UnlockLeader(int pLeaderId) { }
    /// <summary>
    /// Returns this same group, so storing the result in place of the old one changes nothing.
    /// </summary>
    public LeaderGroup prestige() => this;
    public LeaderGroup levelUpAllUnlockHeroToLevel(int pLevel) => this;
}

/// <summary>
/// As with heroes, the id, the level and the attribute values that IHeroData asks for come by way
/// of UpgradableData.
/// </summary>
public abstract class LeaderData(int id) : UpgradableData(id), IHeroData
{
    public abstract bool isUnlocked();
    public abstract bool setConfig(int pStage, int pWorld);
    public abstract bool hasEquippedPet();
    public abstract int getEquippedPetId();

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
