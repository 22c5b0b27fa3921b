/*
 * Lets simulated players live through days of the game and lead it with later kings. Life
 * alternates sleeping and playing by a habit and throws when something is wrong, so a test may do
 * without an assertion of its own. The king test drives a Playthrough itself, a frame and then the
 * player's hand, and measures how long the button is held.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class LifeTests
{
    /// <summary>The life itself fails on an empty visit, and on a purse that loses or doubles anything.</summary>
    [Fact]
    public void Who_comes_for_ten_minutes_a_day_gets_home_within_four_days()
    {
        using var life = new Life(RealContent.Pack, Habit.Find("light")!, 1);
        // Each round sleeps first and then plays one day, until four days are counted.
        while (life.Days < 4)
        {
            life.Sleep();
            life.LiveDay();
        }
        Assert.InRange(GameData.getInstance().playTrackingGroup.PrestigateCount, 1, 2);
    }

    [Fact]
    public void He_may_go_on_with_a_game_that_somebody_has_played()
    {
        var store = new MemoryStore();
        // The first game is disposed before the life begins on the same store, so what it saved is
        // what the life finds.
        using (var game = new Playthrough(RealContent.Pack, 1, store).Begin()) game.Data.currencyGroup.addGem(1000);
        using var life = new Life(RealContent.Pack, Habit.Find("light")!, 1, store);
        life.LiveDay();
    }

    [Theory]
    [InlineData(IDs.LEADER_QUEEN)]
    [InlineData(IDs.LEADER_PRINCE)]
    [InlineData(IDs.LEADER_PRINCESS)]
    public void A_later_king_leads_the_next_journey_and_strikes_with_the_button_held(int king)
    {
        using var game = new Playthrough(RealContent.Pack, 1) { King = king }.Begin();
        // The wish for another king changes nothing yet: the first journey is still led by the
        // first king. The unlock and reset below let the new one take over.
        Assert.Equal(IDs.LEADER_KING, game.Mode.getEquippedKingId());
        game.Data.leadersGroup.UnlockLeader(king);
        game.Mode.resetGame(false);
        game.Battle!.startGame(game.Mode);

        var (attacks, held) = (0, 0f);
        TGame.addListener<UseSpecialAttackEvent>(_ => attacks++);
        var player = new Player(game) { TapsPerSecond = 3 };
        var seconds = 0f;
        // Plays at least 60 seconds, and goes on up to 300 only while no special attack has come.
        for (; seconds < 60 || attacks == 0 && seconds < 300; seconds += Mouse.Step)
        {
            // A milestone that pops up is claimed at once, so that it does not stay on top of the
            // battle.
            if (MainPanel.instance!.TopPanel is MilestonePopup news) news.mBtnClaim.Click();
            game.Frame(Mouse.Step);
            player.Play(Mouse.Step);
            if (game.World.Input.IsHeld) held += Mouse.Step;
        }
        Assert.Equal(king, game.Mode.getEquippedKingId());
        // After 60 seconds the button must have been held for more than 12, where clicks alone
        // would make about 6.
        Assert.True(attacks > 0 && held > 0.2f * seconds, $"{attacks} special attacks, held for {held} of {seconds} seconds; clicks alone make a tenth");
    }
}
