using System.Numerics;

namespace Varrow.Engine;

/// <summary>
/// Makes its canvas fill the window, whatever its shape. In a window of the reference's shape the canvas has the reference's
/// size; in others it gets longer, and nothing is stretched.
/// </summary>
public sealed class CanvasScaler : UiComponent
{
    public Vector2 ReferenceSize { get; set; } = new(1920, 1080);

    /// <summary>0 keeps the reference's width, 1 its height, 0.5 is halfway; null keeps whichever shows all of it.</summary>
    public float? Match { get; set; }

    /// <summary>Pixels of the window in one unit of the canvas.</summary>
    public float Factor
    {
        get
        {
            var factor = World.Input.ScreenSize / ReferenceSize;
            if (Match is not { } match) return Math.Min(factor.X, factor.Y);
            return MathF.Pow(2, MathF.Log2(factor.X) * (1 - match) + MathF.Log2(factor.Y) * match);
        }
    }

    protected internal override void OnAttach() => Fit();
    protected internal override void OnEnable()
    {
        Fit();
        World.InputRead += Fit;
    }

    protected internal override void OnDisable() => World.InputRead -= Fit;

    private void Fit()
    {
        var input = World.Input;
        if (input.ScreenSize.X <= 0 || input.ScreenSize.Y <= 0) return;
        var view = Rect.Canvas?.View ?? DrawOrder.InterfaceView;
        if (!Matrix3x2.Invert(World.Cameras.ToScreen(view), out var toWorld)) return;
        var factor = Factor;
        var center = Vector2.Transform(input.ScreenSize / 2, toWorld);
        var unit = new Vector2(toWorld.M11, toWorld.M12).Length() * factor;
        Rect.Pivot = new Vector2(0.5f);
        Rect.Size = input.ScreenSize / factor;
        if (Object.LocalScale != new Vector2(unit)) Object.LocalScale = new Vector2(unit);
        Rect.AnchoredPosition = center;
    }
}
