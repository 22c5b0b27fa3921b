/*
 * Throws a coin and checks where it flies, how often it lands and when it comes to rest. Throw
 * starts a flight whose callbacks count into bounces and stops, and Run moves the host on in fixed
 * steps. xUnit builds the class anew for every case, so both counters begin at zero, but two
 * throws within one test share them. The test of lost objects and failing listeners uses a world
 * of its own instead of the host.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public sealed class ThrowingPhysicObjectTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly SceneObject coin;
    private int bounces, stops;

    public ThrowingPhysicObjectTests() => coin = host.World.Create("coin");

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 3)]
    public void A_throw_bounces_once_more_than_its_maximum_and_rests_on_its_ground_line(int maxBounce, int expected)
    {
        var thrown = Throw(new Vector2(1, 5), maxBounce, start: new Vector2(2, 3), height: 2);
        Run(10);
        Assert.Equal((expected, 1, true), (bounces, stops, thrown.stopped));
        // The ground lies the given height below the start: 3 - 2 = 1.
        Assert.Equal(1, coin.Position.Y);
        Assert.InRange(coin.Position.X, 3, 6);
        // With nothing left to move, the shared handler switches its object off.
        Assert.False(PhysicHandler.instance.Object.IsActive);
    }

    [Fact]
    public void At_double_speed_the_same_way_takes_half_the_time()
    {
        Throw(new Vector2(1, 5), 4);
        Run(0.4f);
        var place = coin.Position;
        Throw(new Vector2(1, 5), 4);
        // Ten updates at factor 2 must cover the same way as the 0.4 seconds above. They are
        // called directly, so no frame of the host adds to them.
        for (var i = 0; i < 10; i++) PhysicHandler.instance.UpdatePhysic(2);
        Assert.Equal(place.X, coin.Position.X, 3);
        Assert.Equal(place.Y, coin.Position.Y, 3);
        Assert.Equal(coin.Position.Y, coin.Position.Z);
    }

    [Fact]
    public void What_starts_below_its_ground_rises_freely_and_is_caught_when_it_falls()
    {
        // A height of -1 puts the ground at 0 + 1 = 1, above the start. Until the coin falls it
        // must not be lifted to that line.
        Throw(new Vector2(0, 4), 4, height: -1);
        Run(0.1f);
        Assert.InRange(coin.Position.Y, 0.2f, 0.5f);
        Run(0.2f);
        Assert.True(coin.Position.Y >= 0.5f);
        Run(0.5f);
        Assert.Equal(1, coin.Position.Y, 1);
    }

    [Fact]
    public void Stopping_in_the_air_leaves_it_there_and_a_delay_holds_it()
    {
        var thrown = Throw(new Vector2(0, 5), 4, delay: 0.5f);
        Run(0.4f);
        Assert.Equal(0, coin.Position.Y);
        Run(0.3f);
        // Of the 0.7 seconds so far the delay took 0.5, which leaves 0.2 seconds of flight.
        var height = coin.Position.Y;
        Assert.True(height > 0.5f);
        thrown.Stop();
        // The second call must not report the stop again; stops stays at 1.
        thrown.Stop();
        Run(1);
        Assert.Equal((height, 1), (coin.Position.Y, stops));
    }

    [Fact]
    public void A_lost_object_or_a_failing_listener_holds_up_nobody()
    {
        var errors = 0;
        using var world = new World(new WorldServices());
        world.Log.Caught += (_, _) => errors++;
        using var scope = world.Enter();
        SceneObject Thrown(string name, Action? onHitGround)
        {
            var item = world.Create(name);
            new ThrowingPhysicObject(item, 0, new Vector2(0, 3), Vector2.Zero) { onHitGround = onHitGround }.Start(Vector2.Zero);
            return item;
        }
        var oldest = Thrown("oldest", null);
        Thrown("failing", () => throw new InvalidOperationException());
        Thrown("lost", null).Destroy();
        for (var i = 0; i < 10; i++) world.Frame(0.02f);
        Assert.True(oldest.Position.Y > 0.3f);
        for (var i = 0; i < 500; i++) world.Frame(0.02f);
        // The total is exact, so a listener dropped after its first exception, or a lost object
        // that reported in every frame, would show here.
        Assert.Equal(5, errors);
        Assert.False(PhysicHandler.instance.Object.IsActive);
    }

    [Fact]
    public void A_second_throw_takes_the_object_over()
    {
        Throw(new Vector2(-3, 5), 4);
        Run(0.1f);
        Throw(new Vector2(1, 5), 4);
        Run(10);
        // The throw that was replaced does not report a stop, and the coin ends on the right
        // although it first flew left.
        Assert.Equal(1, stops);
        Assert.True(coin.Position.X > 0);
    }

    private ThrowingPhysicObject Throw(Vector2 speed, int maxBounce, Vector2 start = default, float height = 0, float delay = 0)
    {
        var thrown = new ThrowingPhysicObject(coin, height, speed, Vector2.Zero, maxBounce) { onHitGround = () => bounces++, onStopped = () => stops++ };
        thrown.Start(start, delay);
        return thrown;
    }

    private void Run(float seconds) => host.Run(seconds, Clock.FixedStep);
}
