namespace Varrow.Ui;

/// <summary>Lies over the panels, on a canvas of its own.</summary>
public class Widget : Component
{
    private Canvas? mCanvas;

    public Canvas Canvas => mCanvas ??= Get<Canvas>() ?? Object.Add<Canvas>();
}
