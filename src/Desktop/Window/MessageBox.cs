/*
 * Shows an error through user32 on Windows and through a helper program elsewhere, and blocks
 * until that is closed.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Varrow.Desktop;

/// <summary>A message that needs no window of the game.</summary>
internal static partial class MessageBox
{
    private const uint ErrorSign = 0x10;

    /// <summary>Returns when the player has read it.</summary>
    public static void Show(string title, string text)
    {
        // The script for macOS takes title and text as arguments, so quotes in them can't break
        // it. On other systems || moves on to the next program only when the one before could not
        // be started.
        if (OperatingSystem.IsWindows()) ShowBox(0, text, title, ErrorSign);
        else if (OperatingSystem.IsMacOS()) TryRun("osascript", "-e", "on run {title, content}", "-e", "display alert title message content as critical", "-e", "end run", title, text);
        else _ = TryRun("zenity", "--error", "--no-markup", "--title", title, "--text", text) || TryRun("kdialog", "--title", title, "--error", text) || TryRun("xmessage", "-center", text);
    }

    /// <summary>
    /// True means that the program started and ended, whatever its exit code. A missing one raises
    /// Win32Exception, which becomes false.
    /// </summary>
    private static bool TryRun(string program, params string[] arguments)
    {
        try
        {
            using var box = Process.Start(new ProcessStartInfo(program, arguments));
            box?.WaitForExit();
            return true;
        }
        catch (Win32Exception) { return false; }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBox(nint owner, string text, string title, uint kind);
}
