/*
 * Covers the mine: a miner fills one load over his mining time, holds it until it is collected,
 * and stops while the building is being upgraded. Time moves with game.Play while the game is open
 * and with Time.Advance while it is closed; a second GameRun on the same store and clock then
 * picks up what has happened. Rank decides the size of a load and which resources are mined.
 */
namespace Varrow.Rules.Tests;

public sealed class MineTests : IDisposable
{
    private const int Crystal = IDs.CURRENCY_CRYSTAL, Food = IDs.CURRENCY_FOOD, Brick = IDs.CURRENCY_BRICK;

    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    private BuildingMineData Mine => game.Data.buildingGroup.mineData;

    [Fact]
    public void A_miner_holds_his_load_until_it_is_taken()
    {
        // A locked mine answers with false and zeros; asking it for a load must not throw.
        Assert.Equal((false, 0f, 0), (Mine.CanCollect(Crystal), Mine.GetMiningProgress(Crystal), Mine.CollectMinedResource(Crystal)));
        Mine.Unlock();
        var (load, seconds) = (Mine.GetMiningRate(Crystal), Mine.GetMiningTime(Crystal));
        game.Play(seconds / 2);
        Assert.Equal(0.5f, Mine.GetMiningProgress(Crystal), 0.01f);
        game.Play(seconds * 2);

        // Two and a half mining times have passed, yet there is one load: progress stops at 1 and
        // the second collecting gives 0. The tuple is evaluated from left to right, so progress is
        // read before the load is taken.
        Assert.Equal((1f, load, 0), (Mine.GetMiningProgress(Crystal), Mine.CollectMinedResource(Crystal), Mine.CollectMinedResource(Crystal)));
        Assert.Equal(load, game.Data.currencyGroup.GetNumberValue(Crystal));
        Assert.Equal((0f, 0f), (Mine.GetMiningProgress(Crystal), Mine.GetMiningProgress(Food)));
    }

    [Fact]
    public void A_load_that_waits_pays_what_it_shows_though_the_mine_has_grown()
    {
        Mine.Unlock();
        game.Play(Mine.GetMiningTime(Crystal) + 2);
        var load = Mine.GetMiningRate(Crystal);
        Mine.rank = 9;
        Assert.NotEqual(load, Mine.GetMiningRate(Crystal));
        // The pair is the load held and the size of a full one. While a load waits, both keep the
        // old rate; after collecting, the new rank's rate applies.
        Assert.Equal((load, load), Mine.GetLoad(Crystal));
        Assert.Equal(load, Mine.CollectMinedResource(Crystal));
        Assert.Equal((0, Mine.GetMiningRate(Crystal)), Mine.GetLoad(Crystal));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Everybody_rests_while_the_mine_is_rebuilt_and_then_goes_on(bool isCancelled)
    {
        game.Data.currencyGroup.addBrick(1000);
        Mine.Unlock();
        Mine.rank = 2;
        // The rank was set directly, without an upgrade, so the miners it opens up are put to work
        // by this call.
        Mine.CheckAvailableMiners();
        game.Play(300);
        var before = Mine.GetMiningProgress(Crystal);

        Assert.True(Mine.Upgrade());
        game.Play(30);
        Assert.Equal(before, Mine.GetMiningProgress(Crystal), 0.01f);
        if (isCancelled) Mine.CancelUpgrading();
        while (Mine.isUpgrading) Mine.SpeedUpgrade(true);

        game.Play(new[] { Crystal, Food, Brick }.Max(Mine.GetMiningTime) + 2);
        // Bricks are mined from rank 3, which is reached only if the upgrade from rank 2 was not
        // cancelled.
        Assert.Equal([true, true, !isCancelled], new[] { Crystal, Food, Brick }.Select(Mine.CanCollect));
    }

    [Fact]
    public void After_a_rebuilding_in_a_closed_game_the_work_has_gone_on()
    {
        game.Data.currencyGroup.addBrick(1000);
        Mine.Unlock();
        Assert.True(Mine.Upgrade());
        game.Data.saveGame();
        // This is long enough for the upgrade and one load at rank 2, with 60 seconds to spare.
        // The load is ready only if mining resumed when the upgrade ended, not when the game was
        // opened again.
        game.Time.Advance(Mine.GetUpgradeRemainSeconds() + Mine.GetMiningTimeAtRank(Crystal, 2) + 60);

        using var next = new GameRun(game.Store, game.Time);
        next.Play(2);
        Assert.True(next.Data.buildingGroup.mineData.CanCollect(Crystal));
    }
}
