using System.Numerics;

namespace Varrow.Engine;

/// <summary>A band that follows its object and fades behind it.</summary>
public sealed class Trail : RendererBase
{
    private const int MostPoints = 64;

    /// <summary>The newest comes first; 0 is where the object is now.</summary>
    private readonly (Vector2 Place, double Time)[] points = new (Vector2, double)[MostPoints];
    private readonly Ribbon.Point[] band = new Ribbon.Point[MostPoints];
    private int count;

    /// <summary>Seconds for which a place stays visible; 0 draws nothing.</summary>
    public float Time { get; set; } = 0.3f;

    /// <summary>Units across at the object; it runs out to a point.</summary>
    public float Width { get; set; } = 0.3f;
    public float WidthMultiplier { get; set; } = 1;

    /// <summary>Units between two points.</summary>
    public float Spacing { get; set; } = 0.1f;
    public Sprite? Sprite { get; set; }
    public Color EndTint { get; set; } = Color.Clear;
    public Blend Blend { get; set; }

    /// <summary>Forgets where the object has been.</summary>
    public void Clear() => count = 0;

    protected internal override void OnDisable() => Clear();

    public override void Paint(DrawList list)
    {
        var now = World.Clock.Time;
        Note(Object.ToWorld.Translation, now);
        while (count > 0 && now - points[count - 1].Time >= Time) count--;
        if (count < 2 || WidthMultiplier <= 0) return;
        for (var i = 0; i < count; i++)
        {
            var age = (float)((now - points[i].Time) / Time);
            band[i] = new Ribbon.Point(points[i].Place, Width * WidthMultiplier / 2 * (1 - age), Color.Mix(Tint, EndTint, age));
        }
        Ribbon.Add(list, Style with { Tint = Color.White, Blend = Blend }, Sprite, Matrix3x2.Identity, band.AsSpan(0, count));
    }

    /// <summary>The first point moves with the object until it is far enough from the second one.</summary>
    private void Note(Vector2 place, double now)
    {
        if (count < 2 || Vector2.Distance(points[0].Place, points[1].Place) >= Spacing)
        {
            count = Math.Min(count + 1, MostPoints);
            Array.Copy(points, 0, points, 1, count - 1);
        }
        points[0] = (place, now);
    }
}
