/*
 * Checks the rarities and attributes on which crafting, gear and the attribute texts rest.
 * CraftableRarities is shared with the equipment rules in HeroSheets, so a change there also
 * changes how many values each piece must list.
 */
namespace Varrow.ContentBuilder;

/// <summary>What the sheets of many areas refer to.</summary>
internal static class CommonSheets
{
    /// <summary>From common to legendary; nothing mythical can be made.</summary>
    public const int CraftableRarities = 5;

    /// <summary>
    /// Rarities have the ids 0 to 5, and Take(5) after sorting by id leaves the last out of the
    /// rising craft costs. With a craftEquipmentCeil of 10, the uncommon elementValue must be at
    /// least 5, because 2 x 5 just covers it.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<RarityDefinition>("Rarities", r => r.id).Exactly(Enumerable.Range(0, CraftableRarities + 1)).Says("RARITY_NAME_")
            .Rule("craftMultiplier must be above 0.", r => r.craftMultiplier > 0)
            .Rule("Numbers cannot be below 0.", r => Math.Min(Math.Min(r.elementValue, r.breakEquipmentCost), Math.Min(r.craftEquipmentCost, r.rollArtifactChance)) >= 0)
            .Rule("rollArtifactChance must be above 0 for what artifacts can roll.", r => r.id == IDs.RARITY_MYTHICAL || r.rollArtifactChance > 0)
            .Rule("Two uncommon elements must be enough for a piece: the first lesson at the smithy brings no more.",
                r => r.id != IDs.RARITY_UNCOMMON || 2 * r.elementValue >= r.craftEquipmentCeil)
            .Rising("craftEquipmentCeil x craftMultiplier must rise from rarity to rarity.",
                rows => rows.OrderBy(r => r.id).Take(CraftableRarities).Select(r => r.craftEquipmentCeil * r.craftMultiplier)),

        new Sheet<AttributeDefinition>("Attributes", a => a.id)
            .Rule("There is no such attribute.", a => IdNames.IsAttribute(a.id))
            .Rule("An attribute needs a name and a bonus line with {0}.", a => a.name.Length > 0 && a.shortDesc.Contains("{0}")),
    ];
}
