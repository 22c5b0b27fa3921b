/*
 * Plays the game through its panels to check what three things pay: gold earned while away, going
 * home, and milestones. A test opens a panel through Main, clicks its buttons, lets game time pass
 * with Run and then compares the purse, the panels or the saved data. The constructor pauses the
 * game, empties the gold purse and puts scripted videos in place of the ads, so a gold balance
 * read later is exactly what was paid. Main is looked up through a static instance at each use, so
 * once a test begins a second run it reaches the panels of that newer run. OpenOn sets up the
 * journeys home, and Close forces a session to settle before the purse is read.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>What the player is paid for being away, for going home and for getting far.</summary>
public sealed class ProgressScreenTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 0, new Disk());
    private readonly Videos videos = new();

    public ProgressScreenTests()
    {
        // Must come before a popup is opened, because the tests steer the offer to double through
        // this object's IsReady and IsWatched.
        game.World.SetSingleton<AdsHelper>(videos);
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
        Data.currencyGroup.ClearCurrency(IDs.CURRENCY_GOLD);
    }

    private static GameData Data => GameData.getInstance();
    private static MainPanel Main => MainPanel.instance!;
    private static GoHomePanel GoHome => Main.GoHomePanel!;

    public void Dispose() => game.Dispose();

    /// <summary>What the purse holds when the window has been closed.</summary>
    private BigNumberAlpha Close(int currency)
    {
        // Half a second lets a clicked popup finish leaving, and then the report of closing makes
        // the game settle what is still open. The game object lives on afterwards, so a test may
        // keep playing or read its disk.
        game.Run(0.5f);
        game.World.Life.ReportClosing();
        return Data.currencyGroup.GetValue(currency);
    }

    /// <summary>
    /// The row "close the window" has no case in the switch: the popup is left untouched and
    /// closing alone pays the 1000. Leaving the video forfeits the gold, while a video that cannot
    /// be played still pays the single amount.
    /// </summary>
    [Theory]
    [InlineData("collect", 1000)]
    [InlineData("collect twice", 1000)]
    [InlineData("watch", 2000)]
    [InlineData("leave the video", 0)]
    [InlineData("no video after all", 1000)]
    [InlineData("close the window", 1000)]
    [InlineData("be away again", 1500)]
    [InlineData("be away again while it leaves", 1500)]
    public void Gold_earned_while_away_is_paid_once(string way, int paid)
    {
        Main.ShowOfflinePopup(1000, 0);
        game.Run(0.5f);
        var popup = Main.OfflinePopup!;
        switch (way)
        {
            case "collect":
                popup.BtnOk.Click();
                break;
            case "collect twice":
                popup.BtnOk.Click();
                popup.BtnOk.Click();
                break;
            case "watch" or "leave the video":
                videos.IsWatched = way == "watch";
                popup.BtnDoubleOk.Click();
                break;
            case "no video after all":
                videos.IsReady = false;
                popup.BtnDoubleOk.Click();
                break;
            // A second absence adds to the offer that is still open, so one click pays 1000 + 500
            // = 1500.
            case "be away again":
                Main.ShowOfflinePopup(500, 0);
                popup.BtnOk.Click();
                break;
            // The first click has paid 1000 and the popup is on its way out when 500 more arrive.
            // It has to come back for them, and Close then settles the 500 without a click.
            case "be away again while it leaves":
                popup.BtnOk.Click();
                Main.ShowOfflinePopup(500, 0);
                game.Run(0.5f);
                Assert.True(popup.IsShowing);
                break;
        }
        Assert.Equal(paid, Close(IDs.CURRENCY_GOLD));
        // Starts again from what the disk holds after a crash. Purse and debt are added up because
        // gold may be saved in either place: a sum above paid means it was saved twice, a sum
        // below means it was lost.
        using var next = new GameRun(((Disk)game.Store).AfterCrash());
        Assert.Equal(paid, next.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD) + next.Mode.owedOfflineGold);
    }

    [Fact]
    public void Gold_that_was_not_offered_yet_is_offered_in_the_next_run()
    {
        // The open upgrade panel keeps the offer waiting, so closing pays nothing here, unlike
        // closing with the popup in view. The 1000 stay owed in the save, and the next run shows
        // them after its start.
        Main.showUpgradePanel();
        Main.ShowOfflinePopup(1000, 0);
        Assert.Equal(0, Close(IDs.CURRENCY_GOLD));
        using var next = RealGame.Begin(((Disk)game.Store).AfterCrash());
        next.Run(2);
        Assert.Equal((true, 1000), (Main.OfflinePopup!.IsShowing, next.Mode.owedOfflineGold));
    }

    [Fact]
    public void Only_its_buttons_close_the_popup_for_gold_earned_while_away()
    {
        videos.IsReady = false;
        // An offer of 10 gold opens nothing. Once 11 more have come the popup is up, and neither
        // the back key nor clearing all panels removes it.
        Main.ShowOfflinePopup(10, 0);
        Assert.False(Main.IsActive);
        Main.ShowOfflinePopup(11, 0);
        game.Run(0.5f);
        game.World.Input.ReportBack();
        game.Run(0.5f);
        Main.PopAllPanel();
        game.Run(0.5f);
        // The second value is false because no video is ready: the button to double is shown
        // disabled.
        Assert.Equal((true, false), (Main.OfflinePopup!.IsShowing, Main.OfflinePopup.BtnDoubleOk.enabledExt));
    }

    /// <summary>
    /// Stage 19 is still too early and stage 30 is far enough. Doubling also needs gems, and 100 of
    /// them suffice.
    /// </summary>
    [Theory]
    [InlineData(19, 0, false, false)]
    [InlineData(30, 0, true, false)]
    [InlineData(30, 100, true, true)]
    public void Going_home_is_open_from_its_milestone_on_and_doubled_for_gems(int stage, int gems, bool canGo, bool canDouble)
    {
        OpenOn(stage, gems);
        Assert.Equal((canGo, canDouble), (GoHome.btnGoHome.enabledExt, GoHome.btnDoubleReward.enabledExt));
    }

    [Theory]
    [InlineData(false, 200)]
    [InlineData(true, 400)]
    public void Going_home_pays_at_once_and_only_once(bool isDouble, int paid)
    {
        OpenOn(30, 130);
        (isDouble ? GoHome.btnDoubleReward : GoHome.btnGoHome).Click();
        // Read straight after the click, with no frame in between: the stage, the pay and the gems
        // must already be settled. Doubling turns 200 into 400 and takes 100 of the 130 gems,
        // which leaves 30.
        Assert.Equal((1, paid, isDouble ? 30 : 130), (Data.CurrentGameMode().currentStage, Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP).ToInt(), Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM)));
        // Gives the drops that fly across the screen time to land. The balance must not move,
        // since they only depict a payment that is already made.
        game.Run(3);
        Assert.Equal(paid, Close(IDs.CURRENCY_HOLYDROP));
    }

    [Fact]
    public void Milestones_and_artifacts_raise_the_pay()
    {
        // Artifact values are percentages: 30 turns the 1000 gold into 1300, and 20 becomes the
        // factor 1.2 in the pay for going home below.
        Data.WearArtifact((IDs.ATT_ARTIFACT_OFFLINE_GOLD, 30), (IDs.ATT_ARTIFACT_PRESTIGE_REWARD, 20));
        Main.ShowOfflinePopup(1000, 0);
        Main.OfflinePopup!.BtnOk.Click();
        Assert.Equal(1300, Close(IDs.CURRENCY_GOLD));

        OpenOn(120, 0);
        foreach (var milestone in Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        // The panel was opened before the milestones were claimed, so it is refreshed to take up
        // the higher multiplier before the click.
        GoHome.Refresh();
        GoHome.btnGoHome.Click();
        // Last picks the highest multiplier reached by stage 120, which relies on the rows being
        // sorted by stage. The comparison below allows a difference of 1 for rounding.
        var stages = Data.challengeGroup.GetResetMultiplierMilestones().Last(static row => row.Stage <= 120).Value;
        Assert.Equal(1600 * stages * 1.2f, Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP).readableValue, 1f);
    }

    [Theory]
    [InlineData(false, Localization.ID.OFFLINE_WORDS)]
    [InlineData(true, Localization.ID.OFFLINE_WORDS_LONGEST)]
    public void The_gold_while_away_names_two_decimals_of_its_rate_and_how_long_it_comes(bool inHighestCastle, Localization.ID words)
    {
        var castle = Data.buildingGroup.castleData;
        if (inHighestCastle) castle.rank = castle.HighestRank;
        // A bonus of 298.1275 percent makes a rate of 1 + 2.981275 = 3.981275, which the popup has
        // to show as x3.98.
        Data.WearArtifact((IDs.ATT_ARTIFACT_OFFLINE_GOLD, 298.1275f));
        Main.ShowOfflinePopup(1000, 0);
        game.Run(0.5f);
        // Inactive labels are left out, so a text that exists in the popup but is hidden does not
        // count as shown.
        var shown = Main.OfflinePopup!.Object.FindComponentsInChildren<Label>().FindAll(static label => label.Object.IsActiveInScene).ConvertAll(static label => label.Text);
        Assert.Contains("x3.98", shown);
        Assert.Contains(Utils.formatString(Localization.Get(words), TimeHelper.FormatDHMs(castle.GetMaxOfflineSeconds())), shown);
    }

    [Fact]
    public void The_road_home_keeps_what_earlier_journeys_have_earned()
    {
        OpenOn(170, 0);
        // Claiming raises the multiplier that going home must not take away again.
        foreach (var milestone in Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        GoHome.btnGoHome.Click();
        game.Run(1);
        var road = Data.challengeGroup.GetResetMultiplierMilestones();
        // NextIndex points at the first milestone not yet reached, so the row before it holds the
        // multiplier in force. It has to match although the player is back on stage 1.
        Assert.Equal(Data.challengeGroup.GetResetMultiplier(), road[GoHomeMilestone.NextIndex - 1].Value);
        Assert.Equal(1, Data.CurrentGameMode().currentStage);
    }

    [Fact]
    public void Drops_that_are_picked_up_late_do_not_show_a_gain_of_nothing()
    {
        OpenOn(30, 0);
        GoHome.btnGoHome.Click();
        // Long enough for the pay to be over, yet short enough that some pieces still lie about.
        // NotEmpty guards this timing, as without late pieces the last check would prove nothing.
        game.Run(3.4f);
        var late = GiftManager.instance.Object.FindComponentsInChildren<ThrowedOutGift>().FindAll(static piece => piece.Object.IsActive);
        Assert.NotEmpty(late);
        foreach (var piece in late) piece.PickUp(false, false);
        Assert.DoesNotContain(UIControlHUD.instance!.Object.FindComponentsInChildren<CurrencyUpdateDisplay>(), static display => display.Object.IsActive);
    }

    [Fact]
    public void Reached_milestones_are_claimed_one_by_one_when_nothing_else_is_open()
    {
        OpenOn(1, 0);
        // jumpStage takes a number of stages to move, not a target: from stage 1 it leads to stage
        // 10. The open panel for going home then holds the milestone popup back until Back is
        // pressed.
        Data.CurrentGameMode().CurrentStageData.jumpStage(9);
        GameManager.instance!.startGame(Data.CurrentGameMode());
        game.Run(0.5f);
        Assert.Null(Main.MileStonePopup);
        GoHome.Back();
        game.Run(0.5f);
        var reached = Data.challengeGroup.GetMilestones().FindAll(static milestone => milestone.CanClaim());
        foreach (var milestone in reached)
        {
            // Clearing the panels must not claim anything: the popup is up afterwards and its
            // milestone is unfinished until the button is clicked.
            Main.PopAllPanel();
            game.Run(0.5f);
            Assert.Equal((true, false), (Main.MileStonePopup!.IsShowing, milestone.finished));
            Main.MileStonePopup.mBtnClaim.Click();
            Assert.True(milestone.finished);
        }
        game.Run(0.5f);
        // Without a reached milestone the loop above would not run and the test would pass empty.
        Assert.NotEmpty(reached);
        Assert.False(Main.IsActive);
    }

    /// <summary>A newer version of the game has more of them than the player has passed.</summary>
    [Fact]
    public void New_milestones_behind_the_player_pay_in_one_popup_and_the_one_ahead_is_celebrated()
    {
        List<int> added;
        var store = new MemoryStore();
        using (var before = RealGame.BeginAt(138, 2, store))
        {
            var reached = before.Data.challengeGroup.GetBreakableMilestones();
            // Picks five ids to play the part of newly added milestones: the last four that pay a
            // currency, leaving out the two newest, and then the newest one reached. All the
            // others are claimed, so the next start finds just these five open.
            added = [.. reached.SkipLast(2).Where(static milestone => milestone.baseData.rewardType == IDs.REWARD_TYPE_CURRENCY).TakeLast(4).Append(reached[^1]).Select(static milestone => milestone.getId())];
            foreach (var milestone in reached.Where(milestone => !added.Contains(milestone.getId()))) milestone.Claim(-1);
        }

        using var after = RealGame.Begin(store);
        var (main, milestones) = (MainPanel.instance!, after.Data.challengeGroup.GetMilestones().FindAll(milestone => added.Contains(milestone.getId())));
        // Read before the first frames of the new run, because the four older milestones are paid
        // during them. Only those that give gems count towards the expected sum.
        var gems = after.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);
        var paid = milestones.SkipLast(1).Where(static milestone => milestone.baseData is { rewardType: IDs.REWARD_TYPE_CURRENCY, rewardId: IDs.CURRENCY_GEM }).Sum(static milestone => milestone.GetRewardAmount());
        after.Run(2);
        Assert.True(main.TopPanel is RewardsPopup);
        Assert.Contains(main.TopPanel.Object.FindComponentsInChildren<Label>(), static label => label.Text == Localization.Get(Localization.ID.MILESTONE));
        Assert.Equal(gems + paid, after.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
        // The list keeps the order of the game's milestones, so the single false is the newest
        // one. It waits for its own popup and a click.
        Assert.Equal([true, true, true, true, false], milestones.Select(static milestone => milestone.finished));

        after.Run(3);
        main.PopAllPanel();
        after.Run(2);
        Assert.True(main.TopPanel is MilestonePopup);
        main.MileStonePopup!.mBtnClaim.Click();
        after.Run(2);
        Assert.True(milestones[^1].finished);
        Assert.False(main.MileStonePopup.IsShowing);
    }

    [Fact]
    public void Every_milestone_says_what_it_gives()
    {
        // PrePickReward settles a random reward first, so that its news can name something
        // definite.
        var rewards = Data.challengeGroup.GetMilestones().ConvertAll(static milestone => (Row: milestone.baseData, News: MilestoneNews.Of(milestone.GetReward().PrePickReward())));
        Assert.DoesNotContain(rewards, static reward => reward.News.Headline == "");
        // Find returns the first row that matches, and the expected headline is built from that
        // same row, so changed amounts in the data do not break this check.
        var (gold, gems) = (Find(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD), Find(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM));
        Assert.Equal(($"Gold x{gold.Row.rewardAmount}{gold.Row.unitBigNumber}", $"Gems x{gems.Row.rewardAmount}"), (gold.News.Headline, gems.News.Headline));
        Assert.Equal(("Seven-League Boots", "Can lead your next journey.", "Frozen Clock (Dungeon)"),
            (Find(IDs.REWARD_TYPE_UNLOCK_POWERUP, IDs.POWER_UPS_SPEED).News.About, Find(IDs.REWARD_TYPE_LEADER, IDs.LEADER_QUEEN).News.About, Find(IDs.REWARD_TYPE_UNLOCK_POWERUP, IDs.POWER_UPS_FREEZE_TIME).News.About));

        (MilestoneDefinition Row, MilestoneNews News) Find(int type, int id) => rewards.Find(reward => reward.Row.rewardType == type && reward.Row.rewardId == id);
    }

    [Fact]
    public void A_hero_who_finds_the_party_full_says_where_he_waits()
    {
        var (heroes, mode) = (Data.heroesGroup.mHeroesList, Data.CurrentGameMode());
        var newcomer = new RewardInfo(IDs.REWARD_TYPE_HERO, heroes.FindLast(static hero => !hero.isUnlocked())!.getId(), 1);
        Assert.Equal("", MilestoneNews.Of(newcomer).About);
        // Where is evaluated lazily: hasFreePlace is asked again before each hero is equipped, so
        // the loop stops filling once the party is full. Only then does the news have something to
        // say about waiting.
        foreach (var hero in heroes.Where(hero => mode.hasFreePlace() && !mode.isHeroEquipped(hero.getId()))) mode.equipHero(hero.getId());
        Assert.Equal(Localization.Get(Localization.ID.HERO_ABOUT), MilestoneNews.Of(newcomer).About);
    }

    [Fact]
    public void A_random_reward_is_the_one_that_was_shown_however_its_popup_goes()
    {
        // The id -1 names no pet, so one is drawn. Both entries share this row, and hiding the
        // popup without a click still pays them: 2 x 2 = 4 cards, among them the pet whose icon
        // was shown.
        var row = new MilestoneDefinition { id = 900, stage = 1, rewardType = IDs.REWARD_TYPE_PET, rewardId = -1, rewardAmount = 2 };
        var popup = Main.PushPanelToTop(MilestonePopup.Template);
        popup.Init([new MilestoneData(900, row), new MilestoneData(900, row)]);
        game.Run(0.5f);
        var shown = popup.Object.FindComponentInChildren<RewardDisplay>()!.imgIcon.Sprite;
        popup.Hide(null);
        game.Run(0.5f);
        var owned = Data.petsGroup.GetPets().FindAll(static pet => pet.totalCollectedCard > 0);
        Assert.Contains(owned, pet => pet.GetIcon() == shown);
        Assert.Equal(4, owned.Sum(static pet => pet.totalCollectedCard));
    }

    [Fact]
    public void A_milestone_for_a_pet_that_is_whole_shows_the_food_that_it_gives()
    {
        var pet = Data.petsGroup.GetPets()[0];
        // Collects all pieces before the popup is filled, so the reward is already turned into
        // food when it is displayed. The label is compared with the food that the click really
        // adds.
        pet.Collect(pet.baseData.totalPieces);
        var popup = Main.PushPanelToTop(MilestonePopup.Template);
        popup.Init([new MilestoneData(900, new MilestoneDefinition { id = 900, stage = 1, rewardType = IDs.REWARD_TYPE_PET, rewardId = pet.getId(), rewardAmount = 2 })]);
        game.Run(0.5f);
        var (shown, food) = (popup.Object.FindComponentInChildren<RewardDisplay>()!.txtQuantity.Text, Data.currencyGroup.GetNumberValue(IDs.CURRENCY_FOOD));
        popup.mBtnClaim.Click();
        Assert.Equal($"x{Data.currencyGroup.GetNumberValue(IDs.CURRENCY_FOOD) - food}", shown);
    }

    /// <summary>
    /// The kind of reward does not decide alone: the lion gets the louder sound, but the knight, a
    /// hero too, shares the one for bricks.
    /// </summary>
    [Theory]
    [InlineData(IDs.REWARD_TYPE_HERO, IDs.HERO_LION, SoundIDs.SOUND_UI_LEVEL_UP)]
    [InlineData(IDs.REWARD_TYPE_LEADER, IDs.LEADER_QUEEN, SoundIDs.SOUND_UI_LEVEL_UP)]
    [InlineData(IDs.REWARD_TYPE_UNLOCK_POWERUP, IDs.POWER_UPS_SHIELD, SoundIDs.SOUND_UI_LEVEL_UP)]
    [InlineData(IDs.REWARD_TYPE_HERO, IDs.HERO_KNIGHT, SoundIDs.SOUND_BUILDING_COLLECT_REWARDS)]
    [InlineData(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_BRICK, SoundIDs.SOUND_BUILDING_COLLECT_REWARDS)]
    public void Whoever_joins_is_greeted_louder_than_bricks(int type, int id, int sound)
    {
        var popup = Main.PushPanelToTop(MilestonePopup.Template);
        popup.Init([new MilestoneData(900, new MilestoneDefinition { id = 900, stage = 1, rewardType = type, rewardId = id, rewardAmount = 2 })]);
        game.Run(1);
        popup.mBtnClaim.Click();
        // One frame after the click is enough for the sound to have started.
        game.Frame(1 / 60f);
        Assert.Contains(game.World.Sounds.Changes.ToArray(), change => change.Action == SoundAction.Start && change.Clip.Id == sound);
    }

    [Fact]
    public void The_claim_of_milestones_is_grey_until_it_answers()
    {
        var row = new MilestoneDefinition { id = 900, stage = 1, rewardType = IDs.REWARD_TYPE_CURRENCY, rewardId = IDs.CURRENCY_GEM, rewardAmount = 2 };
        var popup = Main.PushPanelToTop(MilestonePopup.Template);
        popup.Init([new MilestoneData(900, row), new MilestoneData(901, row)]);
        // Each pair is a wait and whether the button answers after it. It is grey at 0.5 s and
        // ready at 1.5 s, is clicked, is grey again 0.5 s later and ready after 1 s. The second
        // round needs the second milestone.
        foreach (var (seconds, answers) in new[] { (0.5f, false), (1, true), (0.5f, false), (0.5f, true) })
        {
            game.Run(seconds);
            Assert.Equal(answers, popup.mBtnClaim.LooksEnabled);
            if (answers) popup.mBtnClaim.Click();
        }
    }

    private void OpenOn(int stage, int gems)
    {
        var at = Data.CurrentGameMode().CurrentStageData;
        // Turns the wanted stage into a distance, so 30 from stage 1 is a jump of 29. Gems are
        // cleared before they are added, to make the balance exact, and both come before the panel
        // opens, which sets its buttons by them.
        at.jumpStage(stage - at.CurrentStage);
        Data.currencyGroup.ClearCurrency(IDs.CURRENCY_GEM);
        Data.currencyGroup.addGem(gems);
        Main.showGoHomePanel();
        game.Run(0.5f);
    }
}
