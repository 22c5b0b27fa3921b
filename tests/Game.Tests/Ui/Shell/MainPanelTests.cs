/*
 * Checks the stack of panels in MainPanel, together with the system panel above it and the control
 * bar that gives way to it. The constructor builds all three on one canvas, shows the battle
 * screen and raises BattleInitializedEvent, as after the start of a battle. The tests push plain
 * panels or ask for real popups, play half a second with Run so that panels can come or leave, and
 * read the stack. An inactive main panel means that nothing is open on it.
 */
using System.Numerics;

namespace Varrow.Game.Tests;

public sealed class MainPanelTests : IDisposable
{
    /// <summary>
    /// An empty window that stands for any ordinary panel. The template is static because it only
    /// describes how to fill a panel that it is given.
    /// </summary>
    private static readonly PanelTemplate<MyVarrowBasePanel> Screen = new("Screen", panel => panel.window = Kit.Popup(panel.Object, new Spot(0, 0, 600, 400), ""));

    private readonly GameRun game = new();
    private readonly MainPanel main;
    private readonly UIControlHUD bar;
    private readonly SystemPanel system;

    public MainPanelTests()
    {
        var canvas = game.World.MakeCanvas();
        system = SystemPanel.Template.Create(canvas);
        main = MainPanel.Template.Create(canvas);
        bar = UIControlHUD.Template.Create(canvas);
        main.Init();
        bar.Init();
        main.ShowBattleUI();
        TGame.raiseEvent(new BattleInitializedEvent());
    }

    public void Dispose() => game.Dispose();

    private void Run() => game.Play(0.5f);

    private void PressBack()
    {
        game.World.Input.ReportBack();
        Run();
    }

    [Fact]
    public void The_back_key_closes_the_front_panel_and_at_last_asks_whether_to_quit()
    {
        var lower = main.PushPanelToTop(Screen);
        var upper = lower.PushPanelToTop(Screen);
        PressBack();
        Assert.Equal((true, false), (lower.IsShowing, upper.IsShowing));
        // Such a panel ignores the back key until the flag is cleared again.
        lower.onlyButtonsClose = true;
        PressBack();
        Assert.True(lower.IsShowing);
        lower.onlyButtonsClose = false;
        PressBack();
        Assert.False(main.IsActive);

        // With nothing open the key asks whether to quit. The first round answers with the key,
        // the second with Yes, and the question must come up again after the first.
        for (var round = 0; round < 2; round++)
        {
            PressBack();
            Assert.Equal((1, "Quit Game?"), (main.StackCount, main.MessagesPopup!.Object.FindComponentsInChildren<Label>().Find(l => l.Text.StartsWith("Quit G", StringComparison.Ordinal))?.Text));
            if (round == 0) PressBack();
            else main.MessagesPopup.BtnYes.Click();
            Run();
            Assert.False(main.IsActive);
        }
    }

    [Fact]
    public void The_back_key_belongs_to_the_message_over_all_else_also_when_it_closes_that()
    {
        var screen = main.PushPanelToTop(Screen);
        system.ShowMessagePopup(new MessagesPopup.Message { title = "?", yesAction = static () => { }, allowIgnore = true });
        Run();
        PressBack();
        // One press closes the message only and is not passed on to the screen below.
        Assert.Equal((false, true), (system.IsOpen, screen.IsShowing));
    }

    [Theory]
    [InlineData(true, 9)]
    [InlineData(false, 9)]
    [InlineData(false, 28)]
    [InlineData(false, 28, true)]
    public void Clicks_that_were_meant_for_the_enemy_close_nothing_that_comes_unasked(bool isMessage, int clicksOnTheEnemy, bool isUnderCross = false)
    {
        var enemy = new Vector2(20, 20);
        // The worst place for a stray click is the cross of the coming window, so its centre is
        // turned into a point on the screen before the window is shown.
        if (isUnderCross) enemy = Vector2.Transform(main.CreatePanel(Screen).window!.Close!.Rect.WorldCenter, game.World.Cameras.ToScreen(DrawOrder.InterfaceView));
        game.World.Input.ReportPointer(enemy);
        if (isMessage) system.ShowMessagePopup(MessagesPopup.CreateNotice("The game could not be saved"));
        else
        {
            // Set before the push, since it decides how the panel treats the clicks from the
            // moment it appears.
            main.CreatePanel(Screen).comesUnasked = true;
            main.PushPanelToTop(Screen);
        }
        // Each click takes 0.1 seconds, so 28 of them go on for 2.8 seconds and still close
        // nothing.
        for (var clicks = 0; clicks < clicksOnTheEnemy; clicks++) Click();
        Assert.Equal(isMessage, system.IsOpen);
        Assert.Equal(!isMessage, main.IsActive);

        // A rest from clicking makes the difference, not the age of the popup: after 0.7 quiet
        // seconds one click closes it.
        game.Play(0.7f);
        Click();
        Run();
        Assert.False(system.IsOpen || main.IsActive);

        void Click()
        {
            game.World.Input.ReportPress(enemy);
            game.Play(0.05f);
            game.World.Input.ReportRelease(enemy);
            game.Play(0.05f);
        }
    }

    [Fact]
    public void A_message_that_comes_while_the_last_one_leaves_keeps_its_own_answer()
    {
        var answers = "";
        main.ShowMessagePopup(new MessagesPopup.Message { title = "a", yesAction = () => answers += "a" });
        Run();
        main.MessagesPopup!.BtnYes.Click();
        // Comes directly after the first answer, with no frame between, while the same popup is
        // still leaving. The second message must keep it open and not take over the answer to the
        // first.
        main.ShowMessagePopup(new MessagesPopup.Message { title = "b", yesAction = () => answers += "b" });
        Run();
        Assert.Equal(("a", true), (answers, main.MessagesPopup.IsShowing));
        main.MessagesPopup.BtnYes.Click();
        Run();
        Assert.Equal("ab", answers);
    }

    [Fact]
    public void The_answer_that_loses_something_is_red()
    {
        main.ShowQuitPopup();
        Assert.Equal("QUIT", RedAnswer());
        main.PopAllPanel();
        Run();
        main.ShowBattleQuitPopup(IDs.MODE_DUNGEON, static () => { });
        Assert.Equal("YES", RedAnswer());

        // Single also fails when two answers are red or none is.
        string RedAnswer() => main.TopPanel!.Object.FindComponentsInChildren<ExtButton>().Single(static button => button is { IsRunning: true, label: not null } && button.Get<ButtonSkin>()!.Color == ButtonColor.Red).label!.Text;
    }

    [Fact]
    public void A_panel_dims_what_lies_below_it_and_sends_the_control_bar_away()
    {
        Assert.True(bar.displayControls);
        main.PushPanelToTop(Screen);
        var dim = main.Object.Children.Single(child => child.Name == "Dim");
        Run();
        Assert.Equal((true, false), (dim.IsActive, bar.displayControls));
        // The dim lies directly under the top panel, and so over whatever is further down in the
        // stack.
        Assert.Equal(main.TopPanel!.CanvasOrder - 1, dim.Get<Canvas>()!.Order);
        main.PopAllPanel();
        Run();
        Assert.Equal((false, true), (dim.IsActive, bar.displayControls));
    }

    [Theory]
    [InlineData(MainPanel.MODE_HOME, 40, true)]
    [InlineData(MainPanel.MODE_HOME, 60, false)]
    [InlineData(MainPanel.MODE_BATTLE, 40, false)]
    public void A_slow_home_screen_is_noticed(int mode, int framesPerSecond, bool isSlow)
    {
        main.setUIMode(mode);
        // Plays 1.5 seconds at the given rate, which is 60 frames at 40 a second. That is slow at
        // home, but the battle is not judged.
        for (var i = 0; i < 1.5f * framesPerSecond; i++) game.World.Frame(1f / framesPerSecond);
        Assert.Equal(isSlow, main.needOptimizeUI);
    }

    /// <summary>One after the other, each when the player has nothing else open, and no new day's gifts for who has taken them.</summary>
    [Fact]
    public void Popups_that_nobody_asked_for_wait_their_turn()
    {
        var open = main.PushPanelToTop(Screen);
        GameData.getInstance().checkinGroup.UnlockFeature();
        main.ShowOfflinePopup(1000, 0);
        Run();
        // Both the offline popup and the daily gift are due, but the stack holds only the panel
        // that the player opened.
        Assert.Equal(1, main.StackCount);

        open.Close();
        Run();
        // The first run lets the closed panel leave, the second lets the next popup come.
        Run();
        Assert.Equal((1, true), (main.StackCount, main.TopPanel is OfflinePopup));
        main.OfflinePopup!.BtnOk.Click();
        Run();
        Run();
        Assert.Equal((1, true), (main.StackCount, main.TopPanel is DailyCheckinPanel));

        main.DailyCheckinPanel!.Close();
        GameData.getInstance().checkinGroup.ClaimTodayReward();
        // The new day is announced although its gift is already taken, so no popup may follow.
        TGame.raiseEvent(new StartNewDayEvent(2, false));
        Run();
        Run();
        Assert.False(main.IsActive);
    }

    [Fact]
    public void Gifts_wait_until_the_race_through_the_dungeon_is_over()
    {
        var modes = GameData.getInstance().gamePlayGroup.GameModeManager;
        var open = main.PushPanelToTop(Screen);
        main.ShowOfflinePopup(1000, 0);
        // The battle changes while the open panel still holds the popup back, so from its closing
        // on only the dungeon keeps it waiting.
        modes.CurrentGameMode = modes.getGame(IDs.MODE_DUNGEON)!;
        open.Close();
        GameData.getInstance().checkinGroup.UnlockFeature();
        Run();
        Run();
        Assert.False(main.IsActive);

        // Back in the normal battle, nothing has been forgotten: the offline popup comes first and
        // the gift, unlocked during the dungeon, after it.
        modes.CurrentGameMode = modes.getGame(IDs.MODE_NORMAL)!;
        Run();
        main.OfflinePopup!.BtnOk.Click();
        Run();
        Run();
        Assert.True(main.TopPanel is DailyCheckinPanel);
    }
}
