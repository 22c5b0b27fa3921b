using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class MousePlayTests
{
    /// <summary>Those that every first run leads through: better gear and a pet need luck or time.</summary>
    private static readonly IEnumerable<int> Taught = TutFlowsGroup.All.Except([TutFlowsGroup.TUT_10_EVOLE_ITEM, TutFlowsGroup.TUT_15_PET]);

    [Theory]
    [InlineData(1920, 1080, "english")]
    [InlineData(1024, 768, "spanish")]
    public void Whoever_follows_the_lessons_gets_from_the_first_start_into_the_second_run(int width, int height, string language)
    {
        using var game = new Playthrough(RealContent.Pack, 1, hasLessons: true) { ChoosesKings = false };
        game.World.Input.ScreenSize = new Vector2(width, height);
        Localization.currentLanguage = language;
        var (journeys, errands) = (new JourneyLog(game), new Errands(game));
        var player = new MousePlayer(game) { HomeFromStage = JourneyLog.Goal, Errand = Choose };
        player.PlayUntil(p => p.Stage >= 12 && game.Mode.CurrentStageData.isBossWave() && game.Battle!.isGameRunning(), 3600);
        foreach (var hero in game.Data.heroesGroup.getUnlockedHeroes()) hero.SetCurrentRank(Math.Max(2, hero.rank));      // the first gear is for somebody of that rank
        game.Battle!.onTowerDestroy(GameCharacterType.ALLIES);
        player.PlayUntil(static p => p.BossesTriedAgain > 0, 1800);
        player.PlayUntil(static p => p is { TimesHome: 1, Stage: > 1 } && p.KingsChosen >= 2, 7200);
        Assert.True(game.Data.artifactGroup.GetAttributeValue(IDs.ATT_ARTIFACT_SKIP_WAVE_CHANCE) > 0, "The second journey begins without the artifact that skips waves.");
        foreach (var lesson in Taught) Assert.True(game.Data.tutFlowsGroup.IsFinished(lesson), $"Lesson {lesson} was never learnt.");

        var setOut = player.Seconds;
        player.PlayUntil(_ => journeys.Finished == 2, 7200);
        Assert.True(player.Seconds - setOut < 1800, "The second journey takes more than half an hour.\n" + journeys.Write());
        Assert.True(journeys.Bosses is >= 5 and < 30, "The second journey jumps over nearly all bosses, or over none.\n" + journeys.Write());

        // Before the lesson about the free place he does not leave the field on his own: it would break off.
        Button? Choose() => game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_14_EQUIP_HERO) ? errands.Choose() : null;
    }
}
