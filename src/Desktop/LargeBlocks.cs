using System.Runtime.InteropServices;

namespace Varrow.Desktop;

/// <summary>Memory for pictures comes in large blocks, also what the graphics driver takes. Given back at once, a fight of half a minute takes 60 MB less of 540.</summary>
internal static partial class LargeBlocks
{
    /// <summary>A little more than what a driver without a graphics card takes anew for each picture of a full HD window.</summary>
    private const int Size = 9 << 20;

    /// <summary>Linux's usual C library learns from each block to keep the next ones for itself, until a size is set.</summary>
    public static void GiveBackAtOnce()
    {
        const int MmapThreshold = -3;
        if (!OperatingSystem.IsLinux()) return;
        try { SetOption(MmapThreshold, Size); }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { }      // other C libraries have no such habit
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
