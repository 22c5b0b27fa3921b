namespace Varrow.Desktop;

/// <summary>Where this player's saved game and log lie. One running game owns it, so that no other overwrites the save.</summary>
internal sealed class UserFolder : IDisposable
{
    private readonly string folder;
    private readonly FileStream claim;

    private UserFolder(string folder, FileStream claim) => (this.folder, this.claim) = (folder, claim);

    /// <summary>Null when another running game has it. Throws when it cannot be written to.</summary>
    public static UserFolder? Claim(string? chosen)
    {
        var folder = PathOf(chosen);
        Directory.CreateDirectory(folder);
        try { return new UserFolder(folder, new FileStream(Path.Combine(folder, "running"), FileMode.Create, FileAccess.Write, FileShare.None)); }
        catch (IOException e) when (IsTaken(e)) { return null; }
    }

    public static string PathOf(string? chosen, string file = "") =>
        Path.Combine(chosen ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Varrow"), file);

    public string File(string name) => Path.Combine(folder, name);

    public void Dispose() => claim.Dispose();

    /// <summary>Told by the number of the system's error: others share the type.</summary>
    private static bool IsTaken(IOException failure)
    {
        const int WindowsSharing = 32, LinuxAgain = 11, MacAgain = 35;
        return (failure.HResult & 0xFFFF) == (OperatingSystem.IsWindows() ? WindowsSharing : OperatingSystem.IsMacOS() ? MacAgain : LinuxAgain);
    }
}
