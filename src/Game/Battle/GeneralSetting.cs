/*
 * Turns ids into sprite names and looks the sprites up in the world's content. The icon getters,
 * here and in the other part of the class, build a name and hand it to find. Numbers are formatted
 * with the invariant culture, so the names don't vary with the player's language settings.
 */
using System.Globalization;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Finds the picture and the name of a thing.</summary>
public sealed partial class GeneralSetting
{
    private const int FirstRarityName = (int)Localization.ID.RARITY_NAME_0;

    private GeneralSetting() { }

    public static GeneralSetting instance => World.Current.Singleton(static () => new GeneralSetting());

    /// <param name="pColored">In the colour of the rarity.</param>
    public string GetRarityName(int pRarity, bool pColored)
    {
        // The colour doubles as the check of the rarity: an unknown one has none and yields an
        // empty name, even when no colour was asked for.
        var color = pRarity switch
        {
            IDs.RARITY_COMMON => "B5C8DEFF",
            IDs.RARITY_UNCOMMON => "28F794FF",
            IDs.RARITY_RARE => "2189FEFF",
            IDs.RARITY_EPIC => "D658FFFF",
            IDs.RARITY_LEGENDARY => "FF7200FF",
            IDs.RARITY_MYTHICAL => "FF005AFF",
            _ => null,
        };
        if (color == null) return "";
        // Relies on the text ids following RARITY_NAME_0 without gaps, in the order of the rarity
        // numbers.
        var name = Localization.Get(FirstRarityName + pRarity);
        return pColored ? $"<color=#{color}>{name}</color>" : name;
    }

    public Sprite? GetSkinIcon(string pSkinName, SkinType pSkinType) => find(pSkinName);

    /// <summary>Pets count from 01 in these names, heroes in those of gear from 00.</summary>
    public Sprite? GetPetIcon(int pId) => find(string.Create(CultureInfo.InvariantCulture, $"pet_{pId + 1:00}"));
    /// <summary>
    /// Slot 1 of hero 3 at rarity 2 gives "item_03_1_2"; only the hero is padded to two digits.
    /// </summary>
    public Sprite? GetEquipmentIcon(int pSlot, int pHeroId, int pRarity) =>
        find(string.Create(CultureInfo.InvariantCulture, $"item_{pHeroId:00}_{pSlot}_{pRarity}"));

    /// <param name="pIndex">An attribute group.</param>
    public Sprite? GetArtifactIcon(int pIndex, bool pIsGroupIcon) =>
        find(string.Create(CultureInfo.InvariantCulture, $"{(pIsGroupIcon ? "artifact_group" : "artifact")}_{pIndex}"));

    private static Sprite? find(string pName)
    {
        // A missing sprite is logged and returned as null, so callers have to cope with null.
        var sprite = World.Current.Services.Content.FindSprite(pName);
        if (sprite == null) Debug.LogError($"Not found {nameof(Sprite)} with name {pName}");
        return sprite;
    }
}
