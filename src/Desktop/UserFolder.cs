namespace Varrow.Desktop;

/// <summary>Where this player's saved game and log lie.</summary>
internal static class UserFolder
{
    public static string Open(string? chosen)
    {
        var folder = chosen ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Varrow");
        return Directory.CreateDirectory(folder).FullName;
    }
}
