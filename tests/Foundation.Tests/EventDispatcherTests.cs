/*
 * Tests how events are delivered, first on a plain EventDispatcher and then through the static
 * TGame, which passes them on only while its game object exists. Listeners note their calls in a
 * shared list, so one comparison shows who was called, how often and in what order. The test
 * framework makes a new instance for each test, so bus and list start empty.
 */
namespace Varrow.Foundation.Tests;

public class EventDispatcherTests
{
    /// <summary>
    /// Derived inherits from this class, yet raising a Derived must not reach the listeners of
    /// Fact1.
    /// </summary>
    private class Fact1 : GameEvent;
    private sealed class Derived : Fact1;
    private sealed class Other : GameEvent;

    private readonly EventDispatcher bus = new();
    private readonly List<string> heard = [];

    [Fact]
    public void Events_reach_the_listeners_of_their_class_in_order()
    {
        bus.addListener<Fact1>(First);
        bus.addListener<Fact1>(Second);
        // Adding a listener twice has no effect: "first" is heard once in the first raise.
        bus.addListener<Fact1>(First);
        bus.addListener<Derived>(_ => heard.Add("derived"));
        bus.raise(new Fact1());
        bus.raise(new Derived());
        bus.raise(new Other());
        // Removed and added again, First moves behind Second.
        bus.removeListener<Fact1>(First);
        bus.addListener<Fact1>(First);
        bus.raise(new Fact1());
        Assert.Equal(["first", "second", "derived", "second", "first"], heard);
    }

    [Fact]
    public void A_delivery_keeps_the_listeners_it_began_with()
    {
        EventDispatcher.EventDelegate<Fact1> late = _ => heard.Add("late");
        // Leave changes the listeners in the middle of a raise. Second, though removed, is still
        // called in that raise, and late is not; the next raise reaches late alone.
        bus.addListener<Fact1>(Leave);
        bus.addListener<Fact1>(Second);
        bus.raise(new Fact1());
        Assert.Equal(["leaves", "second"], heard);
        bus.raise(new Fact1());
        Assert.Equal(["leaves", "second", "late"], heard);

        void Leave(Fact1 e)
        {
            heard.Add("leaves");
            bus.removeListener<Fact1>(Leave);
            bus.removeListener<Fact1>(Second);
            bus.addListener(late);
        }
    }

    [Fact]
    public void A_destroyed_component_hears_nothing()
    {
        using var run = new TestRun();
        TGame.newInstance();
        var item = run.World.Create("screen");
        var screen = item.Add<Screen>();
        TGame.addListener<Fact1>(screen.OnFact);
        // A lambda's target is not the component, so the owner is passed along to tie the listener
        // to its life.
        TGame.addListener<Fact1>(_ => screen.Heard++, screen);
        TGame.raiseEvent(new Fact1());
        item.Destroy();
        run.Frame();
        TGame.raiseEvent(new Fact1());
        Assert.Equal(2, screen.Heard);
    }

    [Fact]
    public void A_raise_allocates_nothing()
    {
        var count = 0;
        bus.addListener<Fact1>(_ => count++);
        bus.addListener<Fact1>(_ => count++);
        var fact = new Fact1();
        // One raise before measuring keeps one-time allocations out of the count.
        bus.raise(fact);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++) bus.raise(fact);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // 1001 raises with two listeners each.
        Assert.Equal(2002, count);
    }

    [Fact]
    public void The_game_object_is_one_and_without_it_nothing_is_heard()
    {
        using var run = new TestRun();
        // Raising without a game object must do nothing, and not throw.
        TGame.raiseEvent(new Fact1());
        var game = TGame.newInstance();
        Assert.Same(game, TGame.newInstance());
        TGame.addListener<Fact1>(First);
        game.Object.Destroy();
        run.Frame();
        TGame.raiseEvent(new Fact1());
        Assert.Null(TGame.getInstance());
        Assert.Empty(heard);
    }

    private void First(Fact1 e) => heard.Add("first");
    private void Second(Fact1 e) => heard.Add("second");

    private sealed class Screen : Component
    {
        public int Heard;
        public void OnFact(Fact1 e) => Heard++;
    }
}
