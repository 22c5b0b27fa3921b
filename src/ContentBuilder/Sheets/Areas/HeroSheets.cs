/*
 * Declares the sheets for heroes, the skill tree and equipment. Their sizes hang together: the
 * number of heroes sets how many skills and pieces there must be, and heroId and HeroId point back
 * to the Heroes sheet. The attribute checks come from AttributeRules; WrongSign adds one for
 * skills, where the right sign depends on the attribute and sometimes on the skill.
 */
using static Varrow.ContentBuilder.AttributeRules;

namespace Varrow.ContentBuilder;

/// <summary>Heroes, their skills and their gear.</summary>
internal static class HeroSheets
{
    /// <summary>
    /// With 8 heroes and 3 slots, equipment ids run from 0 to 23. Another hero needs new rows in
    /// all three sheets.
    /// </summary>
    private const int Heroes = 8, Slots = 3;

    /// <summary>
    /// The names passed to Attributes are the extra fields allowed in that sheet; any other filled
    /// one is reported. Skill slots 0 to 2 are the active ones and need a cooldown and a type. The
    /// slots are compared without sorting, so the rows of a hero must stand in slot order. For
    /// equipment, values may be null, but a given list needs one entry for each craftable rarity.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<HeroDataHelper>("Heroes", h => h.ID).Exactly(Enumerable.Range(0, Heroes)).Says("HERO_NAME_")
            .Attributes(h => h.Attributes).Weapons(h => h.Attributes)
            .Needs(h => h.Attributes, IDs.ATT_BASE_HP, IDs.ATT_BASE_MOVE_SPD, IDs.ATT_BASE_LEVEL_UP_COST, IDs.ATT_BASE_MELEE_ATTACK)
            .Between("DefaultRarity", IDs.RARITY_COMMON, IDs.RARITY_LEGENDARY, h => h.DefaultRarity)
            .Whole(rows => rows.Any(h => h.IsDefault) ? null : "One hero at least must be there from the start."),

        new Sheet<SkillDefinition>("SkillTree", s => s.id).Exactly(Enumerable.Range(0, Heroes * SkillTreeGroup.SkillsOfHero))
            .Attributes(s => s.Attributes, nameof(AttributeParse.unlock), nameof(AttributeParse.increase)).Refers("heroId", "Heroes", s => s.heroId)
            .Says("HERO_SKILL_NAME_", "HERO_SKILL_DESCRIPTION_")
            .Between("maxLevel", 1, 100, s => s.maxLevel).Between("rankRequirement", 1, 100, s => s.rankRequirement)
            .Rule("A skill can have 8 attributes.", s => s.Attributes.Count <= 8)
            .Rule((s, _) => s.skillSlot < 3 ? Lacking(s.Attributes, IDs.ATT_COMMON_COOL_DOWN) : null)
            .Rule("An active skill needs ATT_SKILL_TYPE.", s => s.skillSlot >= 3 || s.Attributes.Exists(a => a.id == IDs.ATT_SKILL_TYPE))
            .Rule((s, _) => WrongSign(s))
            .Whole(rows => rows.GroupBy(s => s.heroId).FirstOrDefault(g => !g.Select(s => s.skillSlot).SequenceEqual(Enumerable.Range(0, SkillTreeGroup.SkillsOfHero))) is { } hero
                ? $"The skills of hero {hero.Key} must fill the slots 0 to {SkillTreeGroup.SkillsOfHero - 1} in this order." : null),

        new Sheet<EquipmentDefinition>("Equipment", e => e.ID).Exactly(Enumerable.Range(0, Heroes * Slots))
            .Attributes(e => e.Attributes, nameof(AttributeParse.values)).Refers("HeroId", "Heroes", e => e.HeroId)
            .Says("EQUIPMENT_NAME_").Says(e => e.Attributes.Select(a => $"ATTRIBUTE_BONUS_{a.id}"))
            .Between("Slot", IDs.SLOT_WEAPON, IDs.SLOT_ACCESSORY, e => e.Slot)
            .Rule($"RankRequirements needs {CommonSheets.CraftableRarities} ranks that do not fall.",
                e => e.RankRequirements.Length == CommonSheets.CraftableRarities && e.RankRequirements.SequenceEqual(e.RankRequirements.Order()))
            .Rule($"Values by rarity must be {CommonSheets.CraftableRarities}.", e => e.Attributes.All(a => a.values == null || a.values.Length == CommonSheets.CraftableRarities))
            .Whole(rows => rows.Select(e => (e.HeroId, e.Slot)).Distinct().Count() == rows.Count ? null : "Two pieces share a hero's slot."),
    ];

    /// <summary>Some skills subtract a value, others add it.</summary>
    private static string? WrongSign(SkillDefinition skill)
    {
        // Stops at the first wrong attribute; a skill without attributes passes.
        foreach (var a in skill.Attributes)
        {
            // && binds before ||: slowing is negative in every skill, armour reduction just in
            // ARMOR_BREAK.
            var negative = a.id == IDs.ATT_SKILL_SLOW_MOVE_SPEED || a.id == IDs.ATT_SKILL_ARMOR_REDUCTION && skill.id == IDs.ARMOR_BREAK;
            // Compares two truths, below 0 and expected below 0. A slow of -0.3 passes, while 0.3
            // is reported.
            if (a.value < 0 != negative) return $"{IdNames.OfAttribute(a.id)} must be {(negative ? "below" : "above")} 0 in this skill.";
        }
        return null;
    }
}
