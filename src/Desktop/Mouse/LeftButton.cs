using System.Numerics;
using Varrow.Engine;

namespace Varrow.Desktop;

/// <summary>
/// Every press and release of the left button, in order. The window's library only tells how the button stands now and
/// misses quick taps, so each is noted where the system delivers it.
/// </summary>
internal sealed class LeftButton : IDisposable
{
    private readonly List<(bool IsDown, Vector2 Place)> news = [];
    private readonly IDisposable hook;

    /// <summary>Call it on the thread of the open window.</summary>
    public LeftButton(GameWindow window)
    {
        hook = OperatingSystem.IsWindows() ? new WindowsButtonHook(isDown => news.Add((isDown, window.Pointer)))
            : OperatingSystem.IsMacOS() ? new MacButtonHook(isDown => news.Add((isDown, window.Pointer)))
            : new X11ButtonHook((isDown, x, y) => news.Add((isDown, new Vector2(x, window.PixelSize.Y - y))));
    }

    /// <summary>Tells the game what happened since the last call.</summary>
    public void Report(InputState input)
    {
        foreach (var (isDown, place) in news)
        {
            if (isDown) input.ReportPress(place);
            else input.ReportRelease(place);
        }
        news.Clear();
    }

    public void Dispose() => hook.Dispose();
}
