/*
 * Opens the castle screen in a paused game and works its buttons as a player would, then compares
 * the data of pets and leaders with what the screen shows. The constructor unlocks pets before it
 * shows the panel, and Open leads from there to a pet's popup. After most actions the game runs
 * for a moment, so that panels can open and buttons can take up new data.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>The kings' screen, with the first king's frog in its popup.</summary>
public sealed class CastleTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 0);

    public CastleTests()
    {
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
        Data.UnlockFeature(IDs.FEATURE_PET);
        MainPanel.instance!.ShowCastlePanel();
        game.Run(0.5f);
    }

    private static GameData Data => GameData.getInstance();
    private static PetData Frog => Data.petsGroup.GetPet(IDs.PET_FROG)!;
    private static LeaderPanel Castle => MainPanel.instance!.LeaderPanel!;
    private static PetPopUp Popup => Castle.PetPopUp!;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The king is chosen first, because the pet's slot is looked up on the page of the selected
    /// leader.
    /// </summary>
    private void Open(int pet)
    {
        Castle.SelectLeader(Data.leadersGroup.GetLeader(IDs.LEADER_KING)!);
        Castle.GetPetSlotDisplay(pet)!.BtnSelect.Click();
        game.Run(0.5f);
    }

    /// <summary>
    /// A meal is at most 100, and less if the bowl or the pet's need is smaller: with 150 eaten and
    /// 202 needed, only 52 of the 500 are taken.
    /// </summary>
    [Theory]
    [InlineData(0, 500, 100)]
    [InlineData(0, 40, 40)]
    [InlineData(150, 500, 52)]
    [InlineData(0, 0, 0)]
    public void A_click_feeds_what_the_pet_still_wants_and_the_bowl_holds(int fed, int food, int meal)
    {
        Frog.Unlock();
        // This food is eaten by the next line, so that the purse holds exactly the second amount
        // when the click comes.
        Data.currencyGroup.addFood(fed);
        Frog.Feed(fed);
        Open(IDs.PET_FROG);
        Data.currencyGroup.addFood(food);
        game.Run(0.1f);

        Assert.Equal(meal > 0, Popup.ButtonFeed.enabledExt);
        Popup.ButtonFeed.Click();
        game.Run(0.1f);
        Assert.Equal(food - meal, Data.currencyGroup.GetNumberValue(IDs.CURRENCY_FOOD));
        // 150 + 52 = 202 fills the bar: the rank rises to 2 and the count starts again at 0. Any
        // other sum here stays at rank 1.
        Assert.Equal(fed + meal == 202 ? (2, 0) : (1, fed + meal), (Frog.rank, Frog.totalFeedingValue));
    }

    [Fact]
    public void Pieces_bring_a_pet_to_life_and_its_button_sends_it_to_the_king_and_back()
    {
        // One piece short of the total, so that the button must be disabled and the label must say
        // 1.
        Frog.Collect(Frog.baseData.totalPieces - 1);
        Open(IDs.PET_FROG);
        Assert.False(Popup.BtnUnlockOrFeed.enabledExt);
        Assert.Contains(Popup.Object.FindComponentsInChildren<Label>(), static label => label.Text == "Only 1 more to fill the bar.\nEmerald and Royal Chests hold pieces.");
        Frog.Collect(1);
        Popup.Refresh();
        // The same button does three things in turn: the first click unlocks, the second equips,
        // the third takes the pet off again.
        foreach (var (rank, isWorn) in new[] { (1, false), (1, true), (1, false) })
        {
            Popup.BtnUnlockOrFeed.Click();
            game.Run(0.1f);
            Assert.Equal((rank, isWorn), (Frog.rank, Frog.equiped));
        }
    }

    [Fact]
    public void A_pet_wears_a_skin_that_was_bought_for_it()
    {
        var dog = Data.petsGroup.GetPet(IDs.PET_DOG)!;
        dog.Unlock();
        var bunny = dog.GetSkins()!.Single(skin => skin.baseData.skinId == "bunny");
        // The purse gets the price in the skin's own currency, since the equip button has to buy
        // the skin before the dog can wear it.
        Data.currencyGroup.addCurrency(bunny.GetCostCurrency(), bunny.GetCost());
        Open(IDs.PET_DOG);
        // The button carries no name to look for, so it is found by its icon; Single fails if two
        // visible ones have it.
        Popup.Object.FindComponentsInChildren<ExtButton>().Single(button => button.IsRunning && button.Object.FindComponentsInChildren<Image>().Exists(image => image.Sprite?.Name == "icon_skins")).Click();
        Popup.Object.FindComponentInChildren<SkinsView>()!.ShowSkinInfo(bunny);
        Popup.Object.FindComponentInChildren<SkinInfoBoard>()!.BtnEquip.Click();
        Assert.True(bunny.Equiped);
    }

    [Fact]
    public void Each_visit_begins_with_the_first_king_on_the_tab_of_the_last_one()
    {
        Castle.GetLeaderSlotDisplay(IDs.LEADER_QUEEN)!.BtnSelect.Click();
        Castle.SwitchRightContent(LeaderPanel.LeaderTab.Stat);
        Assert.Equal(IDs.LEADER_QUEEN, Castle.SelectedLeader!.getId());
        Castle.Back();
        game.Run(0.5f);
        MainPanel.instance!.ShowCastlePanel();
        game.Run(0.5f);
        // The choice of the queen is forgotten when the panel closes, but the Stat tab is kept.
        Assert.Equal((Data.leadersGroup.GetLeaders()[0].getId(), LeaderPanel.LeaderTab.Stat), (Castle.SelectedLeader!.getId(), Castle.CurrentTab));
    }

    [Fact]
    public void The_page_of_a_locked_king_tells_where_he_is_won()
    {
        var queen = Data.leadersGroup.GetLeader(IDs.LEADER_QUEEN)!;
        // The stage comes from the milestone that gives the queen as its reward, so the expected
        // text follows the game's data.
        var stage = Data.challengeGroup.GetMilestones().Find(static milestone => milestone.baseData is { rewardType: IDs.REWARD_TYPE_LEADER, rewardId: IDs.LEADER_QUEEN })!.baseData.stage;
        var words = Utils.formatString(Localization.Get(Localization.ID.MILESTONE_UNLOCK_REQUIREMENT_1), stage);
        Castle.SelectLeader(queen);
        // Labels in hidden parts of the panel do not count; the player has to be able to see the
        // text.
        Assert.Contains(Castle.Object.FindComponentsInChildren<Label>(), label => label.Object.IsActiveInScene && label.Text == words);
    }
}
