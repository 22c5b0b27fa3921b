/*
 * Checks that a milestone, the reward for reaching a stage, is paid once and stays open until the
 * player claims it. The tests reach a stage with CurrentStageData.matchInfo and then ask
 * challengeGroup which milestones can be claimed or have been passed. The first test climbs twice
 * on the same store, so the claims have to survive saving and loading.
 */
namespace Varrow.Rules.Tests;

public class MilestoneTests
{
    [Fact]
    public void A_stage_pays_once_however_often_it_is_reached()
    {
        var (store, gems) = (new MemoryStore(), 0);
        for (var round = 0; round < 2; round++)
        {
            using var run = new GameRun(store);
            var (goals, wallet) = (run.Data.challengeGroup, run.Data.currencyGroup);
            run.Mode.resetGame(false);
            run.Mode.CurrentStageData.matchInfo(1, 30, 0);
            var reached = goals.GetBreakableMilestones();
            // The expected sum is fixed in the first round. In the second the wallet must still
            // hold just that sum, so neither the doubled claims nor the new climb may pay again.
            if (round == 0) gems = reached.Where(m => m.baseData is { rewardType: IDs.REWARD_TYPE_CURRENCY, rewardId: IDs.CURRENCY_GEM }).Sum(m => m.baseData.rewardAmount);
            foreach (var milestone in reached)
                for (var claim = 0; claim < 2; claim++) milestone.Claim(-1);
            Assert.NotEqual(0, gems);
            Assert.Equal(gems, wallet.GetNumberValue(IDs.CURRENCY_GEM));
            Assert.True(run.Data.gamePlayGroup.prestigeUnlocked);
            run.Data.saveGame();
        }
    }

    /// <summary>One that is not to be seen is paid at once, and those before it still wait for the player.</summary>
    [Fact]
    public void What_the_player_has_not_claimed_yet_does_not_count_as_passed()
    {
        using var run = new GameRun();
        var goals = run.Data.challengeGroup;
        run.Mode.CurrentStageData.matchInfo(1, 30, 0);
        Assert.NotEmpty(goals.GetBreakableMilestones());
        Assert.Contains(goals.GetMilestones(), static milestone => milestone.finished);
        Assert.Empty(goals.ClaimPassedMilestones());
    }

    [Fact]
    public void The_very_first_milestone_counts_for_the_way_home()
    {
        using var run = new GameRun();
        var goals = run.Data.challengeGroup;
        // Null means that none is passed. The first milestone sits at index 0, which must not be
        // mistaken for none.
        Assert.Null(goals.GetLastestPassedMilestone());
        goals.GetMilestones()[0].Claim(-1);
        Assert.Same(goals.GetMilestones()[0], goals.GetLastestPassedMilestone());
    }
}
