/*
 * Sends made-up mouse events to a window over an X11 connection of its own, so the real pointer
 * stays where it is. Tap and MoveTo go through Send, which looks the window up by title each time
 * and therefore needs it to be open. MakeScreenDense must come before the window is made.
 * Positions count from the window's top left corner.
 */
using System.Runtime.InteropServices;

namespace Varrow.Desktop.Tests;

/// <summary>Another program that taps into a window, by the window's title.</summary>
internal sealed unsafe partial class Finger(string title) : IDisposable
{
    /// <summary>
    /// Event types of the X protocol, then its predefined atoms RESOURCE_MANAGER (23) and STRING
    /// (31).
    /// </summary>
    private const int ButtonPress = 4, ButtonRelease = 5, Motion = 6, LeftButton = 1, ScreenSettings = 23, Text = 31;

    /// <summary>
    /// Follows XButtonEvent on 64-bit systems. The size is that of the whole XEvent union, since
    /// Xlib may read beyond the fields set here.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Click
    {
        [FieldOffset(0)] public int Kind;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(64)] public int X;
        [FieldOffset(68)] public int Y;
        [FieldOffset(84)] public int Button;
        [FieldOffset(88)] public int IsSameScreen;
    }

    private readonly nint display = XOpenDisplay(null);

    /// <summary>As on most laptops: new windows are asked to draw everything half as large again.</summary>
    public void MakeScreenDense()
    {
        // 144 is one and a half times the usual 96 dpi.
        var settings = "Xft.dpi: 144\n"u8;
        // Units of 8 bits and mode 0, which replaces whatever settings were there.
        XChangeProperty(display, XDefaultRootWindow(display), ScreenSettings, Text, 8, 0, settings, settings.Length);
        XSync(display, 0);
    }

    public void Tap(int x, int y) => Send(x, y, ButtonPress, ButtonRelease);

    public void MoveTo(int x, int y) => Send(x, y, Motion);

    public void Dispose() => XCloseDisplay(display);

    /// <summary>Returns when the window has got it.</summary>
    private void Send(int x, int y, params int[] kinds)
    {
        var window = Find(XDefaultRootWindow(display), title);
        foreach (var kind in kinds)
        {
            // A motion event has its hint flag where a press has its button, hence the 0.
            var click = new Click { Kind = kind, Window = window, X = x, Y = y, Button = kind == Motion ? 0 : LeftButton, IsSameScreen = 1 };
            // With an empty event mask the server hands the event to the client that created the
            // window, whatever events it has asked for.
            XSendEvent(display, window, 0, 0, &click);
        }
        XSync(display, 0);
    }

    /// <summary>
    /// Looks at the direct children of the parent only and needs the exact title.
    /// </summary>
    private nint Find(nint parent, string title)
    {
        XQueryTree(display, parent, out _, out _, out var children, out var count);
        for (var i = 0; i < count; i++)
            if (XFetchName(display, children[i], out var name) != 0 && Marshal.PtrToStringUTF8(name) == title) return children[i];
        throw new InvalidOperationException($"There is no window \"{title}\".");
    }

    private const string X11 = "libX11.so.6";

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)] private static partial nint XOpenDisplay(string? name);
    [LibraryImport(X11)] private static partial nint XDefaultRootWindow(nint display);
    [LibraryImport(X11)] private static partial int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* children, out int count);
    [LibraryImport(X11)] private static partial int XFetchName(nint display, nint window, out nint name);
    [LibraryImport(X11)] private static partial int XSendEvent(nint display, nint window, int propagates, nint mask, Click* click);
    [LibraryImport(X11)] private static partial int XChangeProperty(nint display, nint window, nint name, nint type, int bitsOfEach, int mode, ReadOnlySpan<byte> value, int length);
    [LibraryImport(X11)] private static partial int XSync(nint display, int discards);
    [LibraryImport(X11)] private static partial int XCloseDisplay(nint display);
}
