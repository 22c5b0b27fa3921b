namespace Varrow.Desktop;

/// <summary>Where this player's saved game and log lie. One running game owns it, so that no other overwrites the save.</summary>
internal sealed class UserFolder : IDisposable
{
    private readonly string folder;
    private readonly FileStream claim;

    private UserFolder(string folder, FileStream claim) => (this.folder, this.claim) = (folder, claim);

    /// <summary>Null when another running game has it.</summary>
    public static UserFolder? Claim(string? chosen)
    {
        var folder = chosen ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Varrow");
        Directory.CreateDirectory(folder);
        try { return new UserFolder(folder, new FileStream(Path.Combine(folder, "running"), FileMode.Create, FileAccess.Write, FileShare.None)); }
        catch (IOException) { return null; }
    }

    public string File(string name) => Path.Combine(folder, name);

    public void Dispose() => claim.Dispose();
}
