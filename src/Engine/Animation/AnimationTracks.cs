namespace Varrow.Engine;

/// <summary>
/// The animations that a skeleton plays, one after another on each track. What runs on a higher track is added to the ones
/// below.
/// </summary>
public sealed class AnimationTracks
{
    private sealed class Track
    {
        public TrackEntry? Current;
        public readonly Queue<TrackEntry> Next = [];
    }

    /// <summary>How many replaced entries wait for their next use.</summary>
    private const int MostSpare = 8;

    private readonly List<Track> tracks = [];
    private readonly Stack<TrackEntry> spare = [];

    /// <summary>Replaced since the last frame began: whoever is told of them just now may still look at them.</summary>
    private readonly Stack<TrackEntry> replaced = [];
    private readonly HashSet<string> missing = [];
    private readonly Log log;
    private float timeScale = 1;
    private bool isHalted;

    internal AnimationTracks(Log log) => this.log = log;

    /// <summary>Raised after the entry's own callbacks, for every entry.</summary>
    public event Action<TrackEntry>? Completed;
    public event Action<TrackEntry, string>? Signalled;

    public SkeletonData? Data { get; private set; }

    /// <summary>Multiplies with the skeleton's own time scale.</summary>
    public float TimeScale
    {
        get => timeScale;
        set
        {
            timeScale = value;
            if (value == 0) Halt();
        }
    }

    internal int TrackCount => tracks.Count;

    /// <summary>Counts the starts, and the seconds in which the last one takes over from the pose before.</summary>
    internal int Changes { get; private set; }
    internal float Blend { get; private set; }

    /// <summary>Plays the animations of another figure from now on.</summary>
    internal void Use(SkeletonData? data)
    {
        Clear();
        Data = data;
        missing.Clear();
    }

    public TrackEntry? Current(int track = 0) => track < tracks.Count ? tracks[track].Current : null;

    /// <summary>Starts an animation at once. What played or waited on the track is dropped.</summary>
    public TrackEntry Set(int track, string name, bool loop)
    {
        var entry = Make(track, name, loop);
        var place = Place(track);
        DropNext(place);
        Begin(place, entry);
        return entry;
    }

    /// <summary>Starts an animation when the current one, or the current pass of a loop, is over.</summary>
    public TrackEntry Queue(int track, string name, bool loop)
    {
        var entry = Make(track, name, loop);
        var place = Place(track);
        if (place.Current == null) Begin(place, entry);
        else place.Next.Enqueue(entry);
        return entry;
    }

    public void Clear(int track)
    {
        if (track >= tracks.Count) return;
        DropNext(tracks[track]);
        if (tracks[track].Current is not { } last) return;
        Drop(last);
        tracks[track].Current = null;
        NoteChange(AnimationData.UsualBlend);
    }

    public void Clear()
    {
        for (var i = 0; i < tracks.Count; i++) Clear(i);
    }

    /// <summary>Time stands from now on: whoever says so in an event stays at that event.</summary>
    internal void Halt() => isHalted = true;

    internal void Advance(float delta)
    {
        isHalted = false;
        while (replaced.TryPop(out var entry)) spare.Push(entry);
        for (var i = 0; i < tracks.Count; i++) Advance(tracks[i], delta);
    }

    private void Advance(Track track, float delta)
    {
        while (track.Current is { } entry)
        {
            if (entry.IsDone)
            {
                if (!track.Next.TryDequeue(out var next)) return;
                Begin(track, next);
                continue;
            }
            entry.Step(delta);
            while (entry.TakeEvent() is { } due)
            {
                entry.RaiseSignal(due.Name);
                Signalled?.Invoke(entry, due.Name);
                if (track.Current != entry) return;
                if (!isHalted) continue;
                entry.StepBackTo(due.Time);
                return;
            }
            if (entry.Time < entry.Length) return;

            delta = entry.Time - entry.Length;
            if (entry.Loop && entry.Length > 0 && track.Next.Count == 0) entry.Rewind();
            else
            {
                entry.IsDone = true;
                entry.Time = entry.Length;
            }
            entry.RaiseCompleted();
            Completed?.Invoke(entry);
            if (track.Current != entry) return;
        }
    }

    private TrackEntry Make(int track, string name, bool loop)
    {
        var animation = Data?.FindAnimation(name);
        if (animation == null && missing.Add(name)) log.Warning($"{Data?.Name ?? "A skeleton without a figure"} has no animation \"{name}\".");
        return (spare.TryPop(out var entry) ? entry : new TrackEntry()).Begin(name, animation, track, loop);
    }

    private void Drop(TrackEntry entry)
    {
        if (spare.Count + replaced.Count < MostSpare) replaced.Push(entry);
    }

    private void DropNext(Track track)
    {
        while (track.Next.TryDequeue(out var entry)) Drop(entry);
    }

    private Track Place(int track)
    {
        while (tracks.Count <= track) tracks.Add(new Track());
        return tracks[track];
    }

    private void Begin(Track track, TrackEntry entry)
    {
        // One pass after another of the same animation flows on as it is.
        var goesOn = track.Current is { IsDone: true } last && last.Animation == entry.Animation;
        if (track.Current != null) Drop(track.Current);
        track.Current = entry;
        NoteChange(goesOn ? 0 : entry.Animation?.Blend ?? AnimationData.UsualBlend);
    }

    private void NoteChange(float blend)
    {
        Changes++;
        Blend = blend;
    }
}
