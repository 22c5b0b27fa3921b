namespace Varrow.Desktop;

/// <summary>Where this player's saved game and log lie. One running game owns it, so that no other overwrites the save.</summary>
internal sealed class UserFolder : IDisposable
{
    private readonly FileStream claim;

    private UserFolder(string path, FileStream claim) => (Path, this.claim) = (path, claim);

    public string Path { get; }

    /// <summary>Null when another running game has it.</summary>
    public static UserFolder? Claim(string? chosen)
    {
        var path = chosen ?? System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Varrow");
        Directory.CreateDirectory(path);
        try { return new UserFolder(path, new FileStream(System.IO.Path.Combine(path, "running"), FileMode.Create, FileAccess.Write, FileShare.None)); }
        catch (IOException) { return null; }
    }

    public string File(string name) => System.IO.Path.Combine(Path, name);

    public void Dispose() => claim.Dispose();
}
