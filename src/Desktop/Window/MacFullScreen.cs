using System.Runtime.InteropServices;

namespace Varrow.Desktop;

/// <summary>The full screen of macOS: a space of its own, without menu bar and Dock.</summary>
internal static partial class MacFullScreen
{
    private const nint FullScreenStyle = 1 << 14;

    /// <param name="window">Already shown. The player may have switched it with its green button.</param>
    public static void Set(nint window, bool isFull)
    {
        var wasFull = (Send(window, MacButtonHook.GetName("styleMask"), 0) & FullScreenStyle) != 0;
        if (wasFull != isFull) Send(window, MacButtonHook.GetName("toggleFullScreen:"), 0);
    }

    [LibraryImport(MacButtonHook.Runtime, EntryPoint = "objc_msgSend")]
    private static partial nint Send(nint receiver, nint message, nint argument);
}
