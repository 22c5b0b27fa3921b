/*
 * Plays currency bursts from the real content through a UIFXManager and checks that callbacks come
 * where a burst exists, and that bursts which are over are used again.
 */
namespace Varrow.Battle.Tests;

public sealed class UIFXManagerTests : IDisposable
{
    private readonly HeadlessHost host = new(new WorldServices { Content = RealContent.Pack });
    private readonly UIFXManager manager;
    private readonly SceneObject target;

    public UIFXManagerTests()
    {
        manager = host.World.Create("manager").Add<UIFXManager>();
        target = host.World.Create("target");
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(IDs.CURRENCY_GOLD, true, 1)]
    [InlineData(IDs.CURRENCY_GOLD, false, 1)]
    [InlineData(IDs.CURRENCY_REAL, true, 0)]
    [InlineData(IDs.CURRENCY_DUNGEON_GOLD, true, 0)]
    public void What_has_a_burst_calls_back_also_without_a_place(int currency, bool hasTarget, int calls)
    {
        var heard = 0;
        manager.PlayCurrencyFX(currency, BigNumberAlpha.One, hasTarget ? target : null, () => heard++, false);
        // Three seconds outlast the burst, so a count of 0 means that no callback comes for this
        // currency, not that it is late.
        host.Run(3);
        Assert.Equal(calls, heard);
    }

    [Fact]
    public void Bursts_are_used_again_when_they_are_over()
    {
        var first = manager.PlayCurrencyFX(IDs.CURRENCY_EASTER, target, true)!;
        // The first burst is still flying, so the second needs an object of its own.
        var second = manager.PlayCurrencyFX(IDs.CURRENCY_EASTER, target, true)!;
        Assert.NotSame(first, second);
        host.Run(1.6f);
        Assert.Equal(5, first.Get<ParticleSystem>()!.Count);         // they can fly so long
        host.Run(0.4f);
        Assert.False(first.Object.IsActive);
        // Both are free by now, and which of them comes back is left open.
        Assert.True(manager.PlayCurrencyFX(IDs.CURRENCY_EASTER, target, true) is { } third && (third == first || third == second));
    }
}
