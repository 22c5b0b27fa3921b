using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Varrow.Engine;

/// <summary>The machine's time. Only this is asked, so that tests can set it.</summary>
public interface IRealTime
{
    /// <summary>Time since some fixed moment of this run; never goes back.</summary>
    TimeSpan SinceStart { get; }

    /// <summary>The calendar's time, as the machine has it. It may jump.</summary>
    DateTime Utc { get; }
}

public sealed partial class MachineTime : IRealTime
{
    private readonly TimeSpan start = Counter();

    /// <summary>Counts on while the machine sleeps.</summary>
    public TimeSpan SinceStart => Counter() - start;

#pragma warning disable RS0030 // The one place that may ask the machine's clock.
    public DateTime Utc => DateTime.UtcNow;
#pragma warning restore RS0030

    /// <summary>On Linux and macOS the usual counter stands during sleep; these do not.</summary>
    private static TimeSpan Counter()
    {
        const int LinuxSinceBoot = 7, MacMonotonic = 6;
        var clock = OperatingSystem.IsLinux() ? LinuxSinceBoot : OperatingSystem.IsMacOS() ? MacMonotonic : -1;
        if (clock >= 0 && GetClock(clock, out var time) == 0)
            return TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1000.0);
        return Stopwatch.GetElapsedTime(0);
    }

    private struct ClockTime
    {
        public nint Seconds, Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetClock(int clock, out ClockTime time);
}

/// <summary>Time that stands until it is moved.</summary>
public sealed class ManualTime : IRealTime
{
    public TimeSpan SinceStart { get; private set; }
    public DateTime Utc { get; set; } = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public void Advance(double seconds)
    {
        SinceStart += TimeSpan.FromSeconds(seconds);
        Utc += TimeSpan.FromSeconds(seconds);
    }
}
