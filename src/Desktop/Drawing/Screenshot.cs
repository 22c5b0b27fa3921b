using System.Numerics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>A picture of a draw list, of any size, whatever the window's own is.</summary>
internal static class Screenshot
{
    /// <returns>Whether anything but the background can be seen.</returns>
    public static unsafe bool Save(Renderer renderer, DrawList list, Vector2 size, string? path)
    {
        var image = Take(renderer, list, size);
        var hasPicture = new ReadOnlySpan<Raylib_cs.Color>(image.Data, image.Width * image.Height).ContainsAnyExcept(GameLoop.Background);
        var isSaved = path == null || Raylib.ExportImage(image, path);
        Raylib.UnloadImage(image);
        if (!isSaved) throw new IOException($"{path} cannot be written.");
        return hasPicture;
    }

    /// <summary>Unload it after use.</summary>
    public static Raylib_cs.Image Take(Renderer renderer, DrawList list, Vector2 size)
    {
        var target = Raylib.LoadRenderTexture((int)size.X, (int)size.Y);
        Raylib.BeginTextureMode(target);
        Raylib.ClearBackground(GameLoop.Background);
        renderer.Draw(list, size);
        Raylib.EndTextureMode();
        var image = Raylib.LoadImageFromTexture(target.Texture);
        Raylib.ImageFlipVertical(ref image);
        Raylib.UnloadRenderTexture(target);
        return image;
    }
}
