/*
 * Checks how GameThread runs the world on a thread of its own while the test's thread plays the
 * window. Start begins a frame and hands back a drawing, and Wait sees the frame through.
 */
namespace Varrow.Desktop.Tests;

public class GameThreadTests
{
    private sealed class Asker : Component, IUpdate
    {
        public Action Question { get; set; } = () => { };
        public void Update(float delta) => Question();
    }

    [Fact]
    public void The_game_runs_beside_the_window_and_asks_it_for_what_only_it_may_do()
    {
        using var world = new World(new WorldServices());
        using var game = new GameThread(world);
        Thread? gameThread = null, answering = null;
        world.Create("asker").Add<Asker>(a => a.Question = () =>
        {
            gameThread = Thread.CurrentThread;
            // The answer must come from the test's thread, which is inside Wait at that moment.
            game.Ask(() => answering = Thread.CurrentThread);
        });

        var first = game.Start(0);
        game.Wait();
        Assert.NotSame(first, world.Drawing);
        Assert.NotSame(Thread.CurrentThread, gameThread);
        Assert.Same(Thread.CurrentThread, answering);
        game.Start(0);
        game.Wait();
        Assert.Same(first, world.Drawing);      // the lists take turns
    }

    [Theory]
    [InlineData(1 / 60f, 1)]
    [InlineData(0.035f, 1)]         // a monitor of 30 pictures a second, a little late
    [InlineData(0.05f, 2)]
    [InlineData(1, 30)]             // the window is covered
    public void A_long_frame_is_played_in_steps_that_leave_no_blow_out(float seconds, int steps)
    {
        using var world = new World(new WorldServices());
        using var game = new GameThread(world);
        var heard = 0;
        // PlayUnseen runs first and plays the steps but the last, whose time goes to Start. One
        // second gives 30 frames, 29 of them counted here, and the clock still moves by the full
        // second.
        game.Start(game.PlayUnseen(seconds, () => heard++));
        game.Wait();
        Assert.Equal((steps, steps - 1), (world.Clock.Frame, heard));
        Assert.Equal(seconds, world.Clock.Time, 4);
    }
}
