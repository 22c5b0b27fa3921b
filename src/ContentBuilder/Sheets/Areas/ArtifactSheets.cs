/*
 * Declares the sheets for normal, mythical and starter artifacts together with the checks on their
 * rows. Rules look at one row, Whole at all rows of a sheet, where null means no complaint.
 * Starter rows point at normal attributes by attId.
 */
namespace Varrow.ContentBuilder;

/// <summary>What artifacts can roll.</summary>
internal static class ArtifactSheets
{
    /// <summary>Attributes that take percents off something: at 100 nothing would be left.</summary>
    private static readonly int[] Cuts =
    [
        IDs.ATT_ARTIFACT_ENEMY_DAMAGE, IDs.ATT_ARTIFACT_BOSS_DAMAGE, IDs.ATT_ARTIFACT_ENEMY_HEALTH, IDs.ATT_ARTIFACT_BOSS_HEALTH,
        IDs.ATT_ARTIFACT_HERO_SKILL_COOLDOWN, IDs.ATT_ARTIFACT_FREECHEST_COOLDOWN, IDs.ATT_ARTIFACT_FAIRY_COOLDOWN,
        IDs.ATT_ARTIFACT_HERO_UPGRADE_COST, IDs.ATT_ARTIFACT_KING_UPGRADE_COST,
    ];

    /// <summary>
    /// An attribute listed in Cuts fails with a maximumValue of 0 or 100, while others may have
    /// any. Rarities from 0 up to, but not including, CraftableRarities each need two rollable
    /// rows, so changing that constant changes this check and the size of the starter lists.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<N_ArtfiactAttribute>("NormalAttributes", a => a.attId)
            .Says(Words)
            .Rule("cost must be above 0.", a => a.cost > 0)
            .Between("rarity", IDs.RARITY_COMMON, IDs.RARITY_LEGENDARY, a => a.rarity).Between("group", IDs.AG_GLOABAL, IDs.AG_POWERUP, a => a.group)
            .Rule("What this attribute cuts needs a maximumValue below 100.", a => !Cuts.Contains(a.attId) || a.maximumValue is > 0 and < 100)
            .Whole(rows => Enumerable.Range(0, CommonSheets.CraftableRarities).All(r => rows.Count(a => a.rollable && a.rarity == r) >= 2)
                ? null : "Every rarity needs several rollable attributes."),

        new Sheet<M_ArtifactAttribute>("MythicalAttributes", a => a.attId)
            .Says(Words)
            .Rule("A mythical artifact that cannot be rolled leaves a slot empty for ever.", a => a.rollable),

        new Sheet<StarterArtifact>("StarterArtifacts").Refers("attId", "NormalAttributes", a => a.attId)
            .Whole(rows => IsStart(rows, a => a.firstRoll) && IsStart(rows, a => a.secondRoll) && IsStart(rows, a => a.firstReroll)
                ? null : $"Each of the three lists needs 1 to {CommonSheets.CraftableRarities} different attributes."),
    ];

    private static bool IsStart(IReadOnlyList<StarterArtifact> rows, Func<StarterArtifact, bool> chosen)
    {
        // The ids 3, 5, 3 fail, as three rows hold only two different ids; an empty list fails
        // too.
        var ids = rows.Where(chosen).Select(a => a.attId).ToList();
        return ids.Count is >= 1 and <= CommonSheets.CraftableRarities && ids.Distinct().Count() == ids.Count;
    }

    /// <summary>An artifact is called by its last attribute.</summary>
    private static IEnumerable<string> Words(ArtifactAttribute row) => [$"ATTRIBUTE_NAME_{row.attId}", $"ATTRIBUTE_BONUS_{row.attId}"];
}
