/*
 * Measures the pace of a run and turns it into text. Note has to be called with every step, as it
 * moves the clock behind all times here and watches for losses and purchases. OnWave hears of each
 * new wave, closes the fight before it and records when stages were reached. Line gives the
 * figures since its last call and resets them; Summary looks at the whole run.
 */
using System.Globalization;

namespace Varrow.AutoPlay;

/// <summary>What a player would feel of the pace: how long stages and fights take, when there is something to buy, who loses.</summary>
public sealed class PlayReport
{
    public const string Head = "minute  stage  wave      gold  levels  lost  to bosses  fight, seconds (longest)  new wait to buy";

    /// <summary>They decide whether a new player stays.</summary>
    private const int FirstStages = 35;

    private readonly Playthrough game;
    private readonly Player player;
    /// <summary>A journey each: what artifacts it began with, and the seconds from there to each stage.</summary>
    private readonly List<(string Artifacts, SortedDictionary<int, float> Stages)> journeys = [("none", [])];
    private readonly List<string> bossFights = [];
    private readonly List<float> waits = [];
    private float seconds, journeyBegan, fightBegan, longestFight, fightTime, boughtAt, longestWait;
    private int losses, bossLosses, fights, firstBossLoss, bought;
    private int bossStage;
    private bool wasLost, isBossFight;

    public PlayReport(Playthrough game, Player player)
    {
        (this.game, this.player) = (game, player);
        journeys[0].Stages.Add(game.Mode.CurrentStageData.CurrentStage, 0);
        TGame.addListener<WaveChangeEvent>(OnWave);
    }

    public void Note(float step)
    {
        seconds += step;
        var isLost = game.Battle?.isGameState(GAME_STATE.LOST) == true;
        // Only the change into the lost state counts, or one defeat would be counted again at each
        // step that it lasts.
        if (isLost && !wasLost) CountLoss();
        wasLost = isLost;
        if (player.Purchases == bought) return;
        bought = player.Purchases;
        longestWait = Math.Max(longestWait, seconds - boughtAt);
        if (seconds <= 30 * 60) waits.Add(seconds - boughtAt);
        boughtAt = seconds;
    }

    /// <summary>The last minute. Its own longest fight and wait.</summary>
    public string Line(int minute)
    {
        var at = game.Mode.CurrentStageData;
        var levels = game.Data.heroesGroup.mHeroesList.Sum(hero => hero.getLevel()) + game.Data.leadersGroup.GetLeaders().Sum(king => king.getLevel());
        // The wait still running counts too, or a minute without a purchase would show 0.
        var wait = Math.Max(longestWait, seconds - boughtAt);
        // Levels and losses are totals so far, while the fights are those that ended since the
        // last call. With none, Math.Max makes the average 0.0 instead of dividing by zero.
        var text = string.Create(CultureInfo.InvariantCulture,
            $"{minute,6}{at.CurrentStage,7}{at.CurrentWave,4}/{at.TotalWave,-2}{game.Data.currencyGroup.GetDisplay(IDs.CURRENCY_GOLD),9}{levels,8}{losses,6}{bossLosses,11}{fightTime / Math.Max(1, fights),17:0.0} ({longestFight:0}){wait,17:0}");
        (longestFight, fightTime, fights, longestWait) = (0, 0, 0, 0);
        return text;
    }

    public string Summary()
    {
        var begin = journeys[0].Stages;
        // A stage lasts until the next is first reached: arrivals at 40 and 65 seconds give 25.
        // Without an arrival at the next stage it is left out.
        var first = begin.Where(stage => stage.Key <= FirstStages && begin.ContainsKey(stage.Key + 1))
            .Select(stage => string.Create(CultureInfo.InvariantCulture, $"{stage.Key}: {begin[stage.Key + 1] - stage.Value:0}"));
        return $"""
            The first stages, seconds: {string.Join(", ", first)}.
            {string.Join('\n', journeys.Select((journey, i) => $"Journey {i + 1}, artifacts: {journey.Artifacts}. Minutes to each stage: {Write(journey.Stages)}."))}
            First boss lost on stage {firstBossLoss}.
            Boss fights, seconds: {string.Join(", ", bossFights)}.
            Waits for the next level to buy in the first half hour, seconds: {Wait(0.5)} in the middle, {Wait(0.9)} for one in ten, {Wait(1)} at most.
            """;
    }

    private static string Write(SortedDictionary<int, float> stages) => string.Join(", ", stages.Where(stage => stage.Key % 10 == 0 || stage.Key == 5)
        .Select(stage => string.Create(CultureInfo.InvariantCulture, $"{stage.Key} after {stage.Value / 60:0.0}")));

    private string Wait(double share)
    {
        if (waits.Count == 0) return "-";
        waits.Sort();
        // The index is rounded down: of 12 sorted waits, the shares 0.5, 0.9 and 1 pick indexes 5,
        // 9 and 11.
        return waits[(int)((waits.Count - 1) * share)].ToString("0", CultureInfo.InvariantCulture);
    }

    private void CountLoss()
    {
        losses++;
        if (!game.Mode.CurrentStageData.isBossWave()) return;
        bossLosses++;
        if (firstBossLoss == 0) firstBossLoss = game.Mode.CurrentStageData.CurrentStage;
    }

    private void OnWave(WaveChangeEvent e)
    {
        // The list begins with one journey, so a count of 1 adds the second, whose times start
        // from zero.
        if (journeys.Count <= game.Data.playTrackingGroup.PrestigateCount)
        {
            journeys.Add((string.Join(", ", game.Data.artifactGroup.GetNorBonusesDescription().SelectMany(group => group.Value)), []));
            journeyBegan = seconds;
        }
        // TryAdd keeps the first arrival; later waves of the same stage change nothing.
        journeys[^1].Stages.TryAdd(e.stage, seconds - journeyBegan);
        if (fightBegan > 0)
        {
            // The next wave tells how the boss fight ended. Begun at 100 seconds on stage 10, it
            // reads "10: 30 lost" if the wave at 130 is still on stage 10, otherwise "10: 30".
            // This must come before bossStage is overwritten below.
            if (isBossFight) bossFights.Add(string.Create(CultureInfo.InvariantCulture, $"{bossStage}: {seconds - fightBegan:0}{(e.stage == bossStage ? " lost" : "")}"));
            fights++;
            fightTime += seconds - fightBegan;
            longestFight = Math.Max(longestFight, seconds - fightBegan);
        }
        fightBegan = seconds;
        (isBossFight, bossStage) = (e is { hasBoss: true, isBossWave: true }, e.stage);
    }
}
