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
    private TimeSpan pausedAt;

    public event Action<AppNotice>? Noticed;

    public bool IsPaused { get; private set; }
    public bool HasFocus { get; private set; } = true;
    public bool IsClosing { get; private set; }

    public void ReportPause(bool value)
    {
        if (IsPaused == value) return;
        IsPaused = value;
        var now = world.Services.RealTime.SinceStart;
        if (value) pausedAt = now;
        else world.Delayed.CountPause(now - pausedAt);
        if (value) world.Input.ReleaseAll();
        Tell(value ? AppNotice.Paused : AppNotice.Resumed);
    }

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
