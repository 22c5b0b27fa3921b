using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Varrow.Workbench;

/// <summary>A screen in memory, for machines without one.</summary>
internal sealed partial class VirtualScreen : IDisposable
{
    private readonly Process server;

    /// <summary>Whether this machine has what it takes.</summary>
    public static bool CanStart => Environment.GetEnvironmentVariable("PATH") is { } path && path.Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, "Xvfb")));

    private VirtualScreen(Process server) => this.server = server;

    /// <summary>Null when there is a screen already.</summary>
    public static VirtualScreen? StartIfNone()
    {
        if (!OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) return null;
        Process server;
        try
        {
            // The server picks a free number and writes it to the first output.
            var start = new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1920x1080x24", "-nolisten", "tcp"]) { RedirectStandardOutput = true, RedirectStandardError = true };
            server = Process.Start(start)!;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            throw new NotSupportedException("There is no screen, and no Xvfb to stand in for one: install the package xvfb.");
        }
        server.ErrorDataReceived += static (_, _) => { };
        server.BeginErrorReadLine();
        var number = server.StandardOutput.ReadLine() ?? throw new NotSupportedException("Xvfb does not start.");
        Announce($":{number}");
        return new VirtualScreen(server);
    }

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
        Announce("");
    }

    private static void Announce(string screen)
    {
        Environment.SetEnvironmentVariable("DISPLAY", screen);      // for programs started from here
        SetVariable("DISPLAY", screen, 1);
    }

    /// <summary>The window's library reads the process's own variables, which .NET only copies.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
