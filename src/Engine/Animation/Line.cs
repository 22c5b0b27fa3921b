/*
 * Paints a band through the points by handing Ribbon half widths that run evenly from Width to
 * EndWidth.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>A band along points that are given in the object's space.</summary>
public sealed class Line : RendererBase
{
    private Ribbon.Point[] band = [];

    public List<Vector2> Points { get; } = [];
    public float Width { get; set; } = 0.1f;
    public float EndWidth { get; set; } = 0.1f;

    public override void Paint(DrawList list)
    {
        if (Points.Count < 2) return;
        // The buffer only grows, hence the slice below.
        if (band.Length < Points.Count) band = new Ribbon.Point[Points.Count];
        for (var i = 0; i < Points.Count; i++)
        {
            // By index, not distance: widths 0.2 to 0 over three points give halves 0.1, 0.05, 0.
            var share = i / (Points.Count - 1f);
            band[i] = new Ribbon.Point(Points[i], (Width + (EndWidth - Width) * share) / 2, Color.White);
        }
        Ribbon.Add(list, Style, null, Object.ToWorld, band.AsSpan(0, Points.Count));
    }
}
