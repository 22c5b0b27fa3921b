/*
 * Checks the flash deals, which are drawn anew by time or for gems, and the free gifts that refill
 * beside them. Each test has its own game, made with the instance and ended by Dispose. Deals are
 * fetched from the shop again after each change, since a renewal or a newly owned item may alter
 * them.
 */
namespace Varrow.Rules.Tests;

public sealed class FlashDealTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    private ShopItemGroup Shop => game.Data.shopItemGroup;

    [Fact]
    public void One_deal_of_each_slot_gives_what_it_shows()
    {
        var slots = new HashSet<int>();
        // The first round takes the deals the game began with; the step of the loop draws new ones
        // for each later round.
        for (var i = 0; i < 30; i++, Shop.StartNewFlashDeals())
        {
            var deals = Shop.GetFlashPacks(true);
            Assert.Equal(deals.Count, deals.Select(deal => deal.baseData.slot).Distinct().Count());
            slots.UnionWith(deals.Select(deal => deal.getId()));
            foreach (var deal in deals)
            {
                Assert.All(deal.GetRewards(), reward => Assert.NotEqual(-1, reward.id));
                // Claiming must give the ids that were shown, in the same order, so the draw has
                // to happen before the deal is shown.
                Assert.Equal(deal.GetRewards().Select(reward => reward.id), deal.ClamRewards().Select(reward => reward.id));
                Assert.False(deal.IsMaxBuy());
                // Counted as bought, so that the check above fails if a renewal brings the deal
                // back with its limit still used up.
                deal.CountBuySession(1);
            }
        }
        Assert.True(slots.Count > 10);
    }

    /// <summary>Whoever it is for may have got the last that he needed elsewhere, since the deal came.</summary>
    [Theory]
    [InlineData(IDs.REWARD_TYPE_HERO)]
    [InlineData(IDs.REWARD_TYPE_PET)]
    public void A_deal_goes_to_somebody_else_before_it_gives_money_for_the_same_money(int type)
    {
        game.Data.petsGroup.UnlockFeature();
        // Looks for a deal whose price is in the very currency that a surplus reward of this type
        // turns into.
        FlashPackData? Deal() => Shop.GetFlashPacks(true).Find(pack => pack.baseData.rewards[0].rewardType == type && pack.baseData.currencyId == LogicGeneral.InMoney(type, 1).id);
        while (Deal() == null) Shop.StartNewFlashDeals();

        var served = new HashSet<int>();
        // Ends when the deal is gone or has no main reward left, which is when nobody needs
        // anything more. No new deals are drawn in between, so the same offer has to change by
        // itself.
        while (Deal()?.GetMainReward() is { } offered)
        {
            // Add returns false for an id that was served before, so nobody may be offered twice.
            Assert.Equal((type, true), (offered.type, served.Add(offered.id)));
            // Asking again without any change must not draw another reward.
            Assert.Same(offered, Deal()!.GetMainReward());
            while (LogicGeneral.IsNeeded(type, offered.id)) LogicGeneral.CollectReward(new RewardInfo(type, offered.id, 1));
        }
        Assert.True(served.Count > 1);
    }

    [Fact]
    public void New_deals_come_with_time_or_for_gems()
    {
        var told = 0;
        Shop.onStartNewFlashDeals = () => told++;
        game.Time.Advance(Constants.FLASH_DURATION);
        game.Play(2);
        Assert.Equal(1, told);

        Assert.False(Shop.RefreshFlashDeals());
        game.Data.currencyGroup.addGem(ShopItemGroup.GetRefreshFlashCost());
        // Lets some of the duration pass, so that the full duration below shows that the paid
        // refresh restarts it. That refresh does not call the callback: told stays at 1.
        game.Time.Advance(100);
        game.Play(2);
        Assert.True(Shop.RefreshFlashDeals());
        Assert.Equal((Constants.FLASH_DURATION, 0, 1), (Shop.GetFlashRemainDuration(), game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM), told));
    }

    /// <summary>Three were taken; hours later so many are left.</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(2.5, 3)]
    [InlineData(4.5, 4)]
    [InlineData(100, 5)]
    public void Gifts_come_back_one_by_one(double hours, int left)
    {
        for (var i = 0; i < 3; i++) Shop.GetFreeReward();
        game.Time.Advance(hours * 3600);
        game.Play(2);
        // Of five gifts two are left. None is back after 1 hour, one after 2.5 and two after 4.5;
        // 100 hours fill up to five and no further.
        Assert.Equal(left, Shop.RemainedAdRewards);
        game.Time.Advance(3600 * 24);
        game.Play(2);
        Assert.Equal((5, 0), (Shop.RemainedAdRewards, Shop.GetAdRewardCooldown()));
    }
}
