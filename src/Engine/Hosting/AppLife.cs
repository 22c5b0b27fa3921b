namespace Varrow.Engine;

public enum AppNotice
{
    /// <summary>The window was minimised: the world stands still from now on.</summary>
    Paused,
    Resumed,
    FocusLost,
    FocusGained,

    /// <summary>The program ends after this notice. It is paused first.</summary>
    Closing,
}

/// <summary>
/// What happens to the window around the game. The host reports between two frames, and listeners hear it inside the
/// call, since a minimised game gets no frames. Everyone hears every notice, whatever the others throw.
/// </summary>
public sealed class AppLife(World world)
{
    /// <summary>A longer gap between two frames means that the machine has slept.</summary>
    public static readonly TimeSpan LongestFrame = TimeSpan.FromMinutes(1);

    private TimeSpan pausedAt;
    private TimeSpan lastFrame = world.Services.RealTime.SinceStart;

    public event Action<AppNotice>? Noticed;

    public bool IsPaused { get; private set; }
    public bool HasFocus { get; private set; } = true;
    public bool IsClosing { get; private set; }

    /// <summary>Before each frame, and while there are none. A sleep of the machine is told as a pause.</summary>
    public void ReportFrame()
    {
        var (now, last) = (world.Services.RealTime.SinceStart, lastFrame);
        lastFrame = now;
        if (IsPaused || now - last < LongestFrame) return;
        Pause(true, last);
        Pause(false, now);
    }

    public void ReportPause(bool value) => Pause(value, world.Services.RealTime.SinceStart);

    public void ReportFocus(bool value)
    {
        if (HasFocus == value) return;
        HasFocus = value;
        if (!value) world.Input.ReleaseAll();
        Tell(value ? AppNotice.FocusGained : AppNotice.FocusLost);
    }

    public void ReportClosing()
    {
        if (IsClosing) return;
        IsClosing = true;
        ReportPause(true);
        Tell(AppNotice.Closing);
    }

    private void Pause(bool value, TimeSpan now)
    {
        if (IsPaused == value) return;
        IsPaused = value;
        if (value) pausedAt = now;
        else world.Delayed.CountPause(now - pausedAt);
        if (value) world.Input.ReleaseAll();
        Tell(value ? AppNotice.Paused : AppNotice.Resumed);
    }

    private void Tell(AppNotice notice)
    {
        using var scope = world.Enter();
        foreach (var listener in Delegate.EnumerateInvocationList(Noticed))
        {
            try { listener(notice); }
            catch (Exception e) { world.Log.Exception(e, listener.Target ?? this); }
        }
    }
}
