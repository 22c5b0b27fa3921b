namespace Varrow.Rules;

// Gear, skills and skins. Each list is null for a hero that has none.
public sealed partial class HeroData
{
    /// <summary>By slot.</summary>
    public List<EquipmentData>? GetAllGears() => gameData.equipmentGroup.GetEquipments(getId());

    public EquipmentData? GetGear(int pSlot) => GetAllGears() is { } gears && pSlot >= 0 && pSlot < gears.Count ? gears[pSlot] : null;

    public void EquipHighestGear(EquipmentData pGearData)
    {
        pGearData.EquipHighestRarity();
        onEquipmentChanged.Raise();
    }

    /// <summary>There is something to do for the hero in the tavern.</summary>
    public bool CanImprove() => isUnlocked() && (CanRankUp() || CanEvolve() || CanImproveGear());

    /// <summary>Something better can be put on, or crafted.</summary>
    public bool CanImproveGear() => GetAllGears()?.Exists(gear => gear.CanUpToNextRarity() || gear.CanCraftBetter()) == true;

    /// <summary>The ultimate comes first.</summary>
    public List<SkillData>? GetSkills() => gameData.skillTreeGroup.GetSkills(getId());

    /// <summary>A star can be spent.</summary>
    public bool CanLearn() => GetSkills()?.Exists(skill => skill.CanUpgrade()) == true;

    /// <summary>The skill that this rank opens.</summary>
    public SkillData? GetNewSkillAtRank(int pRank) => GetSkills()?.Find(skill => skill.baseData.rankRequirement == pRank);

    public List<SkinData>? GetSkins() => gameData.skinGroup.GetHeroSkins(getId());

    /// <summary>Unlocks what is free or earned by now, and sees to it that one skin is worn.</summary>
    public void CheckSkins() => GetSkins().Review(rank, rarity);

    /// <summary>Does not ask whether the skin is unlocked.</summary>
    public void EquipSkin(int pSkinId)
    {
        if (GetSkins().Wear(pSkinId)) onSkinChanged.Raise();
    }

    public SkinData? GetEquipedSkin()
    {
        var skin = GetSkins().Worn();
        if (skin == null) Debug.LogError("Current skin is null!");
        return skin;
    }

    public Sprite? GetIcon() => GetIcon(false);

    /// <param name="pOriginal">The first look, whatever is worn.</param>
    public Sprite? GetIcon(bool pOriginal) =>
        (pOriginal ? null : GetEquipedSkin())?.GetIcon() ?? GeneralSetting.instance.GetSkinIcon(SkinData.IconName(SkinType.HeroSkin, getId()), SkinType.HeroSkin);

    /// <summary>Unlocks every skin that waited for this rank or rarity, and wears the last of them.</summary>
    private void wearNewSkin(int pCondition, int pReached)
    {
        SkinData? last = null;
        if (GetSkins() is { } skins)
            foreach (var skin in skins)
            {
                if (skin.Unlocked || skin.baseData.UnlockCondition != pCondition || skin.baseData.UnlockConditionValue > pReached) continue;
                skin.Unlock();
                last = skin;
            }
        if (last != null) EquipSkin(last.getId());
    }
}
