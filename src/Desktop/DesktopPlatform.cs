using System.Runtime.InteropServices;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>What the game asks of the desktop around it.</summary>
internal sealed class DesktopPlatform : IPlatform
{
    public string Version { get; } = typeof(DesktopPlatform).Assembly.GetName().Version?.ToString(3) ?? "0.0.0";
    public string SystemName => RuntimeInformation.OSDescription;
    public bool HasQuit { get; private set; }

    /// <summary>The clipboard belongs to the thread of the window.</summary>
    public GameThread? WindowThread { get; set; }

    public void Quit() => HasQuit = true;

    /// <summary>Only the web and mail: nothing else that a text could name is ever started.</summary>
    public void OpenLink(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && link.Scheme is "https" or "http" or "mailto")
            System.Diagnostics.Process.Start(new System.Diagnostics.ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true })?.Dispose();
    }

    public string? ReadClipboard()
    {
        string? text = null;
        WindowThread?.Ask(() => text = Raylib.GetClipboardText_());
        return text;
    }

    public void WriteClipboard(string text) => WindowThread?.Ask(() => Raylib.SetClipboardText(text));
}
