using System.Numerics;

namespace Varrow.Engine;

/// <summary>Shows a sprite where its object stands.</summary>
public sealed class SpriteRenderer : RendererBase, IFades
{
    public Sprite? Sprite { get; set; }
    public Blend Blend { get; set; }
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    /// <summary>In units: the borders keep their width and the rest is stretched. Null for the sprite's own size.</summary>
    public Vector2? SlicedSize { get; set; }

    /// <summary>What the sprite covers in its object's space, in units.</summary>
    public Bounds LocalBounds
    {
        get
        {
            if (Sprite == null) return default;
            if (SlicedSize is not { } size) return Sprite.WorldFrame;
            var pivot = Sprite.Pivot / Sprite.Size * size;
            return new Bounds(-pivot, size - pivot);
        }
    }

    public Bounds WorldBounds => LocalBounds.Through(Placement);

    public override void Paint(DrawList list)
    {
        if (Sprite == null) return;
        var style = Style with { Blend = Blend };
        if (SlicedSize == null) list.AddSprite(style, Sprite, Placement);
        else list.AddSliced(style, Sprite, Placement, LocalBounds, 1 / SpriteMeasures.PixelsPerUnit);
    }

    private Matrix3x2 Placement
    {
        get
        {
            if (!FlipX && !FlipY) return Object.ToWorld;
            return Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * Object.ToWorld;
        }
    }
}
