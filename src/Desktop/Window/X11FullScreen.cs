using System.Runtime.InteropServices;

namespace Varrow.Desktop;

/// <summary>The full screen of Linux desktops: the window in use lies over their panels, and under the one that Alt+Tab brings.</summary>
internal static partial class X11FullScreen
{
    private const int Message = 33, ForWindowManagers = 0x180000, BitsWithinProgram = 21;

    /// <summary>A wish about the state of a window, as the library lays it out.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Wish
    {
        [FieldOffset(0)] public int Kind;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(40)] public nint Name;
        [FieldOffset(48)] public int BitsOfEach;
        [FieldOffset(56)] public nint IsOn;
        [FieldOffset(64)] public nint State;
    }

    /// <returns>False as long as another program has the focus.</returns>
    public static bool TrySet(bool isFull)
    {
        var display = X11ButtonHook.GetDisplay();
        if (display == 0) return false;
        GetFocus(display, out var window, out _);
        // The library keeps the window's number to itself. All numbers of one program begin alike.
        if (window >> BitsWithinProgram != GetSurface() >> BitsWithinProgram) return false;
        var wish = new Wish
        {
            Kind = Message,
            Window = window,
            Name = GetAtom(display, "_NET_WM_STATE", 0),
            BitsOfEach = 32,
            IsOn = isFull ? 1 : 0,
            State = GetAtom(display, "_NET_WM_STATE_FULLSCREEN", 0),
        };
        return Send(display, GetRoot(display), 0, ForWindowManagers, wish) != 0;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDrawable")]
    private static partial nint GetSurface();

    [LibraryImport("libX11.so.6", EntryPoint = "XGetInputFocus")]
    private static partial int GetFocus(nint display, out nint window, out int next);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetAtom(nint display, string name, int mustExist);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint GetRoot(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int Send(nint display, nint window, int propagates, nint mask, in Wish wish);
}
