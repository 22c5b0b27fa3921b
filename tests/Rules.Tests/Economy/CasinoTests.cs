/*
 * Checks the casino's rules through a running GameRun: drawn prizes wait in the save until they
 * are collected, a roll is paid either in tickets or in gems, and a prize's ratio sets how often
 * it is drawn. The first test hands one MemoryStore from run to run and calls saveGame, so that
 * the next run loads what the last one left.
 */
namespace Varrow.Rules.Tests;

public class CasinoTests
{
    [Fact]
    public void What_was_drawn_belongs_to_the_player_whenever_the_game_ends()
    {
        var store = new MemoryStore();
        List<CasinoRewardDefinition> drawn;
        using (var run = new GameRun(store))
        {
            var casino = run.Data.casinoGroup;
            run.Data.currencyGroup.addGem(125);
            casino.SetNumberOfRoulette(2);
            // Two wheels cost 125, against 50 for one and 225 for three, so the price is not a
            // multiple of the wheel count. The 125 gems granted above pay for exactly one roll.
            Assert.Equal(125, casino.GetRollingCost());
            drawn = casino.Roll()!;
            Assert.Equal([1, 2], drawn.Select(row => row.rank));
            Assert.Null(casino.Roll());
            Assert.Equal(0, run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
            run.Data.saveGame();
        }
        // The first reopening collects the two drawn prizes; the second must find none, so the
        // collecting itself has to be saved too.
        for (var start = 0; start < 2; start++)
        {
            using var run = new GameRun(store);
            var given = run.Data.casinoGroup.CollectWon();
            Assert.Equal(start == 0 ? drawn.Select(row => (row.rewardType, row.rewardAmount)) : [], given.Select(reward => (reward.type, reward.amount)));
            run.Data.saveGame();
        }
    }

    [Theory]
    [InlineData(1, 0, 50)]
    [InlineData(3, 2, 225)]
    [InlineData(3, 3, 0)]
    public void Tickets_pay_for_a_whole_roll_or_stay(int wheels, int tickets, int cost)
    {
        using var run = new GameRun();
        var casino = run.Data.casinoGroup;
        run.Data.currencyGroup.addGem(cost);
        casino.AddCasinoTicket(tickets);
        casino.SetNumberOfRoulette(wheels);
        Assert.Equal(cost, casino.GetRollingCost());
        Assert.NotNull(casino.Roll());
        // With 3 tickets for 3 wheels the cost is 0 and no ticket remains; with 2 tickets the full
        // 225 gems are charged and both tickets stay.
        Assert.Equal((cost == 0 ? tickets - wheels : tickets, wheels), (casino.CasinoTicket, casino.UsageCount));

        TGame.raiseEvent(new StartNewDayEvent(2, false));
        Assert.Equal(1, casino.NumberOfRoulettes);
    }

    [Fact]
    public void Each_prize_comes_as_often_as_it_weighs()
    {
        using var run = new GameRun();
        var casino = run.Data.casinoGroup;
        Assert.Equal(-1, casino.RandomReward([]));
        List<CasinoRewardDefinition> rows = [new() { ratio = 3 }, new() { ratio = 0 }, new() { ratio = 1 }];
        var drawn = Enumerable.Range(0, 4000).CountBy(_ => casino.RandomReward(rows)).ToDictionary();
        Assert.Equal([0, 2], drawn.Keys.Order());
        // Weights 3 and 1 lead to 4000 * 3 / 4 = 3000 expected hits with a standard deviation near
        // 27, so 150 either way leaves ample room for chance.
        Assert.InRange(drawn[0], 2850, 3150);
    }
}
