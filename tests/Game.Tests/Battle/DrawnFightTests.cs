namespace Varrow.Game.Tests;

public class DrawnFightTests
{
    /// <summary>What only happens while somebody watches.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(45)]
    [InlineData(85)]
    public void A_fight_is_drawn_in_every_world(int stage)
    {
        using var game = RealGame.BeginAt(stage, 0);
        var heroes = game.Data.heroesGroup.mHeroesList;
        foreach (var hero in heroes)
        {
            if (!hero.isUnlocked()) hero.unlock();
            hero.levelUpTo(stage * 2 / 3);
        }
        // Others in each world, so that everybody fights in one of them.
        for (var place = 0; place < game.Mode.getTotalHeroCanEquip(); place++) game.Mode.equipHero(place, (place * 3 + stage) % heroes.Count);
        game.Battle!.refreshEquip(false);
        game.World.IsDrawn = true;
        game.Run(30);
        Assert.NotEqual(0, game.World.Drawing.Runs.Length);
    }
}
