using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>What the game asks of the desktop around it.</summary>
internal sealed class DesktopPlatform : IPlatform
{
    public string Version { get; } = typeof(DesktopPlatform).Assembly.GetName().Version?.ToString(3) ?? "0.0.0";
    public string SystemName => RuntimeInformation.OSDescription;
    public string UserName => Environment.UserName;
    public bool HasQuit { get; private set; }

    /// <summary>The clipboard belongs to the thread of the window.</summary>
    public GameThread? WindowThread { get; set; }

    public void Quit() => HasQuit = true;

    /// <summary>Only the web and mail: nothing else that a text could name is ever started.</summary>
    public bool OpenLink(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || link.Scheme is not ("https" or "http" or "mailto")) return false;
        try
        {
            Process.Start(new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Win32Exception) { return false; }
    }

    public string? ReadClipboard()
    {
        string? text = null;
        WindowThread?.Ask(() => text = Raylib.GetClipboardText_());
        return text;
    }

    public void WriteClipboard(string text) => WindowThread?.Ask(() => Raylib.SetClipboardText(text));
}
