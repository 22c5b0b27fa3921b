using System.Numerics;

namespace Varrow.Engine;

/// <summary>Leaves fading copies of a skeleton behind it. Sits on the skeleton's object.</summary>
public sealed class Afterimages : Component, IPainter
{
    private const int Most = 8;

    private sealed class Copy
    {
        public PosedPart[] Parts = [];
        public int Count;
        public double Time = double.NegativeInfinity;
    }

    private readonly Copy[] copies = [.. Enumerable.Range(0, Most).Select(_ => new Copy())];
    private int next;
    private double taken = double.NegativeInfinity;

    /// <summary>Seconds between two copies, and for which each one is seen.</summary>
    public float Interval { get; set; } = 0.05f;
    public float Time { get; set; } = 0.3f;
    public Color Tint { get; set; } = Color.White.WithAlpha(0.5f);

    /// <summary>While off no new copies come; those there fade.</summary>
    public bool Emits { get; set; } = true;

    protected internal override void OnDisable()
    {
        foreach (var copy in copies) copy.Time = double.NegativeInfinity;
    }

    public void Paint(DrawList list)
    {
        if (Get<Skeleton>() is not { } skeleton) return;
        var now = World.Clock.Time;
        foreach (var copy in copies)
        {
            var left = 1 - (float)((now - copy.Time) / Time);
            if (left <= 0) continue;
            var style = new DrawStyle(new DrawOrder(skeleton.View, skeleton.Layer, skeleton.Order - 1, Object.Depth)) { Tint = Tint.WithAlpha(Tint.A / 255f * left) };
            foreach (ref readonly var part in copy.Parts.AsSpan(0, copy.Count))
            {
                var area = new Bounds(part.Picture.Min, part.Picture.Max);
                if (!list.TryPlace(style, part.ToWorld, area, out var toScreen, out var clip)) continue;
                DrawList.SetQuad(list.Add(style.Order, part.Picture.Page, 1, clip), DrawVertex.From(style), toScreen, area, part.Picture.UvMin, part.Picture.UvMax);
            }
        }
        if (!Emits || now - taken < Interval) return;
        taken = now;
        var newest = copies[next++ % Most];
        newest.Time = now;
        newest.Count = skeleton.CopyParts(ref newest.Parts);
    }
}

/// <summary>A picture of a figure where a pose has put it.</summary>
internal readonly record struct PosedPart(PartPicture Picture, Matrix3x2 ToWorld);
