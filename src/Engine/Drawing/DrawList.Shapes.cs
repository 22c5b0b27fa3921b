using System.Numerics;

namespace Varrow.Engine;

/// <summary>A corner of a mesh, in the units of its object.</summary>
public readonly record struct MeshCorner(Vector2 Position, Vector2 Uv, Color Tint);

public sealed partial class DrawList
{
    private readonly Look[] views = new Look[DrawOrder.Views];

    /// <summary>
    /// Where something lands in the window, and the clip that it needs there; false when nothing of it can be seen.
    /// </summary>
    public bool TryPlace(in DrawStyle style, in Matrix3x2 toWorld, Bounds area, out Matrix3x2 toScreen, out int clip)
    {
        ref readonly var look = ref views[style.Order.View];
        toScreen = default;
        clip = style.Clip;
        if ((look.Layers & 1u << style.Order.Layer) == 0 || style.Tint.A == 0) return false;
        toScreen = toWorld * look.ToScreen;
        var seen = area.Through(toScreen);
        if (!clips[clip].Overlaps(seen)) return false;
        if (clips[clip].Contains(seen)) clip = 0;       // so it can share a run with others
        return true;
    }

    /// <summary>Confines what is drawn with this number to a rectangle, and to the clip around it.</summary>
    public int AddClip(byte view, in Matrix3x2 toWorld, Bounds area, int around = 0)
    {
        clips.Add(area.Through(toWorld * views[view].ToScreen).Common(clips[around]));
        return clips.Count - 1;
    }

    /// <summary>A sprite of its own size around its pivot, in units.</summary>
    public void AddSprite(in DrawStyle style, Sprite sprite, in Matrix3x2 toWorld) =>
        AddImage(style, sprite, toWorld, sprite.WorldFrame);

    /// <summary>A sprite stretched over an area; without a sprite, the area in the plain tint.</summary>
    public void AddImage(in DrawStyle style, Sprite? sprite, in Matrix3x2 toWorld, Bounds area)
    {
        if (sprite != null)
        {
            var drawn = sprite.DrawnShare;
            area = new Bounds(area.Min + drawn.Min * area.Size, area.Min + drawn.Max * area.Size);
        }
        if (!TryPlace(style, toWorld, area, out var toScreen, out var clip)) return;
        if (sprite == null)
            SetQuad(Add(style.Order, NoPage, 1, clip), DrawVertex.From(style, DrawKind.Plain), toScreen, area, default, default);
        else
            SetQuad(Add(style.Order, sprite.Page, 1, clip), DrawVertex.From(style), toScreen, area, sprite.UvLow, sprite.UvHigh);
    }

    /// <summary>A sprite whose borders keep their width while the rest is stretched.</summary>
    /// <param name="pixel">The length of one of the sprite's pixels in the units of the area.</param>
    public void AddSliced(in DrawStyle style, Sprite sprite, in Matrix3x2 toWorld, Bounds area, float pixel = 1, bool hasCenter = true)
    {
        if (!TryPlace(style, toWorld, area, out var toScreen, out var clip)) return;
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[6], v = stackalloc float[6];
        Vector4 border = sprite.Border, empty = new(sprite.Min + sprite.Pivot, sprite.Size.X - sprite.Pivot.X - sprite.Max.X, sprite.Size.Y - sprite.Pivot.Y - sprite.Max.Y);
        // Borders wider than the area shrink together, so that corners stay round.
        pixel = Math.Min(pixel, Math.Min(area.Size.X / Math.Max(0.01f, border.X + border.Z), area.Size.Y / Math.Max(0.01f, border.Y + border.W)));
        Slice(x, u, area.Min.X, area.Max.X, border.X, border.Z, empty.X, empty.Z, pixel, sprite.Size.X, sprite.UvLow.X, sprite.UvHigh.X);
        Slice(y, v, area.Min.Y, area.Max.Y, border.Y, border.W, empty.Y, empty.W, pixel, sprite.Size.Y, sprite.UvLow.Y, sprite.UvHigh.Y);
        var look = DrawVertex.From(style);
        var quads = Add(style.Order, sprite.Page, hasCenter ? 9 : 8, clip);
        var at = 0;
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                if (!hasCenter && row == 1 && column == 1) continue;
                var part = new Bounds(new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1]));
                SetQuad(quads[at..], look, toScreen, part, new Vector2(u[column * 2], v[row * 2]), new Vector2(u[column * 2 + 1], v[row * 2 + 1]));
                at += 4;
            }
        }
    }

    /// <summary>A sprite laid out again and again from the lower left corner; the last ones are cut.</summary>
    /// <param name="pixel">The length of one of the sprite's pixels in the units of the area.</param>
    public void AddTiled(in DrawStyle style, Sprite sprite, in Matrix3x2 toWorld, Bounds area, float pixel = 1)
    {
        if (!TryPlace(style, toWorld, area, out var toScreen, out var clip)) return;
        var tile = (sprite.Max - sprite.Min) * pixel;
        var columns = (int)MathF.Ceiling(area.Size.X / tile.X - 0.001f);
        var rows = (int)MathF.Ceiling(area.Size.Y / tile.Y - 0.001f);
        if (columns <= 0 || rows <= 0) return;
        var look = DrawVertex.From(style);
        var quads = Add(style.Order, sprite.Page, columns * rows, clip);
        for (var i = 0; i < columns * rows; i++)
        {
            var min = area.Min + tile * new Vector2(i % columns, i / columns);
            var max = Vector2.Min(min + tile, area.Max);
            SetQuad(quads[(i * 4)..], look, toScreen, new Bounds(min, max), sprite.UvLow, sprite.UvLow + (sprite.UvHigh - sprite.UvLow) * ((max - min) / tile));
        }
    }

    /// <summary>Quads of any form, four corners each in turning order; repeat a corner for a triangle.</summary>
    public void AddMesh(in DrawStyle style, int page, in Matrix3x2 toWorld, ReadOnlySpan<MeshCorner> corners)
    {
        if (corners.Length < 4) return;
        var area = new Bounds(corners[0].Position, corners[0].Position);
        foreach (ref readonly var corner in corners)
            area = new Bounds(Vector2.Min(area.Min, corner.Position), Vector2.Max(area.Max, corner.Position));
        if (!TryPlace(style, toWorld, area, out var toScreen, out var clip)) return;
        var look = DrawVertex.From(style, page == NoPage ? DrawKind.Plain : DrawKind.Picture);
        var quads = Add(style.Order, page, corners.Length / 4, clip);
        for (var i = 0; i < quads.Length; i++)
        {
            quads[i] = look;
            quads[i].Position = Vector2.Transform(corners[i].Position, toScreen);
            quads[i].Uv = corners[i].Uv;
            quads[i].Tint = style.Tint * corners[i].Tint;
        }
    }

    /// <summary>Writes the four corners of an area.</summary>
    public static void SetQuad(Span<DrawVertex> quad, in DrawVertex look, in Matrix3x2 toScreen, Bounds area, Vector2 uvLow, Vector2 uvHigh)
    {
        quad = quad[..4];
        quad.Fill(look);
        var corner = Vector2.Transform(area.Min, toScreen);
        var size = area.Size;
        var along = new Vector2(toScreen.M11, toScreen.M12) * size.X;
        var up = new Vector2(toScreen.M21, toScreen.M22) * size.Y;
        (quad[0].Position, quad[0].Uv) = (corner, uvLow);
        (quad[1].Position, quad[1].Uv) = (corner + along, new Vector2(uvHigh.X, uvLow.Y));
        (quad[2].Position, quad[2].Uv) = (corner + along + up, uvHigh);
        (quad[3].Position, quad[3].Uv) = (corner + up, new Vector2(uvLow.X, uvHigh.Y));
    }

    /// <summary>The four lines of one axis, from edge to edge of what is drawn, and where each of its three parts lies on the page.</summary>
    private static void Slice(Span<float> lines, Span<float> uv, float from, float to, float before, float after,
        float emptyBefore, float emptyAfter, float pixel, float size, float uvFrom, float uvTo)
    {
        lines[0] = from + emptyBefore * pixel;
        lines[1] = from + before * pixel;
        lines[2] = to - after * pixel;
        lines[3] = to - emptyAfter * pixel;
        var step = (uvTo - uvFrom) / (size - emptyBefore - emptyAfter);
        uv[0] = uvFrom;
        uv[1] = uv[2] = uvFrom + (before - emptyBefore) * step;
        uv[3] = uv[4] = uvTo - (after - emptyAfter) * step;
        uv[5] = uvTo;
        // A middle that is longer on the page than in the window is cut: squeezed, it would blur.
        var spare = size - before - after - (lines[2] - lines[1]) / pixel;
        if (spare <= 0) return;
        uv[2] += spare / 2 * step;
        uv[3] -= spare / 2 * step;
    }
}
