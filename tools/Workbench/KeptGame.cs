using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>Where a simulated player's game is saved: in a folder, to be played on in the window, or nowhere.</summary>
internal sealed class KeptGame : IDisposable
{
    public const string FileName = "save";

    private readonly UserFolder? claim;

    /// <param name="played">How long it will be played, so that the player left a moment ago.</param>
    public KeptGame(string? folder, TimeSpan played)
    {
        if (folder == null) return;
        claim = UserFolder.Claim(folder) ?? throw new IOException("A running game uses this folder.");
        (Store, Time.Utc) = (new FileStore(claim.File(FileName)), new MachineTime().Utc - played);
    }

    public IKeyValueStore Store { get; } = new MemoryStore();
    public ManualTime Time { get; } = new();

    public void Dispose() => claim?.Dispose();
}
