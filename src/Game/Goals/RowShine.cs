/*
 * Moves a light across the object it is added to, clipped to that object's area, in a rhythm of
 * unscaled time.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>A shine that runs over what can be claimed, now and then.</summary>
public sealed class RowShine : Component, IUpdate
{
    private const float Every = 2, Seconds = 0.7f, Width = 130, Height = 112;

    private RectArea light = null!;

    protected override void OnCreate()
    {
        Object.Add<ClipArea>();
        light = Kit.Icon(Object, new Spot(0, 0, Width, Height), "row_shine").Rect;
    }

    public void Update(float delta)
    {
        // Runs from 0 to 1 in the first 0.7 seconds of every 2 and goes on above 1, where the
        // clamp below holds the light at its end.
        var share = (float)(World.Clock.UnscaledTime % Every) / Seconds;
        // The light's own width is added so that it starts and ends just outside: in an area 1000
        // wide it goes from -565 to 565.
        var way = Object.Rect!.Size.X + Width;
        light.AnchoredPosition = new Vector2(way * (Math.Min(share, 1) - 0.5f), 0);
    }
}
