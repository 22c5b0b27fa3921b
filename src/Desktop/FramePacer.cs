using System.Diagnostics;

namespace Varrow.Desktop;

/// <summary>
/// Keeps the game at about 60 frames a second. The monitor sets the beat where it can; the rest is slept away.
/// </summary>
internal sealed class FramePacer
{
    private const double Wanted = 1 / 60d;
    private const int RestMilliseconds = 50;

    private long lastFrame = Stopwatch.GetTimestamp();
    private long due = Stopwatch.GetTimestamp();

    /// <summary>Seconds since the last frame. Call it once, at the frame's beginning.</summary>
    public float Begin()
    {
        var now = Stopwatch.GetTimestamp();
        var seconds = Stopwatch.GetElapsedTime(lastFrame, now).TotalSeconds;
        lastFrame = now;
        return (float)seconds;
    }

    /// <summary>For a game that stands still. The time that goes by belongs to no frame.</summary>
    public void SkipFrame()
    {
        Sleep(RestMilliseconds);
        lastFrame = due = Stopwatch.GetTimestamp();
    }

    /// <summary>Call it when the picture is on its way to the monitor.</summary>
    public void Wait(float refreshRate)
    {
        // A fast monitor shows every second, third, ... of its pictures anew; one of about 60 needs no help.
        var beats = Math.Max(1, Math.Round(refreshRate * Wanted));
        var length = refreshRate > 0 ? beats / refreshRate : Wanted;
        due += (long)(length * Stopwatch.Frequency);
        var now = Stopwatch.GetTimestamp();
        if (due < now) due = now;
        // Rounded down: the sleep may last longer, and the next frame catches up.
        Sleep((int)((due - now) * 1000 / Stopwatch.Frequency));
    }

#pragma warning disable RS0030 // The one place that waits for time itself.
    private static void Sleep(int milliseconds)
    {
        if (milliseconds > 0) Thread.Sleep(milliseconds);
    }
#pragma warning restore RS0030
}
