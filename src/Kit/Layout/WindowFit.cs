using System.Numerics;

namespace Varrow.Ui;

/// <summary>On a screen that is less wide than usual everything gets smaller; but there is room above and below, and windows use it.</summary>
public sealed class WindowFit : Component
{
    private const float Usual = 1080 / 1920f, Most = 1.2f, WidthInUse = 1890;

    /// <summary>Null for what stands over a window of the usual width.</summary>
    public WindowView? Window { get; set; }

    protected override void OnEnable()
    {
        Fit();
        World.InputRead += Fit;
    }

    protected override void OnDisable() => World.InputRead -= Fit;

    private void Fit()
    {
        var screen = World.Input.ScreenSize;
        if (screen.X <= 0) return;
        var spare = screen.Y / screen.X / Usual;
        var scale = Math.Clamp(Math.Min(spare, WidthInUse / (Window?.Spot.Width ?? Kit.WindowWidth)), 1, Most);
        if (Object.LocalScale.X != scale) Object.LocalScale = new Vector2(scale);
    }
}
