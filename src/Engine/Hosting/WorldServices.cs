namespace Varrow.Engine;

/// <summary>What a game needs from the machine it runs on.</summary>
public sealed record WorldServices
{
    public Log Log { get; init; } = new();
    public int Seed { get; init; } = 1;
    public IRealTime RealTime { get; init; } = new ManualTime();
    public IPlatform Platform { get; init; } = new NoPlatform();
    public ContentPack Content { get; init; } = new();
    public IKeyValueStore Store { get; init; } = new MemoryStore();
    public IWebClient Web { get; init; } = new NoWeb();

    /// <summary>Null where the player has none.</summary>
    public IDocuments? Documents { get; init; }
}

/// <summary>Requests to the desktop around the game.</summary>
public interface IPlatform
{
    string Version { get; }
    string SystemName { get; }

    /// <summary>Whoever uses the machine.</summary>
    string UserName { get; }
    void Quit();

    /// <summary>False when no program of the machine wants it.</summary>
    bool OpenLink(string address);
    string? ReadClipboard();
    void WriteClipboard(string text);
}

/// <summary>A game without a desktop; it remembers what was asked.</summary>
public sealed class NoPlatform : IPlatform
{
    public string Version => "0.0.0";
    public string SystemName => "none";
    public string UserName => "Player";
    public bool HasQuit { get; private set; }
    public string? LastLink { get; private set; }
    public string? Clipboard { get; set; }

    public void Quit() => HasQuit = true;
    public bool OpenLink(string address) => (LastLink = address) == address;
    public string? ReadClipboard() => Clipboard;
    public void WriteClipboard(string text) => Clipboard = text;
}
