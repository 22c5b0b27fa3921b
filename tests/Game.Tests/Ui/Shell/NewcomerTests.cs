/*
 * Lets news arrive through Tell and aims mouse clicks at the bar's buttons around the moment in
 * which the popup opens. Depending on the timing, the click belongs to the button and the popup
 * comes again later, or it belongs to the popup and nothing below may react. The constructor runs
 * the game for five seconds before the mouse is made. Main and Bar are static instances, so they
 * can be read only while the game is alive.
 */
using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>In the real game: popups that come by themselves while the player is about to click something else.</summary>
public sealed class NewcomerTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 3);
    private readonly Mouse mouse;

    public NewcomerTests()
    {
        game.Run(5);
        mouse = new Mouse(game);
    }

    private static MainPanel Main => MainPanel.instance!;
    private static UIControlHUD Bar => UIControlHUD.instance!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("daily gift", 0.5f)]
    [InlineData("milestone", 0.2f)]
    [InlineData("milestone", 0)]
    public void A_click_in_the_moment_in_which_a_popup_comes_reaches_its_button_and_the_popup_comes_again(string news, float seconds)
    {
        // The place is taken before the popup comes, as a player aims before he sees it.
        var upgrade = mouse.PlaceOf(Bar.BtnUpgrade);
        Tell(news);
        game.RunUntil(static () => Main.IsActive);
        var popup = Main.TopPanel!;
        game.Run(seconds);
        mouse.Click(upgrade);
        game.RunUntil(static () => Main.TopPanel is UpgradeSkillPanel);
        Main.UpgradeSkillPanel!.Close();
        // The very same popup object has to return, not merely one of its kind.
        game.RunUntil(() => Main.TopPanel == popup);
        // Gives the popup time to settle, so that the claim below counts. Only a milestone is
        // claimed, which is why the daily gift is still showing at the end.
        game.Run(2);
        (popup as MilestonePopup)?.mBtnClaim.Click();
        game.Run(1);
        Assert.Equal(news != "milestone", popup.IsShowing);
    }

    /// <summary>Whoever would like another one could else send the popup away until it brings that.</summary>
    [Fact]
    public void A_gift_that_was_drawn_stays_when_its_popup_makes_way()
    {
        foreach (var hero in game.Data.heroesGroup.mHeroesList) hero.unlock();
        var milestone = game.Data.challengeGroup.GetMilestones().Find(static it => it.GetReward() is { type: IDs.REWARD_TYPE_EQUIPMENT_SETS, id: < 0 })!;
        var popup = Main.PushPanelToTop(MilestonePopup.Template);
        var gifts = new HashSet<string>();
        for (var times = 0; times < 10; times++)
        {
            popup.Init([milestone]);
            game.Run(0.1f);
            // All texts of the popup make one entry. Ten showings of the same milestone leave a
            // single entry only if the gift never changes.
            gifts.Add(string.Join(' ', popup.Object.FindComponentsInChildren<Label>().Select(static label => label.Text)));
            popup.Init([]);
        }
        Assert.Single(gifts);
    }

    [Fact]
    public void A_button_that_is_pressed_already_is_clicked_before_a_popup_comes()
    {
        Tell("daily gift");
        // Held for a whole second, during which the popup would be due. It waits for the release,
        // and the click opens the upgrades.
        mouse.Click(mouse.PlaceOf(Bar.BtnUpgrade), 1);
        game.Run(0.2f);
        Assert.IsType<UpgradeSkillPanel>(Main.TopPanel);
    }

    /// <summary>With ten frames a second a popup takes longer to leave than the game waits between two.</summary>
    [Fact]
    public void A_milestone_reached_while_the_last_one_leaves_is_celebrated_too()
    {
        Tell("milestone");
        game.RunUntil(static () => Main.TopPanel is MilestonePopup { IsTransiting: false });
        Main.MileStonePopup!.mBtnClaim.Click();
        // Told directly after the claim, with no frame between, so the popup is still on its way
        // out.
        Tell("milestone");
        game.Run(3, 0.1f);
        // The one milestone that is left is the second; the first was claimed.
        Assert.Equal((true, 1), (Main.MileStonePopup.IsShowing, game.Data.challengeGroup.GetBreakableMilestones().Count));
        Main.MileStonePopup.mBtnClaim.Click();
        game.Run(3, 0.1f);
        Assert.False(Main.IsActive);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(0.7f, Mouse.Step)]
    public void A_click_that_ends_once_the_popup_was_seen_opens_nothing_below_it(float seconds, float holdSeconds)
    {
        Tell("daily gift");
        game.RunUntil(static () => Main.IsActive);
        game.Run(seconds);
        // Either the press falls into the first moment but lasts for two seconds, or it is short
        // but comes after 0.7 seconds. A short click within 0.5 seconds would still reach the
        // button.
        mouse.Click(mouse.PlaceOf(Bar.BtnUpgrade), holdSeconds);
        game.Run(1);
        Assert.IsType<DailyCheckinPanel>(Main.TopPanel);
        Main.TopPanel.Close();
        // If the click had also reached the button, the upgrades would show up now.
        game.Run(1);
        Assert.False(Main.IsActive);
    }

    [Fact]
    public void Who_clicks_enemies_keeps_no_popup_away()
    {
        Tell("daily gift");
        for (var clicks = 0; clicks < 30; clicks++)
        {
            // Nothing but the battlefield lies here. The thirty clicks leave more than three
            // seconds in all, and the popup must come in spite of them.
            mouse.Click(new Vector2(1400, 500));
            game.Run(0.1f);
        }
        Assert.IsType<DailyCheckinPanel>(Main.TopPanel);
    }

    [Fact]
    public void Of_two_that_come_together_the_more_important_is_first()
    {
        Tell("daily gift");
        Tell("milestone");
        game.Run(1);
        // The gift was told first, so the order of arrival does not decide.
        Assert.IsType<MilestonePopup>(Main.TopPanel);
    }

    [Fact]
    public void News_wait_while_the_player_chooses_a_power_up()
    {
        mouse.Click(mouse.PlaceOf(Bar.BtnPowerUp));
        game.Run(1);
        Tell("daily gift");
        game.Run(2);
        // Choosing a power up opens no panel on the stack, so the news must be held back by the
        // choice itself.
        Assert.False(Main.IsActive);
        Main.HidePowerUpWidget();
        game.Run(1);
        Assert.IsType<DailyCheckinPanel>(Main.TopPanel);
    }

    private void Tell(string news)
    {
        // A milestone is reached by raising the stage one by one until the first becomes
        // claimable. If one is waiting already, nothing changes.
        if (news == "daily gift") game.Data.checkinGroup.UnlockFeature();
        else while (game.Data.challengeGroup.GetBreakableMilestones().Count == 0) game.Mode.setCurrentStage(game.Mode.currentStage + 1);
    }
}
