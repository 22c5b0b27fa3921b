namespace Varrow.Ui;

/// <summary>Fits the canvas to the shape of the window. The cameras do so by themselves.</summary>
public sealed class ResolutionMatch : Component
{
    private const float Standard = 16f / 9, Wide = 2;

    public CanvasScaler canvasScaler = null!;

    public void Match()
    {
        var size = World.Input.ScreenSize;
        var aspect = size.X / size.Y;
        canvasScaler.Match = aspect <= Standard ? 0 : aspect >= Wide ? 1 : 0.5f;
    }

    protected override void OnEnable()
    {
        Match();
        World.InputRead += Match;
    }

    protected override void OnDisable() => World.InputRead -= Match;
}
