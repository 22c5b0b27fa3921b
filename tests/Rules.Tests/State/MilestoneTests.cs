/*
 * Claims each milestone twice in each of two runs over one store, and expects the rewards of a
 * single claim.
 */
namespace Varrow.Rules.Tests;

public class MilestoneTests
{
    [Fact]
    public void A_stage_pays_once_however_often_it_is_reached()
    {
        var store = new MemoryStore();
        for (var round = 0; round < 2; round++)
        {
            using var run = new GameRun(store);
            var (goals, wallet) = (run.Data.challengeGroup, run.Data.currencyGroup);
            run.Mode.resetGame(false);
            run.Mode.CurrentStageData.matchInfo(1, 25, 0);
            foreach (var milestone in goals.GetBreakableMilestones())
                for (var claim = 0; claim < 2; claim++) milestone.Claim(-1);
            // The second round loads the first one's purse from the store, so the same sums show
            // that nothing was paid again.
            Assert.Equal((2000, 50), (wallet.GetValue(IDs.CURRENCY_GOLD).ToInt(), wallet.GetNumberValue(IDs.CURRENCY_GEM)));
            Assert.True(run.Data.gamePlayGroup.prestigeUnlocked);
            run.Data.saveGame();
        }
    }
}
