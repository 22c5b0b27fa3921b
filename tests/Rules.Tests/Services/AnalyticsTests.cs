/*
 * Checks which analytics events are sent for a stage and how their names are built. Events are
 * read from the log, where they appear as lines starting with "Event ", so logging has to be
 * switched on before the stage is set.
 */
namespace Varrow.Rules.Tests;

public class AnalyticsTests
{
    [Theory]
    [InlineData(10, "Event first_day_pass_stage_10", "Event pass_stage_10")]
    [InlineData(11)]
    public void The_first_stages_are_counted_and_those_of_the_first_day_twice(int stage, params string[] expected)
    {
        using var game = new GameRun();
        var lines = new List<string>();
        game.World.Log.Written += (_, line) => lines.Add(line);
        DevSetting.EnableLog = true;
        game.Mode.setCurrentStage(stage);
        Assert.Equal(expected, lines.Where(line => line.StartsWith("Event ", StringComparison.Ordinal)));
    }

    [Fact]
    public void Names_are_written_without_blanks_and_capitals()
    {
        // Blanks become underscores and capitals small letters, but the apostrophe stays. Lesson
        // 130 has no name, so its event ends in the bare underscore.
        Assert.Equal("use_free_chest_king's_chest", AnalyticConstants.Of(AnalyticConstants.USE_FREE_CHEST, "King's Chest"));
        Assert.Equal("finished_tutorial_", AnalyticConstants.Of(AnalyticConstants.FINISH_TUTORIAL, AnalyticConstants.TutorialName(130)));
    }
}
