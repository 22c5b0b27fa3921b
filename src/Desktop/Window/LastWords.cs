using System.Runtime.InteropServices;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>
/// Without a screen or OpenGL 3.3 the window's library crashes while it opens the window. Before that it complains, and
/// this is the last moment to tell the player and to end in order. Otherwise it names the graphics card.
/// </summary>
internal sealed unsafe class LastWords : IDisposable
{
    /// <summary>Complaints that no window survives: about the driver, as each system calls it.</summary>
    private static readonly string[] AboutDriver = ["GLX:", "WGL:", "NSGL:"];

    /// <summary>And about the screen: behind the number stands the reason why none is found.</summary>
    private static readonly string[] AboutScreen = ["GLFW: Error: 65550", "GLFW: Failed to initialize"];

    private static readonly string[] AboutCard = ["> Renderer:", "> Version:"];

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void Listener(int level, nint format, nint values);

    private readonly Listener listener;
    private readonly List<string> card = [];

    /// <param name="refused">Hears the complaint that ends the program.</param>
    public LastWords(Action<string> refused)
    {
        listener = (level, format, values) =>
        {
            var text = Logging.GetLogMessage(format, values);
            if (level < (int)TraceLogLevel.Warning)
            {
                if (AboutCard.Any(text.Contains)) card.Add(text[(text.IndexOf(':', StringComparison.Ordinal) + 1)..].Trim());
                return;
            }
            if (AboutDriver.Any(text.Contains) || IsAboutScreen(text))
            {
                refused(text);
                Environment.Exit(1);
            }
            Terminal.Complain(text);
        };
        Raylib.SetTraceLogLevel(TraceLogLevel.Info);
        Raylib.SetTraceLogCallback((delegate* unmanaged[Cdecl]<int, sbyte*, sbyte*, void>)Marshal.GetFunctionPointerForDelegate(listener));
    }

    /// <summary>With its driver, as they call themselves. Known once the window is open.</summary>
    public string GraphicsCard => string.Join(", OpenGL ", card);

    public static bool IsAboutScreen(string complaint) => AboutScreen.Any(complaint.Contains);

    public void Dispose()
    {
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
    }
}
