/*
 * Sets up game data for tests that need no fight. The TestRun with its store and content comes
 * first, then a new TGame and only then GameData, whose init loads from that store. Dispose ends
 * the run.
 */
using Varrow.Engine;

namespace Varrow.Game.Tests;

/// <summary>A game with the packed sheets and a loaded save, without a battle.</summary>
internal sealed class PlayedGame : IDisposable
{
    /// <summary>
    /// Opened on first use and shared by all instances, so the pack is read once.
    /// </summary>
    private static readonly Lazy<ContentPack> Content = new(() => ContentPack.Open(Path.Combine(AppContext.BaseDirectory, "content")));

    private readonly TestRun run;

    public PlayedGame(IKeyValueStore? store = null)
    {
        run = new TestRun(store, content: Content.Value);
        TGame.newInstance();
        Data = GameData.createInstance();
        Data.init();
    }

    public GameData Data { get; }
    public IKeyValueStore Store => run.Store;
    public World World => run.World;
    public List<string> Lines => run.Lines;
    public CurrencyGroup Wallet => Data.currencyGroup;

    /// <summary>Counts an event from now on.</summary>
    public Func<int> Count<T>() where T : GameEvent
    {
        // The listener and the returned function share this variable, so each call gives the count
        // up to that moment.
        var count = 0;
        TGame.addListener<T>(_ => count++);
        return () => count;
    }

    public void Dispose() => run.Dispose();
}
