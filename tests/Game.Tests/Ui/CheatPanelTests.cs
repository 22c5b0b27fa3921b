/*
 * Sets the dropdowns of the cheat panel over a running battle and checks what Confirm passes on to
 * it. Choices opens the panel and collects its dropdowns; the one with the option NONE picks
 * heroes, the others belong to enemies.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class CheatPanelTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(12, 5);
    private readonly CheatPanel panel = CheatPanel.Template.Create(Kit.Screen("Cheats", CheatPanel.Order)).Get<CheatPanel>()!;

    public void Dispose() => game.Dispose();

    private Dropdown[] Choices()
    {
        panel.Open();
        return [.. panel.Object.FindComponentsInChildren<Dropdown>()];
    }

    /// <summary>
    /// With the field emptied, the battle sends its next wave within the second that is played.
    /// </summary>
    private void NextWave()
    {
        game.Battle!.poolsManager.freeAllEnemies();
        game.Run(1);
    }

    [Fact]
    public void Waves_are_forced_until_no_enemy_is_asked_for()
    {
        var choices = Choices();
        var heroes = choices.Single(static choice => choice.Options.Contains("NONE"));
        var enemies = choices.Where(choice => choice != heroes).ToArray();
        (enemies[2].Value, enemies[^1].Value) = (3, 1 + IDs.Hell);
        panel.Confirm();
        NextWave();
        // The third enemy dropdown was set to 3, so three enemies with id 12 must come.
        Assert.Equal([12, 12, 12], game.Battle!.getAliveEnemies().Select(static enemy => enemy.getData()!.getId()));

        Choices();
        enemies[2].Value = 0;
        panel.Confirm();
        // Zero enemies mean no forced wave at all, which is null and not an empty one.
        Assert.Null(BattleCheats.Current.CHEAT_ENEMY_WAVE);
    }

    [Fact]
    public void A_hero_takes_a_place_but_never_two()
    {
        var heroes = Choices().Single(static choice => choice.Options.Contains("NONE"));
        var (second, free) = (game.Mode.getEquippedHeroIdAt(1), game.Data.heroesGroup.mHeroesList.Find(hero => !game.Mode.isHeroEquipped(hero.getId()))!);
        game.Data.heroesGroup.mHeroesList.Reverse();        // the tavern sorts them
        // Options are found by name, because their order need not be that of the hero list.
        heroes.Value = Array.IndexOf([.. heroes.Options], free.getName());
        heroes.Value = Array.IndexOf([.. heroes.Options], game.Data.heroesGroup.getHero(second)!.getName());
        panel.Confirm();
        // The second choice already fights in place 1, so place 0 keeps the free hero chosen
        // before.
        Assert.Equal((free.getId(), second), (game.Mode.getEquippedHeroIdAt(0), game.Mode.getEquippedHeroIdAt(1)));
    }
}
