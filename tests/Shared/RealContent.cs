namespace Varrow.Tests;

internal static class RealContent
{
    private static readonly Lazy<ContentPack> Opened = new(static () => ContentPack.Open(Path.Combine(AppContext.BaseDirectory, "content")));

    /// <summary>What the game is packed with.</summary>
    public static ContentPack Pack => Opened.Value;
}
