namespace Varrow.Rules;

/// <summary>What heroes, kings and pets do alike with their skins. An owner without skins has no list.</summary>
internal static class SkinList
{
    public static SkinData? Worn(this List<SkinData>? skins) => skins?.Find(skin => skin.Equiped);

    /// <summary>Wears one skin and takes the others off. False when nothing changes.</summary>
    public static bool Wear(this List<SkinData>? skins, int skinId)
    {
        if (skins == null || skins.Exists(skin => skin.Equiped && skin.getId() == skinId)) return false;
        foreach (var skin in skins) skin.Equip(skin.getId() == skinId);
        return true;
    }

    /// <summary>Unlocks what is free or earned by now. When no skin is worn, the first unlocked one is.</summary>
    /// <param name="rarity">-1 for owners whose rarity earns nothing.</param>
    public static void Review(this List<SkinData>? skins, int rank, int rarity = -1)
    {
        if (skins == null) return;
        foreach (var skin in skins)
        {
            var needed = skin.baseData.UnlockConditionValue;
            var earned = skin.baseData.UnlockCondition switch
            {
                IDs.UNLOCK_BY_NONE => true,
                IDs.UNLOCK_BY_RANK => rank >= needed,
                IDs.UNLOCK_BY_RARITY => rarity >= needed,
                _ => false,
            };
            if (earned) skin.Unlock();
        }
        if (skins.Worn() == null) skins.Find(skin => skin.Unlocked)?.Equip(true);
    }
}
