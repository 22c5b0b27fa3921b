using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>The whole game from its splash screen on, without a window.</summary>
internal static class RealGame
{
    /// <summary>Up to the first battle of its player.</summary>
    public static Playthrough Begin(IKeyValueStore? store = null, int seed = 1, ManualTime? time = null) => new Playthrough(RealContent.Pack, seed, store, time).Begin();

    /// <summary>Up to the battle for a stage, some waves before its boss. Every hero fights whom the player has.</summary>
    public static Playthrough BeginAt(int stage, int beforeBoss, IKeyValueStore? store = null, int seed = 1, ManualTime? time = null)
    {
        var game = Begin(store, seed, time);
        var at = game.Mode.CurrentStageData;
        at.matchInfo(1, stage, 0);
        at.CurrentWave = at.TotalWave - beforeBoss;
        foreach (var hero in game.Data.heroesGroup.getUnlockedHeroes()) game.Mode.equipHero(hero.getId());
        game.Battle!.resetGame(at);
        game.Frame(1 / 60f);
        return game;
    }
}
