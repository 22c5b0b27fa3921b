namespace Varrow.Engine;

/// <summary>One playing of an animation on a track. It is only good until it is replaced: some frames later it may play something else.</summary>
public sealed class TrackEntry
{
    private int nextEvent;

    internal TrackEntry() { }

    /// <summary>Raised at the end; for a loop at the end of each pass. An entry that was replaced never completes.</summary>
    public event Action<TrackEntry>? Completed;

    /// <summary>Raised with the name of each event of the animation as its time comes.</summary>
    public event Action<TrackEntry, string>? Signalled;

    public string Name { get; private set; } = "";

    /// <summary>None when the figure lacks it: the entry then completes at once.</summary>
    public AnimationData? Animation { get; private set; }
    public int Track { get; private set; }
    public bool Loop { get; private set; }
    public float Length => Animation?.Length ?? 0;

    /// <summary>Seconds since the start of this pass. Setting it skips the events before.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = Math.Clamp(value, 0, Length);
            nextEvent = 0;
            while (Animation != null && nextEvent < Animation.Events.Length && Animation.Events[nextEvent].Time < time) nextEvent++;
        }
    }
    private float time;

    /// <summary>Played to its end and not a loop: the last pose stays.</summary>
    public bool IsDone { get; internal set; }

    internal TrackEntry Begin(string name, AnimationData? animation, int track, bool loop)
    {
        Name = name;
        Animation = animation;
        Track = track;
        Loop = loop;
        Completed = null;
        Signalled = null;
        IsDone = false;
        Time = 0;
        return this;
    }

    internal void Step(float delta) => time += delta;

    internal void Rewind() => Time = 0;

    /// <summary>To the event that was taken last, which does not come again.</summary>
    internal void StepBackTo(float eventTime) => time = eventTime;

    /// <summary>The next event that is due, or null.</summary>
    internal MotionEvent? TakeEvent()
    {
        if (Animation == null || nextEvent >= Animation.Events.Length) return null;
        var next = Animation.Events[nextEvent];
        if (next.Time > time && time < Length) return null;
        nextEvent++;
        return next;
    }

    internal void RaiseSignal(string name) => Signalled?.Invoke(this, name);
    internal void RaiseCompleted() => Completed?.Invoke(this);
}
