namespace Varrow.Tests;

internal static class CanvasExtension
{
    /// <summary>A canvas that fills the window, as every screen needs one.</summary>
    public static SceneObject MakeCanvas(this World world)
    {
        var canvas = world.Create("Canvas").Add<Canvas>().Object;
        canvas.Add<CanvasScaler>();
        return canvas;
    }
}
