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
}
