/*
 * Plays the shop inside a whole game, which the constructor pauses and in which it unlocks the
 * shop's items. Tests go through the singletons MainPanel and GameData, open a tab with Open,
 * click, let time run, and then compare the wallet, the stock or the words on the cards. Clicks
 * are made in two ways: straight on a button, or with a Mouse at a place on the screen where
 * timing and whatever lies on top matter. Flash deals are random, so tests that need a certain
 * kind start new deals until one turns up.
 */
using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>In the real game, with the shop open.</summary>
public sealed class ShopScreenTests : IDisposable
{
    /// <summary>From a click to the reward that it brings out.</summary>
    private const float Opening = 0.9f;

    /// <summary>
    /// Field initializers run before the constructor body, so the singletons that the constructor
    /// and the static properties read are there in time.
    /// </summary>
    private readonly Playthrough game = RealGame.BeginAt(1, 0);

    public ShopScreenTests()
    {
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
        Items.UnlockFeature();
    }

    /// <summary>
    /// These properties ask the singletons again at each use, so they follow the game that the
    /// current test has begun.
    /// </summary>
    private static ShopItemGroup Items => GameData.getInstance().shopItemGroup;
    private static ShopPanel Shop => MainPanel.instance!.ShopPanel!;
    private static ChestOpenPopup Opened => Shop.ChestOpenPopup!;
    private int Shown => Opened.Object.FindComponentsInChildren<RewardDisplayFromChest>().Count;

    public void Dispose() => game.Dispose();

    private void Open(ShopPanel.ShopTab tab)
    {
        MainPanel.instance!.ShowShopPanel(tab);
        game.Run(0.5f);
    }

    /// <summary>Beside the chest: the whole screen is there to be clicked, and nothing else.</summary>
    private void Click(float then)
    {
        // The place is a share of the screen size, 0.83 by 0.11, so it holds at any resolution.
        new Mouse(game).Click(game.World.Input.ScreenSize * new Vector2(0.83f, 0.11f));
        game.Run(then);
    }

    /// <summary>
    /// At this point of the game a wish for Bundle ends at Chest, while Gem and Flash open as
    /// asked.
    /// </summary>
    [Theory]
    [InlineData(ShopPanel.ShopTab.Gem, ShopPanel.ShopTab.Gem)]
    [InlineData(ShopPanel.ShopTab.Flash, ShopPanel.ShopTab.Flash)]
    [InlineData(ShopPanel.ShopTab.Bundle, ShopPanel.ShopTab.Chest)]
    public void The_tab_that_was_asked_for_opens(ShopPanel.ShopTab asked, ShopPanel.ShopTab opened)
    {
        Open(asked);
        Assert.Equal(opened, Shop.CurrentTab);
        // Leaves another tab behind before closing. Otherwise the second opening could pass just
        // because the shop remembered its last tab.
        Shop.SwitchTo(ShopPanel.ShopTab.Bundle);
        Shop.Close();
        game.Run(0.5f);
        Open(asked);
        Assert.Equal(opened, Shop.CurrentTab);
    }

    [Fact]
    public void Each_click_brings_out_one_reward_and_the_last_two_close()
    {
        Open(ShopPanel.ShopTab.Chest);
        var gems = new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 1);
        Shop.ShowChestOpenPopup([gems, gems, gems], IDs.CHEST_TYPE_KING);
        game.Run(0.6f);

        Click(0.1f);
        Click(Opening);                     // too early: nothing is out yet
        Assert.Equal(1, Shown);
        // Back must not end the popup while rewards are left: two more clicks still bring the
        // count from one to three.
        Opened.Back();
        Click(Opening);
        Click(Opening);
        Assert.Equal((3, true), (Shown, Opened.IsShowing));
        // With all three out, the first click leaves the popup open and only the second closes it.
        Click(0.5f);
        Assert.True(Opened.IsShowing);
        Click(0.5f);
        Assert.False(Opened.IsShowing);
    }

    [Fact]
    public void A_card_counts_the_free_chest_as_soon_as_it_comes_and_opens_all_it_counts()
    {
        var chest = Items.GetChests().Find(static chest => chest.HasFreeTimeCountdown())!;
        // The countdown starts afresh, so the free chest is not there yet and the card can count
        // only the one from stock.
        chest.ResetFreeCountdown();
        chest.AddToStock(1);
        Open(ShopPanel.ShopTab.Chest);
        // The shop is already open when the countdown ends, so the card has to notice by itself.
        // One from stock and one free chest make x2.
        game.Time.Advance(chest.GetRemainingCountdown() + 1);
        game.Run(2);
        var card = Shop.Object.FindComponentsInChildren<ShopItemChest>().Find(card => card.Data == chest)!;
        Assert.Contains(card.Object.FindComponentsInChildren<Label>(), static label => label.Text == "x2");

        card.OnBtnInfo_Pressed();
        game.Run(0.5f);
        // The button in the info popup opens one chest, from two to one. The card's own button
        // then takes the one that is left.
        Shop.TopPanel!.Object.FindComponentInChildren<BuyButtonTMP>()!.Click();
        Assert.Equal(1, chest.OpenableCount);
        card.BtnBuy.Click();
        Assert.Equal(0, chest.OpenableCount);
    }

    [Fact]
    public void A_chest_that_a_quest_brings_tells_of_the_quest_until_it_is_done()
    {
        GameData.getInstance().UnlockFeature(IDs.FEATURE_DAILY_QUEST);
        // Needs a quest that is active now and pays with a chest, because the card of that chest
        // is where its description appears.
        var quest = GameData.getInstance().challengeGroup.GetActivatedQuests().Find(static quest => quest.baseData.rewardType == IDs.REWARD_TYPE_CHEST)!;
        var chest = Items.GetChest(quest.baseData.rewardId)!;
        Assert.Equal((true, false), (Tells(quest.GetDescription()), Tells(Localization.Get(Localization.ID.CHEST_EARNED_TODAY))));
        quest.AddCount(quest.currentNeed);
        // After the claim the loop opens what is in stock, so that no waiting chest keeps the card
        // from saying that today's was earned.
        quest.Claim(-1);
        while (chest.OpenableCount > 0) chest.Claim();
        Assert.Equal((false, true), (Tells(quest.GetDescription()), Tells(Localization.Get(Localization.ID.CHEST_EARNED_TODAY))));
        GameData.getInstance().checkinGroup.StartNewDay(false);
        game.Run(0.1f);
        // Uses IsThere and not Tells: the shop is neither reopened nor refreshed, so the open card
        // must drop the words by itself once the new day starts.
        Assert.False(IsThere(Localization.Get(Localization.ID.CHEST_EARNED_TODAY)));

        bool Tells(string words)
        {
            Open(ShopPanel.ShopTab.Chest);
            Shop.Refresh();
            return IsThere(words);
        }

        // IsRunning leaves out labels that the search finds but that are not in use, such as those
        // of a tab that is not shown.
        bool IsThere(string words) => Shop.Object.FindComponentsInChildren<Label>().Exists(label => label.IsRunning && label.Text == words);
    }

    [Theory]
    [InlineData(ShopPanel.ShopTab.Bundle)]
    [InlineData(ShopPanel.ShopTab.Gem)]
    [InlineData(ShopPanel.ShopTab.Flash)]
    public void Each_card_takes_the_price_that_it_shows(ShopPanel.ShopTab tab)
    {
        var wallet = GameData.getInstance().currencyGroup;
        // Enough gems that price does not disable the cards, since the filter below takes only
        // cards whose button is enabled.
        wallet.addGem(100_000);
        Open(tab);
        // Open alone would leave the Bundle case on Chest, so the tab is set once more.
        Shop.SwitchTo(tab);
        var cards = Shop.Object.FindComponentsInChildren<ShopItem>().FindAll(static card => card is { IsRunning: true, BtnBuy.enabledExt: true } and not ShopItemAds);
        Assert.NotEmpty(cards);
        foreach (var card in cards)
        {
            // Price and purse are read before the click, because buying changes the purse and may
            // change the card. The difference goes through NumberText to be compared in the same
            // form as the label.
            var (price, purse) = (card.BtnBuy.txtPrice!.Text, wallet.GetNumberValue(IDs.CURRENCY_GEM));
            card.BtnBuy.Click();
            Assert.Equal(price, NumberText.Of(purse - wallet.GetNumberValue(IDs.CURRENCY_GEM)));
        }
    }

    [Fact]
    public void Draws_of_gear_are_told_in_one_line()
    {
        static ChestRewardDefinition Row(int type, int id, int min, int max, int chance) => new() { rewardType = type, rewardIds = [id], amountsMin = [min], amountsMax = [max], chance = chance };
        // The three gear rows merge into one line with id -1: min 1+1+2 = 4, max 1+2+3 = 6. The
        // gem row has chance 2 and so counts twice, 5+5 = 10. The lion's row stays 1 to 2. Lines
        // keep the order in which their kind first appears.
        var lines = ChestInfoPopup.Describe(new ChestDefinition
        {
            rewards =
            [
                Row(IDs.REWARD_TYPE_HERO_EQUIPMENT, 3, 1, 1, 1), Row(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 5, 5, 2), Row(IDs.REWARD_TYPE_HERO_EQUIPMENT, 4, 1, 2, 1),
                Row(IDs.REWARD_TYPE_HERO_EQUIPMENT, 5, 2, 3, 1), Row(IDs.REWARD_TYPE_HERO, IDs.HERO_LION, 1, 2, 1),
            ],
        });
        Assert.Equal([(IDs.REWARD_TYPE_HERO_EQUIPMENT, -1, 4, 6), (IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 10, 10), (IDs.REWARD_TYPE_HERO, IDs.HERO_LION, 1, 2)],
            lines.Select(line => (line.type, line.id, line.min, line.max)));
    }

    [Fact]
    public void A_double_click_brings_new_deals_once()
    {
        var wallet = GameData.getInstance().currencyGroup;
        wallet.addGem(100);
        var purse = wallet.GetNumberValue(IDs.CURRENCY_GEM);
        Open(ShopPanel.ShopTab.Flash);
        var price = NumberText.Of(ShopItemGroup.GetRefreshFlashCost());
        // The button is known only by its price, and a deal may happen to cost the same, so the
        // last match on the shelf is taken.
        var other = Shop.Object.FindComponentInChildren<FlashShelf>()!.Object.FindComponentsInChildren<BuyButtonTMP>().Last(button => button.txtPrice!.Text == price);
        var mouse = new Mouse(game);
        // Clicks fall at 0, 0.4 and 1.4 seconds. The one at 0.4 follows too closely and must not
        // count, the one a second later does, so two refreshes are paid.
        foreach (var wait in (float[])[0.4f, 1, 0.4f])
        {
            mouse.Click(mouse.PlaceOf(other));
            game.Run(wait);
        }
        Assert.Equal(2 * ShopItemGroup.GetRefreshFlashCost(), purse - wallet.GetNumberValue(IDs.CURRENCY_GEM));
    }

    [Fact]
    public void A_deal_that_goes_to_another_hero_is_shown_before_it_is_sold()
    {
        GameData.getInstance().currencyGroup.addGem(1000);
        // Looks the deal up anew at each call, since StartNewFlashDeals replaces what was found
        // before. It must be a hero's cards sold for gems.
        FlashPackData? Deal() => Items.GetFlashPacks(true).Find(pack => pack.GetMainReward()!.type == IDs.REWARD_TYPE_HERO && pack.baseData.currencyId == IDs.CURRENCY_GEM);
        while (Deal() == null) Items.StartNewFlashDeals();
        Open(ShopPanel.ShopTab.Flash);
        var (deal, hero) = (Deal()!, GameData.getInstance().heroesGroup.getHero(Deal()!.GetMainReward()!.id)!);
        // Cards on the shelf are matched to deals by their index in GetFlashPacks. The button is
        // taken while the hero still needs cards; the loop after it fills him up behind the open
        // shop.
        var button = Shop.Object.FindComponentsInChildren<ShopItemFlash>()[Items.GetFlashPacks(true).IndexOf(deal)].BtnBuy;
        while (hero.NeedsCards()) hero.collectCard(100);
        // The card still shows the old hero, so the first click sells nothing. The second one,
        // made when the new hero can be seen, buys.
        button.Click();
        Assert.Equal(0, deal.totalBuy);
        button.Click();
        Assert.Equal(1, deal.totalBuy);
    }

    [Fact]
    public void A_deal_of_gear_says_whose_it_is_and_how_many_the_player_has_at_its_rarity()
    {
        RewardInfo? deal;
        while ((deal = Items.GetFlashPacks(true).ConvertAll(static pack => pack.GetMainReward()!).Find(static reward => reward.type == IDs.REWARD_TYPE_HERO_EQUIPMENT)) == null) Items.StartNewFlashDeals();
        var gear = GameData.getInstance().equipmentGroup.GetEquipment(deal.id)!;
        // The number of pieces equals the rarity, so each rarity has a different stock. A card
        // that counted another rarity or the sum of them would show a wrong number: for a deal of
        // rarity 2 it has to say 2 + 3 = 5.
        for (var rarity = IDs.RARITY_UNCOMMON; rarity <= IDs.RARITY_LEGENDARY; rarity++) gear.Add(rarity, rarity);
        Open(ShopPanel.ShopTab.Flash);
        gear.Add(deal.rarity, 3);       // from the fight behind the shop
        game.Run(0.1f);
        var words = Shop.Object.FindComponentsInChildren<ShopItemFlash>().SelectMany(static card => card.Object.FindComponentsInChildren<Label>()).Select(static label => label.Text);
        // Only the first and the last line of the label are checked; what stands between them is
        // left open.
        Assert.Contains(words, text => text.StartsWith($"{gear.GetName()} ({gear.GetOwner()!.getName()}) x{deal.amount}\n", StringComparison.Ordinal)
            && text.EndsWith($"\n(you have {deal.rarity + 3})", StringComparison.Ordinal));
    }

    [Fact]
    public void What_is_of_no_use_yet_says_what_must_come_first()
    {
        var data = GameData.getInstance();
        // Looks for gear of a rarity that its owner may not wear yet, so that there is a
        // requirement to tell.
        bool IsTooGood(RewardInfo reward) => reward.type == IDs.REWARD_TYPE_HERO_EQUIPMENT && !data.equipmentGroup.GetEquipment(reward.id)!.IsUnlocked(reward.rarity);
        RewardInfo? gear;
        while ((gear = Items.GetFlashPacks(true).ConvertAll(static pack => pack.GetMainReward()!).Find(IsTooGood)) == null) Items.StartNewFlashDeals();
        var lacks = $"\n({data.equipmentGroup.GetEquipment(gear.id)!.GetWearRequirementMessage(gear.rarity)})";
        // One card names the requirement, and none shows empty brackets, which is what a deal with
        // nothing lacking would give if its message were added anyway.
        Assert.Equal((1, 0), (CountCards(ShopPanel.ShopTab.Flash, lacks), CountCards(ShopPanel.ShopTab.Flash, "()")));

        static bool HasFood(PackData pack) => pack.GetRewards().Exists(static part => part is { type: IDs.REWARD_TYPE_CURRENCY, id: IDs.CURRENCY_FOOD });
        // The expected number comes from the packs themselves. Bundles that still miss a stage are
        // left out of it.
        var food = (Items.GetNormalPacks(true).Count(HasFood), Items.GetBundles(true).Count(static bundle => HasFood(bundle) && bundle.GetMissingStage() == 0));
        Assert.Equal(food, (CountCards(ShopPanel.ShopTab.Gem, "Pets come at stage"), CountCards(ShopPanel.ShopTab.Bundle, "Pets come at stage")));
        data.petsGroup.UnlockFeature();
        Assert.Equal((0, 0), (CountCards(ShopPanel.ShopTab.Gem, "Pets come at stage"), CountCards(ShopPanel.ShopTab.Bundle, "Pets come at stage")));

        int CountCards(ShopPanel.ShopTab tab, string words)
        {
            // Opening may end at another tab and the data may have changed since the last look,
            // hence the switch and the refresh before counting.
            Open(tab);
            Shop.SwitchTo(tab);
            Shop.Refresh();
            return Shop.Object.FindComponentsInChildren<ShopItem>().Count(card => card.IsRunning && card.Object.FindComponentsInChildren<Label>().Exists(label => label.Text.Contains(words, StringComparison.Ordinal)));
        }
    }

    /// <summary>The pointer stays on the button that gave the first one.</summary>
    [Theory]
    [InlineData(ShopPanel.ShopTab.Chest, 0.2f)]
    [InlineData(ShopPanel.ShopTab.Gem, 0.2f)]
    [InlineData(ShopPanel.ShopTab.Gem, 0.5f)]
    public void Whoever_clicks_rewards_away_does_not_buy_the_next_ones(ShopPanel.ShopTab tab, float pause)
    {
        // The player must be able to afford a second purchase, otherwise the purse would stay the
        // same for the wrong reason.
        GameData.getInstance().currencyGroup.addGem(1000);
        Open(tab);
        var mouse = new Mouse(game);
        var card = tab == ShopPanel.ShopTab.Chest ? Shop.GetFreeChest()! : (ShopItem)Shop.Object.FindComponentsInChildren<ShopItemNormalPack>()[0];
        // The place is worked out once. All later clicks hit the same pixel, whatever popup or
        // card lies there by then.
        var button = mouse.PlaceOf(card.BtnBuy);
        mouse.Click(button);
        game.Run(pause);
        // Read after the first purchase, so that its price is not taken for that of an unwanted
        // one.
        var purse = GameData.getInstance().currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);
        // Clicks on until no popup lies in the shop or above it. The bound turns rewards that
        // never leave into a failure instead of an endless loop.
        for (var clicks = 0; Shop.StackCount > 0 || MainPanel.instance!.TopPanel != Shop; clicks++)
        {
            Assert.True(clicks < 100, "The rewards do not go.");
            mouse.Click(button);
            game.Run(pause);
        }
        // One click more, right after the last popup has gone: this is the one most likely to hit
        // the buy button, and it must not buy either.
        mouse.Click(button);
        game.Run(1);
        Assert.Equal(purse, GameData.getInstance().currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
    }
}
