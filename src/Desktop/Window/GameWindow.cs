using System.Numerics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>The window: resizable, or without borders over the whole monitor.</summary>
internal sealed class GameWindow : IDisposable
{
    private const int SmallestWidth = 640, SmallestHeight = 360;

    private const int RefreshRateLife = 120;       // frames

    private bool isShown, isFull;
    private WindowPlace? placeBeforeFullScreen;
    private float refreshRate;
    private uint refreshRateAge;

    /// <summary>It stays hidden until <see cref="Show"/>, so that nobody sees an empty one.</summary>
    /// <param name="place">Where it stood last time.</param>
    /// <param name="refused">Hears why no window can be opened. The program ends after it.</param>
    public GameWindow(string title, WindowPlace? place = null, Action<string>? refused = null)
    {
        // Elsewhere the system counts in pixels anyway, and the library would scale the mouse once more.
        var density = OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0;
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow | ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow | density);
        using (var words = new LastWords(refused ?? Terminal.Complain))
        {
            Raylib.InitWindow(1280, 720, title);
            GraphicsCard = words.GraphicsCard;
        }
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        if (place != null && IsOnMonitor(place)) Take(place);
        else FitToMonitor();
        if (place is { IsFullScreen: true }) ToggleFullScreen();
        Button = new LeftButton(this);
    }

    /// <inheritdoc cref="LastWords.GraphicsCard"/>
    public string GraphicsCard { get; }

    public WindowPlace Place => placeBeforeFullScreen is { } before ? before with { IsFullScreen = true } : PlaceNow;

    /// <summary>In pixels; more than the window's own units on a dense monitor.</summary>
    public Vector2 PixelSize => new(Math.Max(1, Raylib.GetRenderWidth()), Math.Max(1, Raylib.GetRenderHeight()));

    /// <summary>Where the pointer is: in pixels from the lower left corner.</summary>
    public Vector2 Pointer
    {
        get
        {
            var (place, pixels) = (Raylib.GetMousePosition(), PixelSize);
            var scale = pixels / new Vector2(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));
            return new Vector2(place.X * scale.X, pixels.Y - place.Y * scale.Y);
        }
    }

    public LeftButton Button { get; }
    public bool IsMinimized => Raylib.IsWindowMinimized();
    public bool HasFocus => Raylib.IsWindowFocused();
    public bool IsAskedToClose => Raylib.WindowShouldClose();

    /// <summary>Of the monitor, in pictures a second. The desktop answers slowly and is asked now and then.</summary>
    public float RefreshRate
    {
        get
        {
            if (refreshRateAge++ % RefreshRateLife == 0) refreshRate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
            return refreshRate;
        }
    }

    /// <summary>Call it after each picture. The first one opens the window.</summary>
    public void Show()
    {
        if (!isShown) Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        isShown = true;
        if (!OperatingSystem.IsWindows()) FollowToggle();
    }

    public void ToggleFullScreen()
    {
        placeBeforeFullScreen = placeBeforeFullScreen == null ? PlaceNow : null;
        if (!OperatingSystem.IsWindows()) return;
        Raylib.ToggleBorderlessWindowed();
        // The library also puts it over all others, where it would stay after Alt+Tab.
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
    }

    /// <summary>Linux and macOS have a full screen of their own, without panels, and give it to the window in use.</summary>
    private unsafe void FollowToggle()
    {
        var wanted = placeBeforeFullScreen != null;
        if (!HasFocus || isFull == wanted) return;
        if (OperatingSystem.IsMacOS()) MacFullScreen.Set((nint)Raylib.GetWindowHandle(), wanted);
        else if (!X11FullScreen.TrySet(wanted)) return;
        isFull = wanted;
    }

    private static WindowPlace PlaceNow
    {
        get
        {
            var corner = Raylib.GetWindowPosition();
            return new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), false);
        }
    }

    private static void Take(WindowPlace place)
    {
        Raylib.SetWindowSize(place.Width, place.Height);
        Raylib.SetWindowPosition(place.X, place.Y);
    }

    /// <summary>The monitor may be gone since.</summary>
    private static bool IsOnMonitor(WindowPlace place)
    {
        for (var monitor = 0; monitor < Raylib.GetMonitorCount(); monitor++)
        {
            var corner = Raylib.GetMonitorPosition(monitor);
            if (place.IsOn((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor))) return true;
        }
        return false;
    }

    /// <summary>The largest 16:9 window that leaves room for the desktop around it.</summary>
    private static void FitToMonitor()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var (width, height) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var wide = Math.Max(SmallestWidth, (int)Math.Min(width * 0.85f, height * 0.85f * 16 / 9) / 16 * 16);
        var high = wide * 9 / 16;
        var corner = Raylib.GetMonitorPosition(monitor);
        Take(new WindowPlace((int)corner.X + (width - wide) / 2, (int)corner.Y + (height - high) / 2, wide, high, false));
    }

    public void Dispose()
    {
        Button.Dispose();
        Raylib.CloseWindow();
    }
}
