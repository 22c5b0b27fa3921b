using System.Diagnostics;

namespace Varrow.Engine;

/// <summary>The machine's time. Only this is asked, so that tests can set it.</summary>
public interface IRealTime
{
    /// <summary>Time since some fixed moment of this run; never goes back.</summary>
    TimeSpan SinceStart { get; }

    /// <summary>The calendar's time, as the machine has it. It may jump.</summary>
    DateTime Utc { get; }
}

public sealed class MachineTime : IRealTime
{
    private readonly long start = Stopwatch.GetTimestamp();

    public TimeSpan SinceStart => Stopwatch.GetElapsedTime(start);

#pragma warning disable RS0030 // The one place that may ask the machine's clock.
    public DateTime Utc => DateTime.UtcNow;
#pragma warning restore RS0030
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
