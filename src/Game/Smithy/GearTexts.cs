namespace Varrow.Game;

/// <summary>Whose a piece of gear is, and how it compares with the one that its hero wears.</summary>
internal static class GearTexts
{
    /// <summary>"Morning Dew (Dryad)", where gear of all heroes lies side by side.</summary>
    public static string NameWithOwner(EquipmentData gear) => $"{gear.GetName()} ({gear.GetOwner()!.getName()})";

    /// <summary>A line for each bonus at a rarity, and behind it what that is more than now, or less.</summary>
    public static string Compare(EquipmentData gear, int rarity) =>
        string.Join('\n', gear.ConvertAttributes(rarity).Select(bonus => $"{bonus.GetLocalizedBonusDesc(gear.getLevel(), false)} {GainOf(gear, bonus.id, rarity)}"));

    /// <summary>In percent, as all bonuses of gear are.</summary>
    public static string GainOf(EquipmentData gear, int bonus, int rarity)
    {
        var gain = ValueAt(rarity) - ValueAt(gear.GetCurrentRarity());
        var color = gain > 0 ? KitColors.Gain : gain < 0 ? KitColors.Loss : KitColors.Secondary;
        return $"<color=#{color.ToHex()}>({(gain < 0 ? "" : "+")}{NumberText.Of(gain)}%)</color>";

        float ValueAt(int at) => gear.ConvertAttributes(at).Find(same => same.id == bonus)?.value ?? 0;
    }
}
