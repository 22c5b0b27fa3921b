using System.Numerics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>
/// Every press and release of the left button, in order. The window's library only tells how the button stands now and
/// misses quick taps, so each is noted where the system delivers it.
/// </summary>
internal sealed class LeftButton : IDisposable
{
    private readonly List<(bool IsDown, Vector2 Place)> news = [];
    private readonly GameWindow window;
    private readonly IDisposable? hook;
    private bool wasDown;

    /// <summary>Call it on the thread of the open window.</summary>
    public LeftButton(GameWindow window)
    {
        this.window = window;
        hook = OperatingSystem.IsWindows() ? WindowsButtonHook.TrySet(Note)
            : OperatingSystem.IsMacOS() ? MacButtonHook.TrySet(Note)
            : X11ButtonHook.TrySet((isDown, x, y) => news.Add((isDown, new Vector2(x, window.PixelSize.Y - y))));
    }

    /// <summary>Tells the game what happened since the last call.</summary>
    public void Report(InputState input)
    {
        if (hook == null && Raylib.IsMouseButtonDown(MouseButton.Left) != wasDown) Note(wasDown = !wasDown);
        foreach (var (isDown, place) in news)
        {
            if (isDown) input.ReportPress(place);
            else input.ReportRelease(place);
        }
        news.Clear();
    }

    public void Dispose() => hook?.Dispose();

    private void Note(bool isDown) => news.Add((isDown, window.Pointer));
}
