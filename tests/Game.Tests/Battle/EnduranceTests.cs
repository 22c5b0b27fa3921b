/*
 * Checks that a battle is repeatable from its seed and that long runs with various seeds keep
 * going.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public class EnduranceTests
{
    [Fact]
    public void The_same_seed_gives_the_same_battle()
    {
        var first = Play(5);
        Assert.Equal(first, Play(5));
        // Another seed must differ, or the equality above would also hold for a record that never
        // changes.
        Assert.NotEqual(first, Play(6));

        static string Play(int seed)
        {
            using var game = RealGame.BeginAt(14, 4, seed: seed);
            game.Run(90);
            var units = game.Battle!.getAliveTroops().Concat(game.Battle.getAliveEnemies());
            // Records gold, places and health, so a fight that went differently shows even when
            // the gold is equal.
            return game.Data.currencyGroup.GetDisplay(IDs.CURRENCY_GOLD) + string.Concat(units.Select(unit => $", {unit.Object.Name} {unit.Object.Position} {unit.getHealthController().getHp()}"));
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_battle_bears_whatever_is_done_to_it(int seed)
    {
        using var endurance = new Endurance(RealContent.Pack, seed);
        endurance.Run(3600);
        Assert.True(endurance.Waves > 100);
    }
}
