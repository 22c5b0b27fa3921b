using System.Numerics;

namespace Varrow.Engine;

/// <summary>A text in a rectangle. It is laid out anew only when the text, its look or the rectangle's size has changed.</summary>
public class Label : Graphic
{
    /// <summary>Texts that shrink to fit do so in these steps, down to the smallest size.</summary>
    public const float ShrinkStep = 2, SmallestSize = 20;

    private const float EvenOutStep = 4;

    private readonly TextLayout layout = new();
    private TextLayout? measure;
    private string text = "";
    private float size = 30;
    private Align align = Align.Center;
    private bool wraps, shrinks, isPlain;
    private bool isOutdated = true;
    private Vector2 arrangedFor;
    private (float Width, float Height) preferred = (-1, -1);
    private float preferredFor;

    public Label() => CatchesTouches = false;

    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (text == value) return;
            text = value;
            Renew();
        }
    }

    public float Size { get => size; set => Change(ref size, value); }
    public Align Align { get => align; set => Change(ref align, value); }

    /// <summary>Long lines go on in the next one.</summary>
    public bool Wraps { get => wraps; set => Change(ref wraps, value); }

    /// <summary>Letters get smaller until the text fits into the rectangle.</summary>
    public bool Shrinks { get => shrinks; set => Change(ref shrinks, value); }

    /// <summary>Tags are shown as they are written: for what players typed.</summary>
    public bool IsPlain { get => isPlain; set => Change(ref isPlain, value); }

    /// <summary>The width of the rim around each letter, as a part of its size.</summary>
    public float Outline { get; set; }
    public Color OutlineColor { get; set; } = Color.Rgb(0x2B1A40);

    /// <summary>How far the shadow falls, as a part of the letter's size; none by default.</summary>
    public Vector2 Shadow { get; set; }
    public Color ShadowColor { get; set; } = Color.Rgba(0x2B1A4080);

    /// <summary>The size of the letters after shrinking.</summary>
    public float ShownSize { get; private set; }

    /// <summary>How much room the text takes as it is shown.</summary>
    public Vector2 TextSize => Arranged.Size;

    protected internal override float PreferredWidth
    {
        get
        {
            if (preferred.Width < 0) preferred.Width = Measure(float.PositiveInfinity).X;
            return preferred.Width;
        }
    }

    protected internal override float PreferredHeight(float width)
    {
        if (!wraps) width = float.PositiveInfinity;
        if (preferred.Height < 0 || preferredFor != width) (preferred.Height, preferredFor) = (Measure(width).Y, width);
        return preferred.Height;
    }

    internal TextLayout Arranged
    {
        get
        {
            var room = Rect.Size;
            if (isOutdated || arrangedFor != room) Arrange(room);
            return layout;
        }
    }

    /// <summary>The upper left corner of the text in the object's own space.</summary>
    internal Vector2 TextCorner
    {
        get
        {
            var fraction = align.Fraction();
            var free = Rect.Size - Arranged.Size;
            return new Vector2(Rect.Min.X + free.X * fraction.X, Rect.Max.Y - free.Y * (1 - fraction.Y));
        }
    }

    protected override void Draw(DrawList list, in DrawStyle style)
    {
        if (text.Length == 0) return;
        var glyphs = Arranged.Glyphs;
        if (glyphs.Length == 0) return;
        var font = World.Services.Content.Font;
        var corner = TextCorner;
        var reach = new Vector2(ShownSize * (Outline + 0.3f));
        var area = new Bounds(corner - new Vector2(0, layout.Size.Y) - reach, corner + new Vector2(layout.Size.X, 0) + reach);
        if (!list.TryPlace(style, Object.ToWorld, area, out var toScreen, out var clip)) return;

        // Rims lie below all letters, so that none covers its neighbour.
        var passes = (Shadow != default ? 1 : 0) + (Outline > 0 ? 1 : 0) + 1;
        var quads = list.Add(style.Order, font.Page, glyphs.Length * passes, clip);
        var look = DrawVertex.From(style, DrawKind.Letter);
        look.FillStrength = 0;
        look.Rim = 0;
        var rim = (byte)Math.Clamp(Outline / (font.Edge * font.Range) * 255, 0, 255);
        if (Shadow != default) quads = Write(quads, glyphs, Silhouette(look, ShadowColor, rim), toScreen, corner, Shadow, false);
        if (Outline > 0) quads = Write(quads, glyphs, Silhouette(look, OutlineColor, rim), toScreen, corner, default, false);
        Write(quads, glyphs, look, toScreen, corner, default, true);
    }

    /// <summary>
    /// A letter and its rim in one colour. The letter proper, drawn over it, then has clean edges. While both fade, the rim
    /// is left almost alone: what lies below the letter would shine through.
    /// </summary>
    private static DrawVertex Silhouette(in DrawVertex look, Color color, byte rim)
    {
        var (whole, opacity) = (color.A / 255f, look.Tint.A / 255f);
        return look with { Tint = color.WithAlpha(whole * MathF.Pow(opacity, 4)), Fill = color.WithAlpha(whole * opacity), Rim = rim };
    }

    private static Span<DrawVertex> Write(Span<DrawVertex> quads, ReadOnlySpan<PlacedGlyph> glyphs, scoped in DrawVertex look,
        scoped in Matrix3x2 toScreen, Vector2 corner, Vector2 shift, bool isTinted)
    {
        foreach (ref readonly var placed in glyphs)
        {
            var glyph = placed.Glyph;
            var pen = corner + placed.Pen + shift * placed.Size;
            var own = look;
            if (isTinted && placed.Tint is { } tint) own.Tint = tint with { A = (byte)(tint.A * look.Tint.A / 255) };
            DrawList.SetQuad(quads, own, toScreen, new Bounds(pen + glyph.Min * placed.Size, pen + glyph.Max * placed.Size),
                new Vector2(glyph.UvMin.X, glyph.UvMax.Y), new Vector2(glyph.UvMax.X, glyph.UvMin.Y));
            quads = quads[4..];
        }
        return quads;
    }

    private void Arrange(Vector2 room)
    {
        isOutdated = false;
        arrangedFor = room;
        layout.SetText(text, !isPlain);
        ShownSize = size;
        while (true)
        {
            ArrangeAt(layout, ShownSize, wraps ? room.X : float.PositiveInfinity);
            var fits = layout.Size.X <= room.X + 0.5f && layout.Size.Y <= room.Y + 0.5f && !layout.HasBrokenWord;
            if (fits || !shrinks || ShownSize <= SmallestSize) break;
            ShownSize = Math.Max(SmallestSize, ShownSize - ShrinkStep);
        }
        if (wraps && align.Fraction().X == 0.5f && layout is { LineCount: > 1, HasBrokenWord: false }) EvenOut();
    }

    /// <summary>Centred lines become about equally long, so that no word stands alone in the last one.</summary>
    private void EvenOut()
    {
        var height = layout.Size.Y;
        float tooNarrow = 0, enough = layout.Size.X;
        while (enough - tooNarrow > EvenOutStep)
        {
            var width = (tooNarrow + enough) / 2;
            ArrangeAt(layout, ShownSize, width);
            if (layout.Size.Y > height || layout.HasBrokenWord) tooNarrow = width;
            else enough = layout.Size.X;
        }
        ArrangeAt(layout, ShownSize, enough);
    }

    private Vector2 Measure(float width)
    {
        measure ??= new TextLayout();
        measure.SetText(text, !isPlain);
        ArrangeAt(measure, size, width);
        return measure.Size;
    }

    private void ArrangeAt(TextLayout target, float letterSize, float width) =>
        target.Arrange(World.Services.Content.Font, letterSize, letterSize / size, width, align.Fraction().X);

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Renew();
    }

    private void Renew()
    {
        isOutdated = true;
        preferred = (-1, -1);
        Rect.ContentChanged();
    }
}
