/*
 * Draws two layers: the whole rectangle in the plain tint, then a mesh of wedges in Light over it.
 * The gaps between the wedges let the plain tint through as the other rays.
 */
using System.Numerics;

namespace Varrow.Ui;

/// <summary>Rays from the middle of the rectangle to its edges, behind what matters.</summary>
public sealed class Rays : Graphic
{
    private const int Count = 14;

    /// <summary>Colours the rays.</summary>
    public int Rarity { set => (Tint, Light) = (Color.Mix(KitColors.RarityLight(value), Color.White, 0.3f), Color.Mix(KitColors.RarityLight(value), Color.White, 0.6f)); }

    /// <summary>Every second ray; the others have the plain tint.</summary>
    public Color Light { get; set; } = Color.White;

    protected override void Draw(DrawList list, in DrawStyle style)
    {
        var area = Rect.Area;
        var place = Object.ToWorld;
        list.AddImage(style, null, place, area);
        // Half the diagonal, so that rays get to the corners: 250 for an area of 300 by 400.
        var reach = area.Size.Length() / 2;
        Span<MeshCorner> corners = stackalloc MeshCorner[Count * 4];
        for (var i = 0; i < Count; i++)
        {
            var from = i * MathF.Tau / Count;
            var middle = new MeshCorner(area.Center, default, Color.White);
            // The mesh takes four corners for each ray; two of them share the middle, which leaves
            // a triangle.
            corners[i * 4] = corners[i * 4 + 3] = middle;
            corners[i * 4 + 1] = middle with { Position = area.Center + Toward(from) * reach };
            // A wedge fills half of its step, so wedges and gaps are equally wide.
            corners[i * 4 + 2] = middle with { Position = area.Center + Toward(from + MathF.PI / Count) * reach };
        }
        // Takes the alpha of the style, so that both layers fade together.
        list.AddMesh(style with { Tint = Light with { A = style.Tint.A } }, DrawList.NoPage, place, corners);
    }

    private static Vector2 Toward(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));
}
