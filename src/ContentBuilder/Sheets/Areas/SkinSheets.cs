/*
 * Builds the skin sheets of heroes, kings and pets by one recipe, Skins, which takes the sheet of
 * the owners and the prefix of the text keys.
 */
namespace Varrow.ContentBuilder;

/// <summary>What heroes, kings and pets can wear.</summary>
internal static class SkinSheets
{
    /// <summary>
    /// The texts of kings begin with LEADER, though their sheets are called Kings and KingSkins.
    /// </summary>
    public static IEnumerable<Sheet> Make() => [Skins("HeroSkins", "Heroes", "HERO"), Skins("KingSkins", "Kings", "LEADER"), Skins("PetSkins", "Pets", "PET")];

    /// <summary>
    /// An EventType or BundlerPackBonded of -1 means none and skips its rule. Knows is asked before
    /// Has, so a missing Bundles sheet is reported as a missing bundle. Rarities may repeat between
    /// owners but not within one. The free skin must have exactly the skinId "common" and no unlock
    /// condition.
    /// </summary>
    private static Sheet<SkinDefinition> Skins(string name, string owners, string owner) => new Sheet<SkinDefinition>(name, s => s.id)
        .Says($"{owner}_SKIN_NAME_", $"{owner}_SKIN_ABOUT_").Attributes(s => s.Attributes).Refers("ownerId", owners, s => s.ownerId)
        .Rule("A skin needs a name, a description and a skinId.", s => s.name.Length > 0 && s.description.Length > 0 && s.skinId.Length > 0)
        .Rule("A sold skin needs a price and a currency of the game.", s => s.UnlockCondition != IDs.UNLOCK_BY_PAY || s is { UnlockConditionValue: > 0, CurrencyType: >= 0 and not IDs.CURRENCY_REAL })
        .Rule("A skin with an event needs a second price and currency.", s => s.EventType == -1 || s is { UnlockConditionValueEvent: > 0, CurrencyTypeEvent: >= 0 and not IDs.CURRENCY_REAL })
        .Rule((s, all) => s.BundlerPackBonded == -1 || all.Knows("Bundles") && all.Has("Bundles", s.BundlerPackBonded) ? null : $"There is no bundle {s.BundlerPackBonded}.")
        .Whole(rows => rows.Select(s => (s.ownerId, s.rarity)).Distinct().Count() == rows.Count ? null : "Skins of one owner need different rarities: they give the order.")
        .Whole(rows => rows.GroupBy(s => s.ownerId).FirstOrDefault(g => !g.Any(s => s.skinId == "common" && s.UnlockCondition == IDs.UNLOCK_BY_NONE)) is { } owner
            ? $"Owner {owner.Key} has no free skin \"common\"." : null);
}
