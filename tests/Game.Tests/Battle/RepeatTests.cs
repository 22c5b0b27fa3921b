/*
 * Plays a minute of the first battle from a seed and compares every living unit by name, position
 * and health. Equal seeds must agree exactly, without tolerance, and another seed must differ.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game.Tests;

public class RepeatTests
{
    [Fact]
    public void The_same_seed_gives_the_same_battle()
    {
        var first = Play(5);
        Assert.Equal(first, Play(5));
        Assert.NotEqual(first, Play(6));
    }

    private static List<(string, Vector3, string)> Play(int seed)
    {
        using var host = new HeadlessHost(new WorldServices { Content = GameRun.Content.Value, Seed = seed });
        FirstRun.Begin(host);
        host.Run(60);
        var pools = GameManager.instance!.getPoolsManager();
        // Copied into a list of plain values before the host is disposed.
        return [.. pools.getAliveTroops().Concat(pools.getAliveEnemies()).Select(unit => (unit.Object.Name, unit.Object.Position, unit.getHealthController().getHp().ToString()))];
    }
}
