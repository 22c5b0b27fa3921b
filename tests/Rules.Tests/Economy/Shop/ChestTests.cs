/*
 * Checks how chests are opened for free, from stock and after enough videos, and what their reward
 * rows draw. xUnit makes a new instance of the class for each test, so each has a fresh game that
 * Dispose ends. Waiting is played by advancing the game's clock and then letting the game run for
 * a moment, so that it notices the time.
 */
namespace Varrow.Rules.Tests;

public sealed class ChestTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    private ShopItemGroup Shop => game.Data.shopItemGroup;
    /// <summary>
    /// Looked up at each use; First throws if no chest has such a countdown.
    /// </summary>
    private ChestData Timed => Shop.GetChests().First(chest => chest.HasFreeTimeCountdown());
    private ChestData Scored => Shop.GetChests().First(chest => chest.HasFreeScoreRecord());

    /// <summary>
    /// The ids 1, 3 and 4 match the ratios and amounts by position; chance is the number of draws.
    /// </summary>
    private static ChestRewardDefinition Row(int chance, int[] ratios, int[] amountsMin, int[] amountsMax) => new()
    {
        chance = chance, rewardType = IDs.REWARD_TYPE_CURRENCY, rewardIds = [1, 3, 4], ratios = ratios, amountsMin = amountsMin, amountsMax = amountsMax, rewardRarities = [-1],
    };

    [Fact]
    public void Each_draw_picks_by_weight()
    {
        // The weights 1, 0 and 3 give id 1 a quarter of 3000 draws, about 750, and id 3 none. The
        // list of highest amounts is one short, which must not break the draws of id 4.
        var rewards = Row(3000, [1, 0, 3], [1, 1, 5], [2, 2]).CalculateRewards();
        Assert.Equal(3000, rewards.Count);
        Assert.Equal([1, 4], rewards.Select(reward => reward.id).Distinct().Order());
        Assert.InRange(rewards.Count(reward => reward.id == 1), 650, 850);
        Assert.Equal([1, 2], rewards.Where(reward => reward.id == 1).Select(reward => reward.amount).Distinct().Order());
        // Without ratios nothing can be picked, so three draws give an empty list.
        Assert.Empty(Row(3, [], [], []).CalculateRewards());
    }

    [Fact]
    public void Every_chest_gives_something()
    {
        // Contents are drawn by chance, so each chest is opened twenty times.
        foreach (var chest in Shop.GetChests())
            for (var i = 0; i < 20; i++)
            {
                chest.AddToStock(1);
                Assert.NotEmpty(chest.ClamRewards());
            }
    }

    [Fact]
    public void A_free_chest_costs_nothing_and_comes_back()
    {
        var (chest, opened) = (Timed, game.Hear<OpenChestEvent>());
        chest.AddToStock(1);
        Assert.True(chest.IsFreeNow());
        Assert.NotNull(chest.Claim());
        // The free opening goes first: it leaves the stock at 1 and does not count as a use. The
        // second claim takes the stock, and the third finds neither.
        Assert.Equal((false, 1, 0), (chest.IsFreeNow(), chest.stockNumber, chest.usageCount));

        Assert.NotNull(chest.Claim());
        Assert.Equal((0, 1, 0), (chest.stockNumber, chest.usageCount, chest.totalBuy));
        Assert.Null(chest.Claim());
        Assert.Equal([chest.getId(), chest.getId()], opened.Select(e => e.id));

        game.Time.Advance(chest.baseData.freeConditionValue);
        game.Play(2);
        Assert.True(chest.CanBuyOrUse());
    }

    [Theory]
    [InlineData(25, 0.75)]
    [InlineData(100, 0)]
    public void An_artifact_shortens_the_wait(float bonus, double share)
    {
        game.Data.WearArtifact((IDs.ATT_ARTIFACT_FREECHEST_COOLDOWN, bonus));
        Timed.Claim();
        // A bonus of 25 leaves 75 % of the seconds, and 100 leaves none. The artifact is worn
        // before the claim that starts the wait.
        Assert.Equal((long)(Timed.baseData.freeConditionValue * share), Timed.GetRemainingCountdown());
    }

    [Fact]
    public void One_video_an_hour_counts()
    {
        var chest = Scored;
        // For this chest the free condition value is a number of videos, not seconds. Of two
        // scores in a row only the first counts, until the countdown has passed.
        for (var i = 0; i < chest.baseData.freeConditionValue; i++)
        {
            Assert.Equal((i, false), (chest.score, chest.IsFreeNow()));
            chest.AddScore(1);
            chest.AddScore(1);
            game.Time.Advance(Constants.CHEST_ADS_COUNTDOWN);
            game.Play(2);
        }
        Assert.True(chest.IsFreeNow());
        chest.Claim();
        Assert.Equal(0, chest.score);
    }
}
