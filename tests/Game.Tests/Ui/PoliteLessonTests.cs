/*
 * Starts a lesson in a running game, lets something else compete with it (a boss, a defeat, an
 * open window, gold to spend), and checks whether the hand and the words give way and return.
 * Tests advance the clock with Run or RunUntil, between which they call the game directly or click
 * through Mouse and MousePlayer. What they read comes from singletons such as MainPanel.instance
 * and TutorialsManager.Instance, so the playthrough has to exist before they are touched. Order
 * matters in the set-ups: a greeting or a boss sent before the lesson tests something else than
 * one sent after it.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>Lessons make way for what matters more.</summary>
public sealed class PoliteLessonTests : IDisposable
{
    /// <summary>
    /// The test framework creates this class anew for every test case, so no case inherits panels
    /// or finished lessons through this field. It is set before the constructor body, which already
    /// runs it for five seconds.
    /// </summary>
    private readonly Playthrough game = RealGame.Begin();

    public PoliteLessonTests() => game.Run(5);

    /// <summary>
    /// Looked up at each call and static, so the static lambdas given to RunUntil can use it
    /// without capturing the test.
    /// </summary>
    private static MainPanel Main => MainPanel.instance!;
    private static bool IsPointing => TransitionFXController.Instance!.IsFocusing;

    public void Dispose() => game.Dispose();

    /// <summary>What he opens against the boss stays his, too.</summary>
    [Fact]
    public void The_hand_makes_way_for_a_boss_and_comes_back()
    {
        var begun = 0;
        // Subscribed before the lesson begins, so that its first start is counted. The final count
        // of 1 shows that the hand came back within the same lesson and not by a second start.
        TutorialsManager.Instance!.onTutorialRun += _ => begun++;
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        game.RunUntil(static () => Main.HintWidget is { IsRunning: true });
        // The words are awaited before they are hidden, and the hand is awaited after that.
        // Sending the boss earlier would not show that a visible hand goes away.
        Main.HideHint();
        game.RunUntil(static () => IsPointing);
        SendBoss();
        game.Run(1);
        Assert.False(IsPointing);
        Main.showUpgradePanel();
        // The enemy's tower falls while the upgrade panel is open. Eight seconds later the hand
        // must still be away, and it is awaited again once the panels are closed.
        game.Battle!.onTowerDestroy(GameCharacterType.ENEMY);
        game.Run(8);
        Assert.False(IsPointing);
        Main.PopAllPanel();
        game.RunUntil(static () => IsPointing);
        Assert.Equal(1, begun);
    }

    /// <param name="seconds">After some, the words have come back to the hand.</param>
    /// <param name="hasBoss">The hand has made way for him, and does not flash up in between.</param>
    [Theory]
    [InlineData(1, false)]
    [InlineData(5, false)]
    [InlineData(1, true)]
    public void A_defeat_can_be_read_without_a_hand_and_words_over_it(float seconds, bool hasBoss)
    {
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        game.RunUntil(static () => Main.HintWidget is { IsRunning: true });
        Main.HideHint();
        game.RunUntil(static () => IsPointing);
        if (hasBoss) SendBoss();
        game.Run(seconds);
        game.Battle!.onTimeUp();
        // A single frame after the defeat is where a hand that had made way for the boss could
        // flash up. Without a boss the hand may still be there at this moment, so the check below
        // lets it pass.
        game.Frame(Mouse.Step);
        Assert.False(hasBoss && IsPointing);
        game.Run(1);
        // One second after the defeat the news is being told, with neither hand nor words. Then
        // both have to come back together.
        Assert.Equal((true, false, false), (BattleNews.IsTelling, IsPointing, Main.HintWidget!.IsRunning));
        game.RunUntil(static () => IsPointing && Main.HintWidget!.IsRunning);
    }

    [Fact]
    public void In_a_fight_that_stands_still_the_hand_stays_whoever_has_come()
    {
        Classroom.Begin(TutFlowsGroup.TUT_2_UPGRADE);
        game.RunUntil(static () => IsPointing);
        SendBoss();
        // The boss is there as in the first test, but the state is PAUSE, and two seconds later
        // the hand still points. A boss alone is thus no reason to make way.
        game.Battle!.setGameState(GAME_STATE.PAUSE);
        game.Run(2);
        Assert.True(IsPointing);
    }

    /// <summary>A game that is left alone still earns, also when a boss comes. Whoever comes back is taught at once.</summary>
    [Theory]
    [InlineData(TutFlowsGroup.TUT_2_UPGRADE)]
    [InlineData(TutFlowsGroup.TUT_5_POWERUP)]
    [InlineData(TutFlowsGroup.TUT_14_EQUIP_HERO)]
    public void The_fight_stands_for_a_lesson_until_nobody_has_clicked_for_a_minute(int lesson)
    {
        Classroom.Begin(lesson);
        game.RunUntil(static () => IsPointing);
        game.Run(50, 0.1f);
        // The click starts the minute anew. By the next check 100 seconds have passed since the
        // hand came, but 50 since the click, so the fight must not have moved.
        new Mouse(game).Click(game.World.Input.ScreenSize / 2);
        var fought = game.Mode.getPlaySeconds();
        game.Run(50, 0.1f);
        Assert.Equal(fought, game.Mode.getPlaySeconds());
        game.Run(20, 0.1f);
        // Now 50 + 20 = 70 seconds have passed since the click. The fight has gone on for about
        // the 10 beyond the minute, and the range leaves 5 to either side.
        Assert.InRange(game.Mode.getPlaySeconds() - fought, 5, 15);
        SendBoss();
        game.Run(1);
        // With the fight running and a boss in it, a returning player must still be able to finish
        // the lesson.
        new MousePlayer(game).PlayUntil(_ => game.Data.tutFlowsGroup.IsFinished(lesson), 5);
    }

    /// <summary>He could not fight him. A game that is left alone still earns.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_boss_waits_for_whom_a_lesson_has_led_home(bool isOver)
    {
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        var player = new MousePlayer(game);
        player.PlayUntil(static _ => Main.TavernPanel is { IsShowing: true }, 30);
        SendBoss();
        // Read before the rest of the lesson is played, so in the second case that time must not
        // move the fight either.
        var fought = game.Mode.getPlaySeconds();
        if (isOver) player.PlayUntil(static _ => TutorialsManager.IsFinished(TutFlowsGroup.TUT_8_EQUIP_ITEM), 30);
        game.Run(40, 0.1f);
        Assert.Equal(fought, game.Mode.getPlaySeconds());
        // The first 40 seconds stay below a minute and the fight stands. With these it is 80, and
        // the fight has to have gone on without the player.
        game.Run(40, 0.1f);
        Assert.NotEqual(fought, game.Mode.getPlaySeconds());
    }

    /// <summary>Meanwhile all else comes as if there were no lesson.</summary>
    [Theory]
    [InlineData("fights on", 10)]
    [InlineData("spends it", 1)]
    [InlineData("goes home", 1)]
    public void Who_has_his_hands_full_of_gold_has_a_minute_to_level_up_before_a_lesson_leads_him_home(string then, float seconds)
    {
        // Claims what is open already. Otherwise the loop further down would end at once, with no
        // new milestone reached by moving on through the stages.
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        game.Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, 1000);
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        game.Run(30);
        while (game.Data.challengeGroup.GetBreakableMilestones().Count == 0) game.Mode.setCurrentStage(game.Mode.currentStage + 1);
        game.Run(2);
        Main.MileStonePopup!.mBtnClaim.Click();
        game.Run(20);
        // So far 30 + 2 + 20 = 52 seconds have passed since the lesson was begun, and the player
        // still holds gold, so it must not lead yet.
        Assert.False(TutorialsManager.Instance!.IsLeading);
        if (then == "spends it") game.Data.currencyGroup.ClearCurrency(IDs.CURRENCY_GOLD);
        if (then == "goes home") GameBattleInit.instance!.backToHomeScene();
        game.Run(seconds);
        // Who fights on is led after 52 + 10 = 62 seconds, just past the minute. Spending the gold
        // or going home ends the wait early, so one second is enough there.
        Assert.True(TutorialsManager.Instance.IsLeading);
    }

    [Fact]
    public void The_places_of_a_new_journey_are_filled_first()
    {
        game.Battle!.prestige();
        game.Run(15);
        GameBattleInit.instance!.startGame(game.Mode);
        game.Run(3);
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        game.Run(10);
        // After ten seconds there are still no words, as a hero and a place are free. The loop
        // below equips unlocked heroes until either runs out, and that must let the lesson speak.
        Assert.False(Main.HintWidget is { IsRunning: true });
        while (game.Mode.hasFreeHero() && game.Mode.hasFreePlace()) game.Mode.equipHero(game.Data.heroesGroup.getUnlockedHeroes().First(hero => !game.Mode.isHeroEquipped(hero.getId())).getId());
        game.RunUntil(static () => Main.HintWidget is { IsRunning: true });
    }

    /// <summary>Nobody could catch it.</summary>
    [Fact]
    public void The_courier_waits_for_the_end_of_a_lesson()
    {
        var courier = game.World.Find<CourierController>()!;
        courier.ActiveCourierForcefully(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 3));
        game.Run(1);
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        game.RunUntil(static () => Main.HintWidget is { IsRunning: true });
        // Both waits last 200 seconds. The difference between them is the stopped lesson, so the
        // courier's leaving can be put down to that and not to a longer flight.
        game.Run(200, 0.1f);
        Assert.True(courier.IsFlying);
        TutorialsManager.Instance!.StopAllTutorials();
        game.Run(200, 0.1f);
        Assert.False(courier.IsFlying);
    }

    [Fact]
    public void A_hidden_gift_comes_out_when_it_can_be_taken()
    {
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        var player = new MousePlayer(game);
        player.PlayUntil(static _ => Main.InHome, 30);
        game.Run(2);
        Assert.False(IsOut());
        player.PlayUntil(static _ => TutorialsManager.IsFinished(TutFlowsGroup.TUT_8_EQUIP_ITEM), 30);
        // The lesson may leave windows open over the tower, so they are closed before the gift is
        // expected.
        Main.PopAllPanel();
        game.Run(2);
        Assert.True(IsOut());

        // One building part with an active gift is enough, whichever building it belongs to.
        bool IsOut() => game.World.Find<BuildingPanel>()!.Object.FindComponentsInChildren<BuildingStuffView>().Exists(static part => part.mActiveGift);
    }

    [Theory]
    [InlineData("shop")]
    [InlineData("daily gift")]
    [InlineData("season")]
    public void What_the_player_has_open_at_home_stays_open(string screen)
    {
        GameBattleInit.instance!.backToHomeScene();
        game.Run(2);
        if (screen == "shop")
        {
            // The shop is a feature that has to be unlocked before its panel is asked for; the
            // other two screens are shown directly.
            game.Data.UnlockFeature(IDs.FEATURE_SHOP);
            Main.ShowShopPanel(ShopPanel.ShopTab.Chest);
        }
        else if (screen == "season") Main.PushPanelToTop(EventNewsPopup.Template).Init(1);
        else Main.ShowDailyCheckinPanel();
        // Kept before the lesson begins and compared by reference, so another panel on top fails
        // the test even if it is of the same type.
        var open = Main.TopPanel;
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        game.Run(5);
        Assert.Same(open, Main.TopPanel);
        Assert.False(Main.HintWidget is { IsRunning: true });
        // The lesson was put off and not lost: playing on from the open screen must still finish
        // it.
        new MousePlayer(game).PlayUntil(_ => game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_8_EQUIP_ITEM), 60);
    }

    /// <summary>The gear for the smith lies with the hero who was the first then.</summary>
    [Fact]
    public void The_smith_finds_his_gear_also_when_another_hero_has_come_first()
    {
        var player = new MousePlayer(game);
        Classroom.Begin(TutFlowsGroup.TUT_9_BLACKSMITH);
        player.PlayUntil(_ => game.Data.tutFlowsGroup.GetTutorial(TutFlowsGroup.TUT_9_BLACKSMITH)!.IsStepFinished(101), 90);
        // Breaks the lesson off after step 101. The lessons are set up anew, the dryad is
        // unlocked, and only then is the event raised, so what answers it meets the changed list
        // of heroes.
        TutorialsManager.Instance!.ReInit();
        game.Data.heroesGroup.getHero(IDs.HERO_DRYAD)!.unlock();
        TGame.raiseEvent(new BattleInitializedEvent());
        player.PlayUntil(_ => game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_9_BLACKSMITH), 90);
    }

    /// <summary>Who has just been greeted would else wait for the lesson.</summary>
    [Theory]
    [InlineData(TutFlowsGroup.TUT_6_PRESTIGE, false)]
    [InlineData(TutFlowsGroup.TUT_6_PRESTIGE, true)]
    [InlineData(TutFlowsGroup.TUT_5_POWERUP, false)]
    [InlineData(TutFlowsGroup.TUT_5_POWERUP, true)]
    public void A_click_on_what_waits_for_its_lesson_brings_it_at_once_and_counts(int lesson, bool hasBoss)
    {
        Greet();
        game.Run(1);
        game.Data.gamePlayGroup.UnlockPrestigeFeature();
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        Classroom.Begin(lesson);
        game.Data.tutFlowsGroup.Reset(TutFlowsGroup.TUT_8_EQUIP_ITEM);      // it waits, too
        game.Run(0.1f);
        // A milestone window that happens to exist is emptied and the panels are closed, so that
        // none of them covers the button which is clicked below.
        Main.MileStonePopup?.Init([]);
        Main.PopAllPanel();
        game.Run(3);
        if (hasBoss) SendBoss();
        // The prestige lesson belongs to one button, the power-up lesson to the other. The chosen
        // one has to look disabled first, which shows that its lesson still waits.
        var (mouse, button) = (new Mouse(game), lesson == TutFlowsGroup.TUT_6_PRESTIGE ? UIControlHUD.instance!.BtnPrestige : UIControlHUD.instance!.BtnPowerUp);
        Assert.False(button.LooksEnabled);
        mouse.Click(mouse.PlaceOf(button));
        game.Run(1.5f);
        // The same click must also do what the button is for: open the way home for prestige, or
        // the choice of power-ups.
        Assert.True(Main.GoHomePanel is { IsShowing: true } || Main.IsChoosingPowerUp);
    }

    /// <summary>Only what comes right after the greeting belongs to it.</summary>
    [Fact]
    public void Who_was_greeted_long_ago_does_not_wait_for_lessons()
    {
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        Greet();
        // A minute lies between the greeting and the milestone window. Claiming that one must not
        // hold the lesson back, so it leads within five seconds.
        game.Run(60);
        while (game.Data.challengeGroup.GetBreakableMilestones().Count == 0) game.Mode.setCurrentStage(game.Mode.currentStage + 1);
        game.RunUntil(static () => Main.TopPanel is MilestonePopup);
        game.Run(2);
        Main.MileStonePopup!.mBtnClaim.Click();
        Classroom.Begin(TutFlowsGroup.TUT_5_POWERUP);
        game.Run(5);
        Assert.True(TutorialsManager.Instance!.IsLeading);
    }

    /// <summary>There he can spend none, and would else be led where he has been himself meanwhile.</summary>
    [Fact]
    public void Who_may_spend_his_gold_after_the_greeting_is_taught_as_soon_as_he_goes_home()
    {
        Greet();
        Classroom.Begin(TutFlowsGroup.TUT_12_DUNGEON);
        game.Run(10);
        Assert.False(TutorialsManager.Instance!.IsLeading);
        // In the fight the lesson has waited for ten seconds after the greeting. Going home is all
        // that changes, and one second later it leads.
        GameBattleInit.instance!.backToHomeScene();
        game.Run(1);
        Assert.True(TutorialsManager.Instance.IsLeading);
    }

    [Fact]
    public void On_the_way_home_no_click_brings_a_lesson()
    {
        Classroom.Begin(TutFlowsGroup.TUT_5_POWERUP);
        game.Battle!.prestige();
        game.Run(1);
        var mouse = new Mouse(game);
        // Prestige began a second ago, so the player is on his way. The click goes to the button
        // of the waiting lesson, and must not start it now.
        mouse.Click(mouse.PlaceOf(UIControlHUD.instance!.BtnPowerUp));
        game.Run(1);
        Assert.False(TutorialsManager.Instance!.IsLeading);
    }

    [Fact]
    public void A_lesson_does_not_send_the_player_where_he_is_already()
    {
        GameBattleInit.instance!.backToHomeScene();
        game.Run(2);
        Main.ShowTavernPanel();
        game.Run(1);
        var (tavern, mouse) = (Main.TavernPanel!, new Mouse(game));
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        // The player picks hero and tab himself before the first words come. The lesson then has
        // to go on from there.
        tavern.SelectHero(game.Data.heroesGroup.getHero(IDs.HERO_MUSKETEER)!);
        tavern.TabItem.IsOn = true;
        game.RunUntil(static () => Main.HintWidget is { IsRunning: true });
        Main.HideHint();
        game.RunUntil(static () => IsPointing);
        // Clicks the slot of the first gear of the selected hero that can rise in rarity. That one
        // click has to finish the lesson, without a detour through the tavern's entrance.
        mouse.Click(mouse.PlaceOf(tavern.TabItemContent.GetSlot(tavern.selectedHero!.GetAllGears()!.Find(static gear => gear.CanUpToNextRarity())!)!.BtnSelect));
        game.Run(0.1f);
        Assert.True(game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_8_EQUIP_ITEM));
    }

    private void Greet()
    {
        Main.ShowOfflinePopup(1000, 0);
        // The popup has to have stopped moving before its button is clicked.
        game.RunUntil(static () => Main.OfflinePopup is { IsTransiting: false });
        Main.OfflinePopup!.BtnOk.Click();
    }

    private void SendBoss()
    {
        var stage = game.Mode.CurrentStageData;
        stage.matchInfo(1, 10, 0);
        stage.toBossWave();
        game.Battle!.startWave(stage, false);
        // Checks the set-up itself, so a test cannot pass merely because no boss came. The stage
        // is made a boss wave before startWave gets it.
        Assert.True(game.Battle.isFightingBoss());
    }
}
