/*
 * Opens the one Raylib window, sizes it to the monitor and answers questions about its state. The
 * constructor must come first, as the other members ask the library about the window it opened.
 */
using System.Numerics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>The window: resizable, or without borders over the whole monitor.</summary>
internal sealed class GameWindow : IDisposable
{
    private const int SmallestWidth = 640, SmallestHeight = 360;

    public GameWindow(string title, bool isHidden = false)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        // Flags count only when set before InitWindow.
        Raylib.SetConfigFlags(isHidden ? flags | ConfigFlags.HiddenWindow : flags);
        Raylib.InitWindow(1280, 720, title);
        if (!Raylib.IsWindowReady()) throw new NotSupportedException("There is no screen, or its driver lacks OpenGL 3.3.");
        // By default Escape would make WindowShouldClose true; InputReader reports that key to the
        // game instead.
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        if (!isHidden) FitToMonitor();
    }

    /// <summary>In pixels; more than the window's own units on a dense monitor.</summary>
    public Vector2 PixelSize => new(Math.Max(1, Raylib.GetRenderWidth()), Math.Max(1, Raylib.GetRenderHeight()));

    public bool IsMinimized => Raylib.IsWindowMinimized();
    public bool HasFocus => Raylib.IsWindowFocused();
    public bool IsAskedToClose => Raylib.WindowShouldClose();

    public static float RefreshRate => Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());

    public static void ToggleFullScreen() => Raylib.ToggleBorderlessWindowed();

    /// <summary>The largest 16:9 window that leaves room for the desktop around it.</summary>
    private static void FitToMonitor()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var (width, height) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        // Dividing and multiplying by 16 rounds the width down to a multiple of 16, so that the
        // 9/16 height is whole. On 1366 x 768 the height allows 1160, which becomes 1152 x 648,
        // placed 107 and 60 from the monitor's corner.
        var wide = Math.Max(SmallestWidth, (int)Math.Min(width * 0.85f, height * 0.85f * 16 / 9) / 16 * 16);
        var high = wide * 9 / 16;
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(wide, high);
        Raylib.SetWindowPosition((int)corner.X + (width - wide) / 2, (int)corner.Y + (height - high) / 2);
    }

    /// <summary>
    /// This also ends the OpenGL context, so textures and shaders must be unloaded before.
    /// </summary>
    public void Dispose() => Raylib.CloseWindow();
}
