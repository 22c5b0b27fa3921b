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
        var journeys = new JourneyLog(game);
        var player = new MousePlayer(game) { HomeFromStage = JourneyLog.Goal, Errand = new Errands(game).Choose };
        player.PlayUntil(static p => p.Stage >= 12, 3600);
        Assert.True(player is { BossesLost: > 0, BossesTriedAgain: > 0 });
        player.PlayUntil(static p => p is { TimesHome: 1, Stage: > 1 } && p.KingsChosen >= 2, 7200);
        Assert.InRange(game.Data.artifactGroup.GetAttributeValue(IDs.ATT_ARTIFACT_SKIP_WAVE_CHANCE), 75, 80);      // each roll has its luck
        foreach (var lesson in Taught) Assert.True(game.Data.tutFlowsGroup.IsFinished(lesson), $"Lesson {lesson} was never learnt.");

        player.PlayUntil(_ => journeys.Finished == 2, 1800);
        Assert.InRange(journeys.Bosses, 5, 29);
    }
}
