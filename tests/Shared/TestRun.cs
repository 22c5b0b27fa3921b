/*
 * Wraps a HeadlessHost and fills in what a test leaves out: a store in memory, a manual clock, no
 * web and an empty content pack. Pass the same store to a later run to go on from what it holds.
 */
namespace Varrow.Tests;

/// <summary>One run of a game. Runs over the same store follow each other.</summary>
internal sealed class TestRun : IDisposable
{
    private readonly HeadlessHost host;

    public TestRun(IKeyValueStore? store = null, IRealTime? time = null, IWebClient? web = null, ContentPack? content = null)
    {
        Store = store ?? new MemoryStore();
        host = new HeadlessHost(new WorldServices { Store = Store, RealTime = time ?? new ManualTime(), Web = web ?? new NoWeb(), Content = content ?? new ContentPack() });
        // Attached once the host exists, so lines logged while it is being built are not in Lines.
        host.World.Log.Written += (_, line) => Lines.Add(line);
    }

    public IKeyValueStore Store { get; }
    public World World => host.World;
    public List<string> Lines { get; } = [];

    public void Frame(float seconds = 1f / 60) => host.Frame(seconds);
    public void Dispose() => host.Dispose();
}
