/*
 * Checks that goals and gifts respond while their screens are open. Each test begins its own game,
 * changes progress through the data groups, and watches the panel that is already showing. Main
 * and Goals go through static instances rather than the game field. FindClaim searches the
 * challenge panel, so ShowChallengePanel has to come first.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class GoalScreenTests : IDisposable
{
    private readonly Playthrough game = RealGame.Begin();

    private static MainPanel Main => MainPanel.instance!;
    private static ChallengeGroup Goals => GameData.getInstance().challengeGroup;

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_is_done_while_the_list_is_open_can_be_claimed_there()
    {
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
        Goals.UnlockDailyQuest();
        // The payment is checked by a currency balance below, so only a quest that pays in
        // currency will do; Last throws if there is none.
        var quest = Goals.GetActivatedQuests().Last(q => q.baseData.rewardType == IDs.REWARD_TYPE_CURRENCY);
        // Leaves the quest one short: for a need of 10 it adds 9, and no button may show yet.
        quest.AddCount(quest.currentNeed - 1);
        Main.ShowChallengePanel();
        Main.ChallengePanel!.SwitchTab(ChallengeType.DailyQuest);
        game.Run(0.5f);
        Assert.Null(FindClaim());

        quest.AddCount(1);
        game.Run(0.1f);
        // Read just before the click, so that the difference is what the claim paid.
        var before = game.Data.currencyGroup.GetNumberValue(quest.baseData.rewardId);
        FindClaim()!.Click();
        game.Run(0.1f);
        Assert.True(quest.finished);
        Assert.Equal(before + quest.GetRewardAmount(), game.Data.currencyGroup.GetNumberValue(quest.baseData.rewardId));
        Assert.Equal(Goals.HasClaimableQuest(), FindClaim() != null);       // the chest for several may be due
    }

    [Fact]
    public void A_daily_gift_moves_only_until_it_is_taken()
    {
        game.Data.checkinGroup.UnlockFeature();
        Main.ShowDailyCheckinPanel();
        var cards = Main.DailyCheckinPanel!.Object.FindComponentsInChildren<DailyCheckinCard>();
        // Samples the cards up to three times, 0.3 apart, since a moving card may be at its normal
        // size at one glance. Any stops at the first enlarged card; stillness needs all three
        // looks.
        bool IsMoving() => Enumerable.Range(0, 3).Any(_ =>
        {
            game.Run(0.3f);
            return cards.Exists(static card => card.Object.LocalScale.X > 1);
        });
        Assert.True(IsMoving());
        // Claimed through the data, not by a press, so the open cards must notice it themselves.
        game.Data.checkinGroup.ClaimTodayReward();
        Assert.False(IsMoving());
    }

    [Fact]
    public void The_first_reward_that_is_seen_after_going_home_are_the_boots()
    {
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
        foreach (var goal in Goals.GetAchievements()) goal.ManualAddCount(goal.GetNextTarget());
        // Taken before the claim, whatever that does to the goal's next reward.
        var given = Goals.GetAchievements()[0].GetRewardAmount();
        Main.ShowChallengePanel();
        game.Run(0.5f);
        FindClaim()!.Click();
        // Compares the whole stock with the reward, so it holds only if the player starts without
        // boots.
        Assert.True(game.Data.shopItemGroup.GetPowerUpItemQuantity(IDs.POWER_UPS_SPEED) == given, "The first achievement of the sheet brings no boots: who comes home does not see those that make the next journey quick.");
    }

    /// <summary>
    /// Gives the first running match in search order, or null when nothing can be claimed.
    /// </summary>
    private static ExtButton? FindClaim() => Main.ChallengePanel!.Object.FindComponentsInChildren<ExtButton>().FirstOrDefault(button => button.IsRunning && button.label?.Text == "CLAIM");
}
