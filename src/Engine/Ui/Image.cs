using System.Numerics;

namespace Varrow.Engine;

public enum ImageMode
{
    /// <summary>Borders keep their width if the sprite has any; else it is stretched.</summary>
    Normal,
    Stretched,
    Tiled,

    /// <summary>Only the share of <see cref="Image.FillAmount"/>.</summary>
    Filled,
}

/// <summary>A sprite in a rectangle; without a sprite, the rectangle in the plain tint.</summary>
public class Image : Graphic
{
    private Sprite? sprite;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            sprite = value;
            Rect.ContentChanged();
        }
    }

    public ImageMode Mode { get; set; }

    /// <summary>0 to 1, for <see cref="ImageMode.Filled"/>.</summary>
    public float FillAmount { get; set; } = 1;
    public FillDirection FillDirection { get; set; }

    /// <summary>Fits into the rectangle without being stretched out of shape.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>Sliced sprites: how large their borders are, 1 as drawn.</summary>
    public float BorderScale { get; set; } = 1;
    public bool HasCenter { get; set; } = true;

    /// <summary>How far the picture reaches beyond the rectangle, with its rim or shadow for instance; it grows with the borders.</summary>
    public Margins Overhang { get; set; }

    /// <summary>How much brighter it is, 0 to 1; what is dark stays dark.</summary>
    public float Shine { get; set; }

    protected internal override float PreferredWidth => sprite?.Size.X ?? 0;
    protected internal override float PreferredHeight(float width) => sprite?.Size.Y ?? 0;

    /// <summary>Takes the sprite's own size.</summary>
    public void SetNativeSize()
    {
        if (sprite != null) Rect.Size = sprite.Size;
    }

    protected override void Draw(DrawList list, in DrawStyle style)
    {
        var area = Rect.Area;
        if (area.Size.X <= 0 || area.Size.Y <= 0) return;
        if (sprite != null && KeepsAspect)
        {
            var factor = area.Size / sprite.Size;
            area = Bounds.Around(area.Center, sprite.Size * Math.Min(factor.X, factor.Y));
        }
        if (Overhang != default)
        {
            area = new Bounds(area.Min - new Vector2(Overhang.Left, Overhang.Bottom) * BorderScale, area.Max + new Vector2(Overhang.Right, Overhang.Top) * BorderScale);
        }
        Paint(list, style, area);
        if (Shine > 0) Paint(list, style with { Tint = style.Tint.WithAlpha(style.Tint.A / 255f * Shine), Blend = Blend.Additive }, area);
    }

    private void Paint(DrawList list, in DrawStyle style, Bounds area)
    {
        var place = Object.ToWorld;
        if (Mode == ImageMode.Filled) list.AddFilled(style, sprite, place, area, FillDirection, FillAmount);
        else if (sprite == null || Mode == ImageMode.Stretched) list.AddImage(style, sprite, place, area);
        else if (Mode == ImageMode.Tiled) list.AddTiled(style, sprite, place, area);
        else if (sprite.IsSliced) list.AddSliced(style, sprite, place, area, BorderScale, HasCenter);
        else list.AddImage(style, sprite, place, area);
    }
}
