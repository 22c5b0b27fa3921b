/*
 * Sets up a headless game for user interface tests: a host whose content is given a font, and a
 * canvas with a scaler. Tests put boxes or components on the canvas and then report pointer input;
 * each report runs one frame, so its effect can be asserted right after. The host belongs to the
 * stage and is disposed with it.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

/// <summary>A game with one canvas of 1920 x 1080, a window of that size, and letters half as wide as high.</summary>
internal sealed class UiStage : IDisposable
{
    /// <summary>
    /// Covers the codes 32 to 255. The space advances like the rest but has an empty box.
    /// </summary>
    public static readonly Font Letters = new(0, 0.75f, -0.25f, 0.2f, 0.5f,
        [.. Enumerable.Range(' ', 224).Select(c => new Glyph { Char = (char)c, KernAs = (char)c, Advance = 0.5f, Max = c == ' ' ? default : new Vector2(0.5f, 0.75f) })]);

    public UiStage()
    {
        // Platform is set by its initializer before this body runs, so the host gets the same
        // instance that tests see.
        Host = new HeadlessHost(new WorldServices { Content = new ContentPack(font: Letters), Platform = Platform });
        Canvas = Host.World.Create("Canvas").Add<Canvas>();
        Canvas.Object.Add<CanvasScaler>();
    }

    public HeadlessHost Host { get; }
    public NoPlatform Platform { get; } = new();
    public World World => Host.World;
    public InputState Input => Host.World.Input;
    public Canvas Canvas { get; }

    public RectArea Box(string name, SceneObject? parent = null, float x = 0, float y = 0, float width = 100, float height = 100)
    {
        var rect = World.Create(name, parent ?? Canvas.Object).MakeRect();
        rect.SizeDelta = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(x, y);
        return rect;
    }

    public T Add<T>(string name, SceneObject? parent = null, float x = 0, float y = 0, float width = 100, float height = 100) where T : Component, new()
    {
        var rect = Box(name, parent, x, y, width, height);
        // The Image is there before T is added, and asking for an Image does not add two.
        if (typeof(T) != typeof(Image)) rect.Object.Add<Image>();
        return rect.Object.Add<T>();
    }

    /// <summary>Points are counted from the canvas's middle.</summary>
    public void Press(float x, float y) => Do(() => Input.ReportPress(At(x, y)));
    public void MoveTo(float x, float y) => Do(() => Input.ReportMove(At(x, y)));
    public void Release(float x, float y) => Do(() => Input.ReportRelease(At(x, y)));
    public void Point(float x, float y) => Do(() => Input.ReportPointer(At(x, y)));

    public void Click(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    public void Dispose() => Host.Dispose();

    /// <summary>
    /// One frame for each report, so a Click takes two: the press is handled before the release is
    /// reported.
    /// </summary>
    private void Do(Action report)
    {
        report();
        Host.Frame();
    }

    private static Vector2 At(float x, float y) => new(960 + x, 540 + y);
}
