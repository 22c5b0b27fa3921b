using System.Numerics;

namespace Varrow.Ui;

/// <summary>Badges and presents hop now and then, all at the same time.</summary>
public sealed class Hop : Component, IUpdate
{
    private const float Every = 4, Seconds = 0.35f, Height = 10;

    private Vector2? home;

    /// <summary>Off, it rests at its place.</summary>
    public bool IsHopping { get; set; } = true;

    protected override void OnStart() => home = Object.Rect!.AnchoredPosition;

    public void Update(float delta)
    {
        var share = (float)(World.Clock.UnscaledTime % Every) / Seconds;
        Object.Rect!.AnchoredPosition = home!.Value + new Vector2(0, IsHopping && share < 1 ? Height * MathF.Sin(share * MathF.PI) : 0);
    }
}
