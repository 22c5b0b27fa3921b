using Varrow.Workbench;

namespace Varrow.Desktop.Tests;

/// <summary>A test with a real window. Only X11 lets a program click into one without touching the player's own mouse.</summary>
internal sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute()
    {
        if (!OperatingSystem.IsLinux()) Skip = "Clicks can only be sent on Linux.";
        else if (!VirtualScreen.CanStart && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) Skip = "There is no screen.";
    }
}
