/*
 * Steps RewardsPopup through game time and reads the quantities a player would see on its cells.
 * xUnit builds a new instance for each test case, so a case has its own GameRun, canvas and
 * PanelStack, and Dispose ends that run. A test pushes the popup, hands it rewards and then lets
 * game.Play pass time. TimeScale is 0 from the constructor on, so the reveal has to go on while
 * the game itself stands still.
 */
namespace Varrow.Game.Tests;

public sealed class RewardsPopupTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly PanelStack root;

    public RewardsPopupTests()
    {
        var canvas = game.World.MakeCanvas();
        root = canvas.Add<PanelStack>();
        game.World.Clock.TimeScale = 0;     // a lesson may have stopped the game
    }

    public void Dispose() => game.Dispose();

    private static RewardInfo Gems(int amount) => new(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, amount);

    /// <summary>
    /// Inactive cells are left out, and sorting by sibling index gives the order on the screen,
    /// whatever order the search returns.
    /// </summary>
    private static string[] Seen(RewardsPopup popup) =>
        [.. popup.Object.FindComponentsInChildren<RewardDisplay>().Where(cell => cell.Object.IsActive).OrderBy(cell => cell.Object.SiblingIndex).Select(cell => cell.txtQuantity.Text)];

    [Fact]
    public void Rewards_come_one_by_one_and_stay_until_all_are_out()
    {
        // The second opening too: what was left of the first one must not unlock it.
        for (var opening = 0; opening < 2; opening++)
        {
            var popup = root.PushPanelToTop(RewardsPopup.Template);
            popup.SetRewards([Gems(1), Gems(2), new(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, new BigNumberAlpha(48600), 0)]);
            Assert.Equal(["x1"], Seen(popup));
            game.Play(0.4f);
            Assert.Equal(["x1", "x2"], Seen(popup));
            game.Play(0.5f);
            // At 0.9 seconds two of three are out, so Back must be refused: the third still comes,
            // and by 2 seconds the lock is gone and Back works.
            popup.Back();
            Assert.Equal((true, false), (popup.IsLock, popup.btnBack!.LooksEnabled));
            game.Play(1.1f);
            Assert.Equal(["x1", "x2", "x48.6K"], Seen(popup));
            Assert.Equal((false, true), (popup.IsLock, popup.btnBack.LooksEnabled));
            popup.Back();
            game.Play(1);
            Assert.False(popup.IsShowing);
        }
    }

    [Fact]
    public void What_comes_during_the_reveal_is_revealed_after_it()
    {
        var popup = root.PushPanelToTop(RewardsPopup.Template);
        popup.SetRewards([Gems(1), Gems(2)]);
        // The second batch has to wait its turn: at 0.5 seconds the cells still show the first
        // two, at 0.7 they show only x3, and the popup is locked anew.
        popup.SetRewards([Gems(3)]);
        game.Play(0.5f);
        Assert.Equal(["x1", "x2"], Seen(popup));
        game.Play(0.2f);
        Assert.Equal(["x3"], Seen(popup));
        Assert.True(popup.IsLock);
        game.Play(1.5f);
        Assert.False(popup.IsLock);
    }

    [Fact]
    public void What_comes_while_the_popup_leaves_is_revealed_when_it_comes_back()
    {
        var popup = root.PushPanelToTop(RewardsPopup.Template);
        popup.SetRewards([Gems(1)]);
        game.Play(1);
        popup.Back();
        // No time passes between Back and this push, so the new rewards reach a popup that is
        // still on its way out. Only x2 may be left in the end.
        root.PushPanelToTop(RewardsPopup.Template).SetRewards([Gems(2)]);
        game.Play(2);
        Assert.Equal(["x2"], Seen(popup));
        Assert.False(popup.IsLock);
    }

    [Theory]
    [InlineData("", "Hunter")]
    [InlineData("Daily quests", "Daily quests")]
    public void A_newcomer_is_named_unless_the_player_must_hear_why_he_comes(string from, string words)
    {
        var popup = root.PushPanelToTop(RewardsPopup.Template);
        popup.SetRewards([new(IDs.REWARD_TYPE_HERO, IDs.HERO_HUNTER, 4)], from);
        Assert.Contains(words, popup.Object.FindComponentsInChildren<Label>().Select(static label => label.Text));
    }

    [Fact]
    public void A_set_of_gear_is_shown_piece_by_piece()
    {
        // Sets 0 and 1 become the pieces of heroes 0 and 1, in the reverse of GetAllGears. Set 999
        // leaves nothing behind, and the gems stay last, which is why SkipLast(1) gives just the
        // gear. Pieces take over the rarity of their set, and the first one its amount of 2.
        List<RewardInfo> rewards = [new(IDs.REWARD_TYPE_EQUIPMENT_SETS, 0, 2, 3), new(IDs.REWARD_TYPE_EQUIPMENT_SETS, 999, 1), new(IDs.REWARD_TYPE_EQUIPMENT_SETS, 1, 1, 3), Gems(1)];
        RewardsPopup.ReplaceEquipmentSetByEquipments(rewards);
        var first = game.Data.heroesGroup.getHero(0)!.GetAllGears()!.Select(gear => gear.getId()).Reverse();
        var second = game.Data.heroesGroup.getHero(1)!.GetAllGears()!.Select(gear => gear.getId()).Reverse();
        Assert.Equal([.. first, .. second], rewards.SkipLast(1).Select(reward => reward.id));
        Assert.All(rewards.SkipLast(1), reward => Assert.Equal((IDs.REWARD_TYPE_HERO_EQUIPMENT, 3), (reward.type, reward.rarity)));
        Assert.Equal(2, rewards[0].amount);
    }
}
