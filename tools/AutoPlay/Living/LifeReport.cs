/*
 * Turns the state of the game and the ledger into a table with one row for each day, and sums up
 * the flows. Line reads the current game data and the visits of the last day, and remembers in two
 * fields what it has already told. It therefore belongs once after each LiveDay: a second call
 * would show no income and no news. Summary changes nothing, but needs at least one finished day
 * to divide by.
 */
using System.Globalization;

namespace Varrow.AutoPlay;

/// <summary>A line for each day: how far the player is, what he has, what came in, and what was to do.</summary>
public sealed class LifeReport(Life life)
{
    /// <summary>
    /// These words stand over the columns that Line pads, so order and widths have to change
    /// together.
    /// </summary>
    public const string Head = "day stage   now home heroes  rank rarity kings pets floor castle tavern smith lab mine    power |   gems crystals   food bricks   drops | income: gems crystals   food bricks   drops | done/taken/begun a visit     wait  new";

    /// <summary>
    /// Gold is missing because the ledger records no flows of it. The order also fixes the places
    /// in the earned array and the widths in Line.
    /// </summary>
    private static readonly int[] Shown = [IDs.CURRENCY_GEM, IDs.CURRENCY_CRYSTAL, IDs.CURRENCY_FOOD, IDs.CURRENCY_BRICK, IDs.CURRENCY_HOLYDROP];
    /// <summary>
    /// Other features that a milestone unlocks are not told as news.
    /// </summary>
    private static readonly int[] Features = [IDs.FEATURE_SHOP, IDs.FEATURE_DAILY_GIFT, IDs.FEATURE_PRESTIGE, IDs.FEATURE_PET, IDs.FEATURE_DUNGEON_MODE, IDs.FEATURE_CASINO, IDs.FEATURE_DAILY_QUEST];

    private readonly HashSet<string> known = [];
    private readonly double[] earned = new double[Shown.Length];

    private static GameData Data => GameData.getInstance();

    public string Line()
    {
        var heroes = Data.heroesGroup.getUnlockedHeroes();
        var home = Data.buildingGroup;
        // Add is true only for a text not seen before, so this filters and remembers in one step.
        // The list makes sure that it runs just once.
        var news = Belongings().Where(known.Add).ToList();
        var (columns, visits) = (new List<string>(), string.Join(" ", life.Visits.Select(visit => $"{visit.Finished}/{visit.Collected}/{visit.Started}")));
        columns.Add(Text($"{life.Days,3}{Data.gamePlayGroup.HighestStage,6}{Data.gamePlayGroup.GameModeManager.NormalGame.currentStage,6}{Data.playTrackingGroup.PrestigateCount,5}"));
        columns.Add(Text($"{heroes.Count,7}{heroes.Average(hero => hero.rank),6:0.0}{heroes.Average(hero => hero.rarity),7:0.0}{Data.leadersGroup.GetUnlockedLeaders().Count,6}"));
        columns.Add(Text($"{Data.petsGroup.GetPets().Count(pet => pet.IsUnlocked()),5}{Data.arenaGroup.GetDungeonLevels().Count(floor => floor.IsCompleted),6}"));
        columns.Add(Text($"{home.castleData.rank,7}{home.tavernData.rank,7}{home.blacksmithData.rank,6}{home.magicLabData.rank,4}{home.mineData.rank,5}{Data.artifactGroup.GetTotalQP(),9:0} | "));
        for (var i = 0; i < Shown.Length; i++) columns.Add(Data.currencyGroup.GetDisplay(Shown[i]).PadLeft(i is 0 or 3 ? 6 : 8));
        columns.Add(" |         ");
        for (var i = 0; i < Shown.Length; i++)
        {
            // The ledger knows only totals: 500 gems after the first day and 800 after the second
            // give 300 here.
            var sum = life.Ledger.Sum(Shown[i], true);
            columns.Add(Text($"{sum - earned[i],7:0} "));
            earned[i] = sum;
        }
        // Max fails on an empty list, so a day must have been lived before.
        columns.Add(Text($"| {visits,-28}{life.Visits.Max(visit => visit.LongestWait),5:0}  {string.Join(", ", news)}"));
        return string.Concat(columns);
    }

    /// <summary>Where everything came from, and where it went.</summary>
    public string Summary() => string.Join('\n', Shown.Select((id, i) => $"{NameOf(id)} a day: {life.Ledger.Describe(id, life.Days)}"));

    /// <summary>
    /// The last case takes whatever is not named, so a currency added to Shown needs its own case
    /// here.
    /// </summary>
    private static string NameOf(int currency) => currency switch
    {
        IDs.CURRENCY_GEM => "gems",
        IDs.CURRENCY_CRYSTAL => "crystals",
        IDs.CURRENCY_FOOD => "food",
        IDs.CURRENCY_BRICK => "bricks",
        _ => "holy drops",
    };

    /// <summary>
    /// The text itself is what Line remembers. An artifact's text holds its roll count, so each
    /// further roll is news again.
    /// </summary>
    private static IEnumerable<string> Belongings()
    {
        foreach (var hero in Data.heroesGroup.getUnlockedHeroes()) yield return hero.getName();
        foreach (var king in Data.leadersGroup.GetUnlockedLeaders()) yield return king.getName();
        foreach (var building in Data.buildingGroup.GetBuildings().FindAll(building => building.IsUnlocked())) yield return building.GetName();
        foreach (var powerUp in Data.shopItemGroup.GetPowerUps(true)) yield return powerUp.GetName();
        foreach (var milestone in Data.challengeGroup.GetMilestones(IDs.REWARD_TYPE_UNLOCK_FEATURE).FindAll(milestone => milestone.finished && Features.Contains(milestone.baseData.rewardId)))
            yield return MilestoneNews.Of(milestone.GetReward()).Headline.ToLowerInvariant();
        foreach (var artifact in Data.artifactGroup.GetMythArtifacts(false)) yield return artifact.IsUnlock() ? Text($"{artifact.GetName()} {artifact.rollCount}") : Text($"mythical slot {artifact.getId() + 1}");
        // Gives each rank up to the highest, so a best hero who goes from 1 to 3 between two rows
        // brings both rank 2 and rank 3.
        var ranks = Data.heroesGroup.getUnlockedHeroes().Max(hero => hero.rank);
        for (var rank = 2; rank <= ranks; rank++) yield return $"rank {rank}";
    }

    /// <summary>
    /// Takes the unformatted text, since a plain string would already follow the machine's own
    /// culture.
    /// </summary>
    private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
