using System.Text.Json;

namespace Varrow.Desktop;

/// <summary>Where the window stood when the player left, in the units of the desktop.</summary>
internal sealed record WindowPlace(int X, int Y, int Width, int Height, bool IsFullScreen)
{
    /// <summary>Null when there is none, or none that can be read.</summary>
    public static WindowPlace? Load(string path)
    {
        try { return File.Exists(path) ? JsonSerializer.Deserialize<WindowPlace>(File.ReadAllText(path)) : null; }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException) { return null; }
    }

    public void Save(string path) => File.WriteAllText(path, JsonSerializer.Serialize(this));

    public bool IsOn(int left, int top, int width, int height) =>
        Width > 0 && Height > 0 && X + Width / 2 is var x && Y + Height / 2 is var y && x >= left && x < left + width && y >= top && y < top + height;
}
