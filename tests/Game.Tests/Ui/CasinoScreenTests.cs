/*
 * Plays the casino screen in the running game: Open prepares the wheels and the gems, Roll clicks
 * the button, and the frames then turn the drums. The draw is known before the drums stop, so the
 * tests can compare what they show with what was won. Prizes stay in GetWon until they are handed
 * out.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class CasinoScreenTests : IDisposable
{
    private readonly Playthrough game = RealGame.Begin();

    private static MainPanel Main => MainPanel.instance!;
    private static CasinoGroup Casino => GameData.getInstance().casinoGroup;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(30, 1)]
    [InlineData(60, 4)]
    [InlineData(144, 3)]
    public void The_drums_stop_on_what_was_drawn(int framesPerSecond, int wheels)
    {
        Open(wheels);
        Roll();
        var drawn = Casino.GetWon();
        Assert.Equal(wheels, drawn.Count);
        Assert.True(Main.CasinoPanel!.IsLock);
        var drums = Main.CasinoPanel.Object.FindComponentsInChildren<RouletteController>().ToList();
        for (var frame = 0; drums.Exists(drum => drum.isRolling); frame++)
        {
            // The limit is 15 s of game time, whatever the frame rate.
            Assert.True(frame <= 15 * framesPerSecond, "The drums do not stop.");
            game.Frame(1f / framesPerSecond);
        }
        foreach (var (i, reward) in drawn.Index())
        {
            var slots = drums[i].Object.FindComponentsInChildren<RouletteBoneFollower>().ToList();
            // The slot drawn tallest is the one the drum stopped on; its position must match the
            // reward's in the list of that wheel, and those lists count from 1.
            Assert.Equal(Casino.GetRewards(i + 1).IndexOf(reward), slots.IndexOf(slots.MaxBy(slot => slot.Object.LocalScale.Y)!));
        }
        game.Run(2);
        Assert.Empty(Casino.GetWon());
        Assert.True(Main.RewardsPopup!.IsShowing);
        // A roll brings one wheel more, up to 4: 1 becomes 2, and 4 stays 4.
        Assert.Equal(Math.Min(wheels + 1, 4), Casino.NumberOfRoulettes);
    }

    [Fact]
    public void Prizes_of_a_roll_that_the_window_cut_short_come_at_the_next_start()
    {
        Open(1);
        Roll();
        game.Data.saveGame();
        using var next = RealGame.Begin(game.World.Services.Store);
        next.Run(2);
        Assert.Empty(Casino.GetWon());
        Assert.True(Main.RewardsPopup!.IsShowing);
    }

    private void Open(int wheels)
    {
        Casino.UnlockFeature();
        Casino.SetNumberOfRoulette(wheels);
        // The cost is asked after the wheels are set, so that it covers this roll.
        game.Data.currencyGroup.addGem(Casino.GetRollingCost());
        Main.ShowCasinoPanel();
        game.Run(0.5f);
    }

    private static void Roll() => Main.CasinoPanel!.Object.FindComponentInChildren<BuyButtonTMP>()!.Click();
}
