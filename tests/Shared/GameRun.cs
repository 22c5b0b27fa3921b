namespace Varrow.Tests;

/// <summary>One run of the game with its real sheets and a loaded state. Runs over the same store follow each other.</summary>
internal sealed class GameRun : IDisposable
{
    private readonly HeadlessHost host;

    public GameRun(IKeyValueStore? store = null, ManualTime? time = null, int seed = 1, IDocuments? documents = null)
    {
        Store = store ?? new MemoryStore();
        Time = time ?? new ManualTime();
        host = new HeadlessHost(new WorldServices { Store = Store, RealTime = Time, Content = RealContent.Pack, Seed = seed, Documents = documents });
        TGame.newInstance();
        Data = GameData.createInstance();
        Data.init();
    }

    public IKeyValueStore Store { get; }
    public ManualTime Time { get; }
    public GameData Data { get; }
    public GameModeData Mode => Data.CurrentGameMode();
    public World World => host.World;

    /// <summary>Every event of a kind from now on.</summary>
    public List<T> Hear<T>() where T : GameEvent
    {
        var heard = new List<T>();
        TGame.addListener<T>(heard.Add);
        return heard;
    }

    public void Frame(float seconds) => host.Frame(seconds);

    /// <summary>Runs for some seconds, frame by frame.</summary>
    public void Play(float seconds) => host.Run(seconds);

    public void Dispose() => host.Dispose();
}
