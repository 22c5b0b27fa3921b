/*
 * Checks which lessons and lesson steps count as finished, above all after the game is opened
 * again. Two tests save in a first GameRun and read in a second one on the same MemoryStore, and
 * the first must be closed before the second opens. The third runs load and postLoad by hand on
 * progress that was set directly.
 */
namespace Varrow.Rules.Tests;

public class LessonRecordTests
{
    [Fact]
    public void A_lesson_and_the_gifts_of_its_steps_are_kept()
    {
        var store = new MemoryStore();
        using (var first = new GameRun(store))
        {
            var finished = first.Hear<TutorialFinishedEvent>();
            var records = first.Data.tutFlowsGroup;
            // Step 100 is saved a second time after 200, which must not undo step 200.
            foreach (var step in (int[])[100, 200, 100]) records.GetTutorial(TutFlowsGroup.TUT_4_BUILDING)!.SaveStep(step);
            foreach (var lesson in (int[])[TutFlowsGroup.TUT_3_RANK_UP, TutFlowsGroup.TUT_3_RANK_UP, 160]) records.Finish(lesson);
            // A lesson finished twice is reported twice, but 160 sends no such event. After the
            // reload 160 does count as finished, though it is missing from the completed lessons,
            // where 30 stands once.
            Assert.Equal([30, 30], finished.Select(static e => e.tutorial));
            first.Data.saveGame();
        }
        using var second = new GameRun(store);
        var kept = second.Data.tutFlowsGroup;
        Assert.Equal([30], kept.GetTutorialsCompleted().Select(static lesson => lesson.getId()));
        Assert.True(kept.GetTutorial(TutFlowsGroup.TUT_4_BUILDING)!.IsStepFinished(200));
        Assert.True(kept.IsFinished(160));
        kept.Reset(TutFlowsGroup.TUT_3_RANK_UP);
        Assert.False(kept.IsFinished(TutFlowsGroup.TUT_3_RANK_UP));
    }

    [Fact]
    public void A_player_from_before_the_lessons_is_taught_only_what_he_has_not_used()
    {
        using var game = new GameRun();
        Assert.Empty(game.Data.tutFlowsGroup.GetTutorialsCompleted());

        game.Data.leadersGroup.GetLeaders()[0].levelUpTo(5);
        game.Data.buildingGroup.tavernData.rank = 2;
        // Loading again makes the records look at the progress. Level 5 stands for the lessons on
        // tapping and upgrading, tavern rank 2 for the one on building. The rank-up lesson stays
        // open, as no hero was ranked up.
        game.Data.tutFlowsGroup.load();
        game.Data.tutFlowsGroup.postLoad();
        Assert.Equal([TutFlowsGroup.TUT_1_TAP, TutFlowsGroup.TUT_2_UPGRADE, TutFlowsGroup.TUT_4_BUILDING], game.Data.tutFlowsGroup.GetTutorialsCompleted().Select(static lesson => lesson.getId()));
    }

    [Fact]
    public void Who_has_been_home_needs_no_lesson_of_the_first_journey()
    {
        var store = new MemoryStore();
        using (var first = new GameRun(store))
        {
            first.Data.tutFlowsGroup.Finish(TutFlowsGroup.TUT_1_TAP);
            // Only the first lesson is finished by hand. The other two in the result, upgrade and
            // prestige, follow from the counted prestige when the save is loaded.
            first.Data.playTrackingGroup.CountPrestige();
            first.Data.saveGame();
        }
        using var second = new GameRun(store);
        Assert.Equal([TutFlowsGroup.TUT_1_TAP, TutFlowsGroup.TUT_2_UPGRADE, TutFlowsGroup.TUT_6_PRESTIGE], second.Data.tutFlowsGroup.GetTutorialsCompleted().Select(static lesson => lesson.getId()));
    }
}
