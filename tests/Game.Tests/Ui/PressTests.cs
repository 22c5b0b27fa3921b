/*
 * Checks in a running game how controls answer the pointer: when a press counts, what a locked or
 * greyed button tells, and that a press is heard. The constructor pauses the fight; each test then
 * opens a screen through MainPanel, finds a control among the components of a panel and clicks it,
 * directly or through Mouse at its place on the screen. Delays between the steps are part of what
 * is tested, since windows do not answer right after they open. WorkOnTavern and the Find helpers
 * set up a building at work or a locked button, and change the shared game data or the screen on
 * the way.
 */
using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>In the real game: whatever the pointer can click answers in the frame of the press.</summary>
public sealed class PressTests : IDisposable
{
    /// <summary>
    /// A spot for the pointer away from the control under test, used before a window opens and to
    /// let go of a press.
    /// </summary>
    private static readonly Vector2 Corner = new(2, 2);

    private readonly Playthrough game = RealGame.BeginAt(1, 0);

    /// <summary>
    /// The tests are about windows and buttons, and run for many seconds, so the fight is paused
    /// first.
    /// </summary>
    public PressTests()
    {
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
    }

    private static GameData Data => GameData.getInstance();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_double_click_does_not_press_the_button_that_came_in_place_of_the_first()
    {
        var tavern = Data.buildingGroup.tavernData;
        // Gives exactly the bricks that the upgrade costs, so the buy button can start it.
        Data.currencyGroup.addBrick(tavern.GetUpgradeCost());
        MainPanel.instance!.ShowHomeUI();
        game.Run(2);
        MainPanel.instance.ShowBuildingInfoPanel(game.World.Find<TavernView>(includeInactive: true)!);
        game.Run(1);
        var mouse = new Mouse(game);
        // A point on the screen and not the button itself. The later clicks hit the same spot,
        // whichever button lies there by then.
        var place = mouse.PlaceOf(MainPanel.instance.BuildingInfoPopup!.Object.FindComponentsInChildren<BuyButtonTMP>().Find(static button => button.IsRunning)!);
        mouse.Click(place);
        game.Run(0.2f);
        mouse.Click(place);         // there one cancels now
        // The second click came 0.2 seconds after the first. It must not reach the cancel button,
        // so the work goes on.
        Assert.True(tavern.isUpgrading);
        game.Run(1);
        mouse.Click(place);
        game.Run(1.5f);         // the question wants to be read
        // A second later a click on the same spot does count, but cancelling asks first, and the
        // work goes on until yes is clicked.
        Assert.True(tavern.isUpgrading);
        mouse.Click(mouse.PlaceOf(MainPanel.instance.MessagesPopup!.BtnYes));
        game.Run(1);
        Assert.False(tavern.isUpgrading);
    }

    /// <summary>
    /// In each row follow the window or the tower, the button, the seconds left, the rank
    /// afterwards, the gems paid, and whether a question comes. Finishing gives rank 2, cancelling
    /// leaves 1. Paying 75 gems happens without a question, while 1200 gems or a cancellation have
    /// to be confirmed.
    /// </summary>
    [Theory]
    [InlineData(false, Localization.ID.SPEEDUP, 60, 2, 0, false)]
    [InlineData(true, Localization.ID.SPEEDUP, 60, 2, 0, false)]
    [InlineData(false, Localization.ID.INSTANT, 900, 2, 75, false)]
    [InlineData(true, Localization.ID.INSTANT, 900, 2, 75, false)]
    [InlineData(false, Localization.ID.INSTANT, 14400, 2, 1200, true)]
    [InlineData(true, Localization.ID.INSTANT, 14400, 2, 1200, true)]
    [InlineData(false, Localization.ID.CANCEL, 60, 1, 0, true)]
    [InlineData(true, Localization.ID.CANCEL, 60, 1, 0, true)]
    public void Work_on_a_building_ends_as_the_button_says_on_the_tower_and_in_its_window(bool isInWindow, Localization.ID button, int seconds, int rank, int gems, bool asks)
    {
        var (main, tavern) = (MainPanel.instance!, WorkOnTavern(seconds));
        // Read after WorkOnTavern, which hands out gems itself, so the difference is what the
        // button took.
        var purse = Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);
        main.ShowHomeUI();
        main.buildingPanel!.FocusToBuilding(IDs.BUILDING_TAVERN, null, true);
        game.Run(2);
        if (isInWindow) main.buildingPanel.BtnInfo.Click();
        game.Run(1);
        var caption = Localization.Get(button).ToUpperInvariant();
        // Labels are compared in capitals. Single throws unless exactly one running button has
        // this caption, so a doubled or missing button fails here.
        main.GetHighestPanel().Object.FindComponentsInChildren<ExtButton>().Single(found => found.IsRunning && found.label?.Text == caption).Click();
        // Even with the earlier waits this stays well below the 60 seconds of the shortest work,
        // so a higher rank comes from the button and not from the clock.
        game.Run(15);
        Assert.Equal(asks, main.TopPanel is MessagesPopup);
        if (asks) main.MessagesPopup!.BtnYes.Click();
        game.Run(1);
        Assert.Equal((rank, false, gems), (tavern.rank, tavern.isUpgrading, purse - Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM)));
    }

    /// <summary>
    /// The question opens at 14400 seconds and 1200 gems and stays open while the time passes. At
    /// 500 seconds left it must name 50, and ten seconds after the end nothing.
    /// </summary>
    [Theory]
    [InlineData(500, 50)]
    [InlineData(-10, 0)]
    public void The_question_before_work_is_finished_names_the_gems_that_it_takes_now(int secondsLeft, int gems)
    {
        var (main, tavern) = (MainPanel.instance!, WorkOnTavern(14400));
        var purse = Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);
        main.ShowHomeUI();
        game.Run(2);
        main.ShowBuildingInfoPanel(main.buildingPanel!.GetTavernView);
        game.Run(1);
        main.BuildingInfoPopup!.BtnInstant.Click();
        game.Run(2);
        var text = main.MessagesPopup!.Object.FindComponentInChildren<TextView>()!.Label;
        Assert.Contains(" 1200 ", text.Text, StringComparison.Ordinal);
        // Moves the clock so far that secondsLeft remain. A negative value makes the step longer
        // than the rest, so the work is over while the question is still open.
        game.Time.Advance(tavern.GetUpgradeRemainSeconds() - secondsLeft);
        game.Run(2);
        // The spaces on both sides keep 0 or 50 from being found inside a longer number.
        Assert.Contains($" {gems} ", text.Text, StringComparison.Ordinal);
        main.MessagesPopup.BtnYes.Click();
        game.Run(1);
        // The rank is 2 in both cases, whether gems or the clock finished the work, and the purse
        // has lost just what the text named last.
        Assert.Equal((2, purse - gems), (tavern.rank, Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM)));
    }

    [Theory]
    [InlineData("question", 3)]
    [InlineData("season", 2)]
    [InlineData("end of a floor", 3)]
    public void What_does_not_answer_yet_is_grey_and_so_is_the_cross(string screen, int count)
    {
        var (main, floors) = (MainPanel.instance!, game.Data.arenaGroup);
        // The dungeon has to be unlocked for its first level to be shown as a result.
        floors.UnlockMode(IDs.MODE_DUNGEON);
        if (screen == "question") main.ShowMessagePopup(MessagesPopup.CreateQuestion("?", static () => { }));
        else if (screen == "season") main.PushPanelToTop(EventNewsPopup.Template).Init(1);
        else main.ShowBattleResultPopup(IDs.MODE_DUNGEON, floors.GetDungeonLevels()[0], 0, false);
        // First round, after 0.8 seconds: none may be used and none looks so. Second round, after
        // 1.6: both are true for all. Use and look are compared together, so a button that is grey
        // but works fails as well.
        foreach (var answers in new[] { false, true })
        {
            game.Run(0.8f);
            var buttons = main.TopPanel!.Object.FindComponentsInChildren<ExtButton>().FindAll(static button => button.IsRunning);
            // Comparing with a sequence of fixed length also checks how many buttons run, the
            // cross among them.
            Assert.Equal(Enumerable.Repeat((answers, answers), count), buttons.Select(static button => (button.IsUsable, button.LooksEnabled)));
        }
    }

    [Fact]
    public void The_bar_answers_while_a_window_still_leaves()
    {
        var (main, mouse) = (MainPanel.instance!, new Mouse(game));
        main.ShowHomeUI();
        game.Run(1);
        // The place is taken while the bar lies free, before the castle panel opens.
        var goals = mouse.PlaceOf(UIControlHUD.instance!.BtnGoals);
        main.ShowCastlePanel();
        game.Run(1);
        game.World.Input.ReportBack();
        // Just 0.05 seconds after going back the window is still on its way out, and the click on
        // the bar has to open the goals all the same.
        game.Run(0.05f);
        mouse.Click(goals);
        Assert.IsType<ChallengePanel>(main.TopPanel);
    }

    [Theory]
    [InlineData("season")]
    [InlineData("milestone")]
    [InlineData("rewards")]
    public void Who_goes_to_an_answer_has_it_soon_however_he_hammers(string screen)
    {
        var (main, mouse) = (MainPanel.instance!, new Mouse(game));
        // The pointer starts in the corner, so the window does not open beneath it and the first
        // click is what brings it to the button.
        game.World.Input.ReportPointer(Corner);
        if (screen == "season") main.PushPanelToTop(EventNewsPopup.Template).Init(1);
        else if (screen == "milestone") main.PushPanelToTop(MilestonePopup.Template).Init([Data.challengeGroup.GetMilestones()[0]]);
        else main.ShowRewardsPopup(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 1));
        var popup = main.TopPanel!;
        game.Run(0.4f);
        // The widest running button is taken for the answer; those that do not run count as width
        // 0.
        var place = mouse.PlaceOf(popup.Object.FindComponentsInChildren<ExtButton>().MaxBy(static button => button.IsRunning ? button.Rect.Width : 0)!);
        for (var clicks = 0; clicks < 4; clicks++)
        {
            mouse.Click(place);
            game.Run(0.1f);
        }
        // Apart from the clicks themselves, 0.4 + 4 * 0.1 + 0.2 = 1 second has passed since the
        // window came. The early clicks must not put off the moment at which it answers.
        game.Run(0.2f);
        Assert.False(popup.IsShowing);
    }

    [Theory]
    [InlineData("power-ups", IDs.REWARD_TYPE_UNLOCK_POWERUP, IDs.POWER_UPS_SPEED)]
    [InlineData("smithy", IDs.REWARD_TYPE_UNLOCK_BUILDING, IDs.BUILDING_BLACKSMITH)]
    [InlineData("gold bag", IDs.REWARD_TYPE_UNLOCK_POWERUP, IDs.POWER_UPS_GOLD_BAG)]
    public void What_is_locked_says_what_it_waits_for(string what, int type, int id)
    {
        // The stage is taken from the milestone that rewards this very thing, so the expected
        // words follow the game's data.
        var stage = Data.challengeGroup.GetMilestones().Find(milestone => milestone.baseData.rewardType == type && milestone.baseData.rewardId == id)!.baseData.stage;
        DevSetting.SkipLessons = false;
        UIControlHUD.instance!.RefreshButtons();
        // The helpers open the screen that holds the locked button as they look for it, so the
        // wait has to come after them.
        var locked = what switch
        {
            "power-ups" => UIControlHUD.instance.BtnPowerUp,
            "smithy" => FindSmithysPadlock(),
            _ => FindGoldBag(),
        };
        game.Run(2);
        var mouse = new Mouse(game);
        mouse.Click(mouse.PlaceOf(locked));
        game.Run(1);
        Assert.Contains(MainPanel.instance!.GetHighestPanel().Object.FindComponentsInChildren<Label>(), label => label.Text == Captions.OpensAt(stage) && label.Object.IsActiveInScene);
    }

    [Fact]
    public void The_wheel_turns_the_tower_over_its_buttons_and_over_the_bar()
    {
        MainPanel.instance!.ShowHomeUI();
        game.Run(1);
        var (mouse, home, tower) = (new Mouse(game), game.World.Find<BuildingPanel>()!, game.World.Find<BuildingScrollViewSnap>()!);
        var floor = tower.mNearestItemIndex;
        // The first button lies on the tower, the second on the bar. Over either, one notch of -1
        // must move the tower on by one floor.
        foreach (var button in (ExtButton[])[home.BtnInfo, UIControlHUD.instance!.BtnBattle])
        {
            game.World.Input.ReportPointer(mouse.PlaceOf(button));
            game.World.Input.ReportWheel(-1);
            game.Run(2);
            Assert.Equal(++floor, tower.mNearestItemIndex);
        }
        MainPanel.instance.ShowTavernPanel();
        game.Run(1);
        // The pointer is still where it was, but the tavern's window is open now, so the tower has
        // to stay on its floor.
        game.World.Input.ReportWheel(-1);
        game.Run(2);
        Assert.Equal(floor, tower.mNearestItemIndex);
    }

    /// <summary>
    /// The number is the least that has to be found, so a screen on which the loop skips everything
    /// cannot pass. The battle needs no step of its own, as the game is there already.
    /// </summary>
    [Theory]
    [InlineData("battle", 3)]
    [InlineData("levels", 6)]
    [InlineData("skills", 12)]
    [InlineData("heroes", 3)]
    [InlineData("prestige", 1)]
    [InlineData("question", 2)]
    public void Everything_sounds_when_it_is_pressed(string screen, int atLeast)
    {
        var main = MainPanel.instance!;
        Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, 1000);
        switch (screen)
        {
            case "levels": main.showUpgradePanel(); break;
            case "skills": main.showUpgradeSkillPanel(Data.heroesGroup.getUnlockedHeroes()[0]); break;
            case "heroes":
                // Unlocks one more hero before the choice is opened, so that there is someone to
                // choose besides those of the start.
                Data.heroesGroup.mHeroesList.Find(static hero => !hero.isUnlocked())!.unlock();
                main.ShowSelectHeroPanel();
                break;
            case "prestige": main.showGoHomePanel(); break;
            case "question": main.ShowQuitPopup(); break;
        }
        game.Run(1);

        var pressed = 0;
        foreach (var control in game.World.Scenes.Loaded.SelectMany(scene => scene.Roots).SelectMany(root => root.FindComponentsInChildren<Control>()))
        {
            if (!control.ShowsHand || !control.IsUsable || control is ScrollBar) continue;
            var place = Vector2.Transform(control.Rect.WorldCenter, game.World.Cameras.ToScreen(DrawOrder.InterfaceView));
            // A control that lies under another one, or outside of what can be hit, is passed
            // over, as the player could not press it either.
            if (PointerEvents.Of(game.World).HitAt(place)?.GetAbove<Control>() != control) continue;
            game.World.Input.ReportPress(place);
            game.Frame(1 / 60f);
            // The sound has to start in the very frame of the press, before any release. On
            // failure the message names the control and its parent.
            Assert.True(game.World.Sounds.Changes.ToArray().Any(static change => change is { Action: SoundAction.Start, Clip.Id: SoundIDs.SOUND_UI_BUTTON_CLICK }), $"{control.Object.Parent!.Name}/{control.Object.Name} is silent.");
            // Let go in the corner and not on the control, so that the press alone is tested and
            // the screen is less likely to change under the loop.
            game.World.Input.ReportRelease(Corner);
            game.Run(0.1f);
            pressed++;
        }
        Assert.True(pressed >= atLeast, $"Only {pressed} were found.");
    }

    /// <summary>For the second rank, with gems to finish it.</summary>
    /// <param name="seconds">What is left to do.</param>
    private static BuildingData WorkOnTavern(int seconds)
    {
        var tavern = Data.buildingGroup.tavernData;
        Data.currencyGroup.addBrick(tavern.GetUpgradeCost());
        Data.currencyGroup.addGem(2000);
        Assert.True(tavern.Upgrade());
        // Upgrade starts the work with its usual time; starting the timer again sets what the test
        // wants. Single demands that the tavern has just one such timer.
        tavern.getChildDatas().OfType<TimerTask>().Single().start(seconds);
        return tavern;
    }

    private static ExtButton FindSmithysPadlock()
    {
        MainPanel.instance!.ShowHomeUI();
        var tower = MainPanel.instance.buildingPanel!;
        // The tower is turned to the smithy first, so that its button lies on the screen where the
        // mouse can reach it.
        tower.FocusToBuilding(IDs.BUILDING_BLACKSMITH, null, true);
        return FindButton(tower.GetBlacksmithView);
    }

    /// <summary>In the tray, beside the boots that are there already.</summary>
    private static ExtButton FindGoldBag()
    {
        Data.shopItemGroup.UnlockPowerUp(IDs.POWER_UPS_SPEED);
        MainPanel.instance!.ShowPowerUpWidget(default);
        return FindButton(MainPanel.instance.PowerUpWidget!.Object.FindComponentsInChildren<UsePowerUpButton>().Find(static slot => slot.Data!.getId() == IDs.POWER_UPS_GOLD_BAG)!);
    }

    /// <summary>
    /// Takes the last running button in the order in which the components are listed, and throws if
    /// there is none.
    /// </summary>
    private static ExtButton FindButton(Component view) => view.Object.FindComponentsInChildren<ExtButton>().Last(static button => button.IsRunning);
}
