/*
 * Checks how buildings are upgraded, paid for, hurried, cancelled and given away, and what the
 * castle and hidden gifts yield. Each test starts a GameRun on an in-memory store and a manual
 * clock, so hours can pass at once. The tests act on the game's own buildings, or on a small one
 * from House where build time and price must be known. Store and clock outlive the game, which
 * lets one test close it and open it again.
 */
using static Varrow.Rules.BuildingGroup;

namespace Varrow.Rules.Tests;

public sealed class BuildingTests : IDisposable
{
    private const int Plenty = 100000;

    private readonly MemoryStore store = new();
    private readonly ManualTime time = new();
    /// <summary>
    /// Replaced when a test closes and reopens the game; Dispose then ends the latest one.
    /// </summary>
    private GameRun game;

    public BuildingTests()
    {
        game = new GameRun(store, time);
        Wallet.addBrick(Plenty);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looked up anew on each use, like the properties below, so that they lead to the current game
    /// after it has been replaced.
    /// </summary>
    private BuildingGroup Home => game.Data.buildingGroup;
    private BuildingTavernData Tavern => Home.tavernData;
    private CurrencyGroup Wallet => game.Data.currencyGroup;
    private int Bricks => Wallet.GetNumberValue(IDs.CURRENCY_BRICK);

    private static BuildingData House(int buildTime, bool canBeBought = true) =>
        new(new BuildingDefinition { id = 9, unlockByPay = canBeBought }, [new TavernRankDataHelper { Cost = 10, BuildTime = buildTime }]);

    [Fact]
    public void Castle_and_tavern_stand_from_the_start()
    {
        Assert.Equal([(0, 0), (1, 1), (2, 1), (3, 0), (4, 0), (5, 0)], Home.GetBuildings().Select(building => (building.getId(), building.rank)));
        Assert.Equal((true, -1, false), (Home.rooftop.IsMaxRank(), Home.rooftop.GetUpgradeCost(), Home.rooftop.CanUpgrade()));
    }

    [Fact]
    public void One_building_grows_at_a_time()
    {
        var order = new List<string>();
        Tavern.onStartUpgrade += () => order.Add("start");
        Tavern.onRankChanged += () => order.Add($"rank {Tavern.rank}, {Tavern.isUpgrading}");
        Tavern.onUpgradeCompleted += () => order.Add($"done, {Tavern.isUpgrading}");
        var price = Tavern.GetUpgradeCost();

        Assert.True(Tavern.Upgrade());
        Assert.Equal((Plenty - price, Tavern), (Bricks, Home.GetUpgradingBuilding()));
        Assert.False(Home.castleData.CanUpgrade());
        while (Tavern.isUpgrading) Tavern.SpeedUpgrade(true);

        // The rank changes while isUpgrading is still true, so a handler of onRankChanged does not
        // yet see the building as free. By onUpgradeCompleted it is.
        Assert.Equal(["start", "rank 2, True", "done, False"], order);
        Assert.True(Home.castleData.CanUpgrade());
    }

    [Fact]
    public void A_cancelled_upgrade_gives_its_price_back()
    {
        Assert.True(Tavern.Upgrade());
        Assert.True(Tavern.CancelUpgrading());
        Assert.False(Tavern.CancelUpgrading());
        // Playing on shows that the cancelled upgrade does not come through later.
        game.Play(200);
        Assert.Equal((Plenty, 1), (Bricks, Tavern.rank));
    }

    [Fact]
    public void An_upgrade_goes_on_while_the_game_is_closed()
    {
        Tavern.Upgrade();
        // Saved while the upgrade runs. The clock then moves with no game open, so the new game
        // has to find from the store and the time that the upgrade is over.
        game.Data.saveGame();
        game.Dispose();
        time.Advance(3600);
        game = new GameRun(store, time);
        game.Play(2);
        Assert.Equal((2, false), (Tavern.rank, Home.IsUpgrading()));
    }

    /// <summary>
    /// Each begun block of 300 seconds costs 25 gems: 301 seconds are 2 blocks and 50 gems, 901 are
    /// 4 blocks and 100. Speeding up costs the same up to 75 and stays there at 901 seconds.
    /// </summary>
    [Theory]
    [InlineData(1, 25, 25)]
    [InlineData(300, 25, 25)]
    [InlineData(301, 50, 50)]
    [InlineData(900, 75, 75)]
    [InlineData(901, 100, 75)]
    public void Gems_buy_time_in_blocks(int seconds, int finish, int speedUp)
    {
        var house = House(seconds);
        Assert.True(house.Upgrade());
        Assert.Equal((finish, speedUp), (house.GetInstantFinishCost(), house.GetSpeedUpradeCost()));

        // One gem short is refused. The 0 at the end shows that the refusal took nothing and that
        // the price was paid once.
        Wallet.addGem(finish - 1);
        Assert.False(house.InstantFinish());
        Wallet.addGem(1);
        Assert.True(house.InstantFinish());
        Assert.Equal((1, 0, 0), (house.rank, house.GetInstantFinishCost(), Wallet.GetNumberValue(IDs.CURRENCY_GEM)));
    }

    [Fact]
    public void Without_a_build_time_it_is_done_at_once()
    {
        var house = House(0);
        Assert.True(house.Upgrade());
        Assert.Equal((1, false), (house.rank, house.isUpgrading));
        Assert.False(House(0, canBeBought: false).CanUpgrade());
    }

    /// <summary>
    /// The first Unlock ends the paid upgrade, gives rank 1 and returns the 10 bricks. The second
    /// changes nothing, so neither rank nor refund comes twice.
    /// </summary>
    [Fact]
    public void A_building_that_is_given_while_it_is_bought_gives_one_rank_and_the_bricks_back()
    {
        var house = House(60);
        house.Upgrade();
        house.Unlock();
        house.Unlock();
        // Longer than the build time of 60, so an upgrade that was still running would have ended
        // by now.
        game.Play(65);
        Assert.Equal((1, false, Plenty), (house.rank, house.isUpgrading, Bricks));
    }

    [Fact]
    public void Another_building_can_be_asked_for()
    {
        Tavern.rank = 3;
        var castle = Assert.Single(Tavern.GetNextUpgradeRequirement());
        Assert.Equal("Requirements\n<color=#FF2B2BFF>Castle rank 2</color>\n", Tavern.GetUpgradeRequirementMessage());
        Assert.False(Tavern.CanUpgrade());

        // The requirement refers to the castle itself, so raising its rank here is enough to meet
        // it and to change the color of the message.
        castle.building.rank = castle.levelRequired;
        Assert.Contains("#00FF6BFF", Tavern.GetUpgradeRequirementMessage(), StringComparison.Ordinal);
        Assert.True(Tavern.CanUpgrade());
    }

    [Fact]
    public void A_video_helps_every_ten_minutes()
    {
        Assert.False(Tavern.CanSpeedUpByAds());
        Tavern.Upgrade();
        Assert.True(Tavern.CanSpeedUpByAds());
        var now = ServerManager.GetCurrentTime()!.Value;
        // More than 600 seconds must have passed: exactly 600 is too soon, 601 will do. A time
        // that lies an hour ahead, as after a clock was set back, does not block the video.
        foreach (var (secondsAgo, expected) in new[] { (600, false), (601, true), (-3600, true) })
        {
            Tavern.lastTimeWatchAd = now.AddSeconds(-secondsAgo);
            Assert.Equal(expected, Tavern.CanSpeedUpByAds());
        }
    }

    [Fact]
    public void The_highest_rank_of_the_castle_is_worth_no_less_than_the_one_before()
    {
        var seconds = Enumerable.Range(0, 12).Select(Home.castleData.GetMaxOfflineSeconds).ToList();
        Assert.Equal(seconds.Order(), seconds);
        // Rank 0 gives no slots, and rank 99 gives as many as rank 10.
        Assert.Equal([0, Home.magicLabData.GetMaxNormalSlotAtRank(10)], new[] { 0, 99 }.Select(Home.magicLabData.GetMaxNormalSlotAtRank));
    }

    /// <summary>As the sheet has them: the first row is that of the locked castle, and the last one leads to four hours.</summary>
    [Fact]
    public void A_greater_castle_pays_for_a_longer_time_away()
    {
        // Skip drops the row of the locked castle, so hours[0] belongs to rank 1, and the appended
        // 4 to the rank after the last row.
        var hours = ParserUtils.readSheet<CastleRankDataHelper>("Data/Castle").Skip(1).Select(row => row.MaxOfflineSeconds / 3600f).Append(4).ToList();
        for (var rank = 1; rank <= hours.Count; rank++)
        {
            Home.castleData.rank = rank;
            Assert.Equal(hours[rank - 1], game.Mode.getMaxOfflineSeconds() / 3600f);
        }
    }

    [Fact]
    public void Looking_for_a_hidden_gift_does_not_use_it_up()
    {
        var found = game.Hear<OpenHiddenObject>();
        var limited = game.Data.giftGroup.FindLimitedBuildingGift();
        // HasGift just looks: after 1000 calls the limited gift can still spawn. TakeGift is what
        // uses a gift up, and once the longest interval has passed there is one again.
        for (var i = 0; i < 1000; i++) Assert.True(Home.HasGift());
        Assert.True(limited.CanSpawn());

        Assert.NotNull(Home.TakeGift(IDs.BUILDING_MINE));
        Assert.Equal(IDs.BUILDING_MINE, Assert.Single(found).buildingId);
        Assert.False(Home.HasGift());
        game.Play(Constants.BUILDING_REWARD_INTERVAL_MAX + 2);
        Assert.True(Home.HasGift());
    }
}
