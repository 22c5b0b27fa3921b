using System.Numerics;

namespace Varrow.Foundation;

/// <summary>
/// Fits images to their sprites. Each operation answers the size it has set. An image without a sprite keeps its own and
/// the answer is the size asked for. With "best native" a sprite is never enlarged.
/// </summary>
public static class ImageSizes
{
    public static Vector2 NativeSize(this Sprite sprite) => sprite.Size;

    public static Vector2 SketchHeight(this Image image, float pHeight, bool pBestNative = false) =>
        image.Fit(new Vector2(float.PositiveInfinity, pHeight), new Vector2(pHeight), pBestNative);

    public static Vector2 SketchWidth(this Image image, float pWidth, bool pBestNative = false) =>
        image.Fit(new Vector2(pWidth, float.PositiveInfinity), new Vector2(pWidth), pBestNative);

    public static Vector2 Sketch(this Image image, Vector2 pPreferSize, bool pBestNative = false) => image.Fit(pPreferSize, pPreferSize, pBestNative);
    public static Vector2 Sketch(this Image image, float pWidth, float pHeight, bool pBestNative = false) => image.Sketch(new Vector2(pWidth, pHeight), pBestNative);

    /// <summary>A square.</summary>
    public static Vector2 SketchOnlyWidth(this Image image, float pPreferWidth, float pMaxWidth, bool pPreferNative = false)
    {
        if (image.Sprite == null) return new Vector2(pPreferWidth);
        var width = pPreferNative ? Math.Min(pPreferWidth, image.Sprite.Size.X) : pPreferWidth;
        return image.Take(new Vector2(Math.Min(width, pMaxWidth)));
    }

    /// <summary>A square; with "best native" an enlarged sprite keeps its width.</summary>
    public static Vector2 SketchOnlyHeight(this Image image, float pHeight, bool pBestNative = false)
    {
        if (image.Sprite == null) return new Vector2(pHeight);
        var native = image.Sprite.Size;
        return image.Take(pBestNative && pHeight > native.Y ? new Vector2(native.X, pHeight) : new Vector2(pHeight));
    }

    /// <summary>The sprite's own size, cut to the largest one allowed; that one without a sprite.</summary>
    public static Vector2 SetNativeSize(this Image image, Vector2 pMaxSize) =>
        image.Take(image.Sprite == null ? pMaxSize : Vector2.Min(image.Sprite.Size, pMaxSize));

    private static Vector2 Fit(this Image image, Vector2 box, Vector2 withoutSprite, bool bestNative)
    {
        if (image.Sprite == null) return withoutSprite;
        var native = image.Sprite.Size;
        var factor = Math.Min(box.X / native.X, box.Y / native.Y);
        return image.Take(bestNative && factor > 1 ? native : native * factor);
    }

    private static Vector2 Take(this Image image, Vector2 size)
    {
        image.Rect.Size = size;
        return size;
    }
}
