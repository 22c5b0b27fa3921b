namespace Varrow.Engine;

/// <summary>
/// Moves an object and its children as named states say. Parameters take effect inside the call that sets them. When the
/// object is deactivated, everything goes back to rest.
/// </summary>
public sealed class Animator : Component, IAnimated
{
    private readonly Dictionary<string, int> parameters = [];
    private readonly Dictionary<string, AnimatorTarget?> targets = [];
    private AnimatorState? state;
    private float time;
    private int nextEvent;
    private bool isOver;

    public AnimatorData? Data { get; set; }

    /// <summary>Runs on while the engine's time scale is 0.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Raised with the name of each event of a clip as its time comes.</summary>
    public event Action<string>? Signalled;

    public string State => Current?.Name ?? "";

    /// <summary>Seconds that the current state takes.</summary>
    public float StateLength => Current?.Length ?? 0;

    private AnimatorState? Current => state ?? Data?.States[0];

    public int GetInteger(string name) => parameters.GetValueOrDefault(name);
    public void SetInteger(string name, int value)
    {
        parameters[name] = value;
        Decide();
    }

    public void SetBool(string name, bool value) => SetInteger(name, value ? 1 : 0);

    /// <summary>Goes to a state at once. One that is still playing goes on; one that is over starts again.</summary>
    public void Play(string name)
    {
        if (Data?.Find(name) is not { } found) World.Log.Warning($"{Object} has no animator state \"{name}\".");
        else if (found != state || isOver) Enter(found);
    }

    /// <summary>Back to the first state, the pose at rest and parameters of 0.</summary>
    public void Rebind()
    {
        parameters.Clear();
        foreach (var target in targets.Values) target?.Restore();
        targets.Clear();
        state = null;
        if (IsRunning && Data != null) Enter(Data.States[0]);
    }

    protected internal override void OnEnable()
    {
        if (state == null && Data != null) Enter(Data.States[0]);
    }

    protected internal override void OnDisable()
    {
        if (!Object.IsActiveInScene && !Object.IsLeaving) Rebind();
    }

    public void Animate(float delta)
    {
        if (state == null || isOver) return;
        time += IsUnscaled ? World.Clock.UnscaledDelta : delta;
        while (true)
        {
            var playing = state;
            if (!RaiseEvents(playing)) return;
            if (time < playing.Length) break;
            if (playing.Loops && playing.Length > 0)
            {
                time -= playing.Length;
                nextEvent = 0;
                continue;
            }
            if (playing.Next != null && Data?.Find(playing.Next) is { } next)
            {
                var late = time - playing.Length;
                Enter(next);
                time = late;
                if (next.Length <= 0) return;
                continue;
            }
            time = playing.Length;
            isOver = true;
            break;
        }
        Pose();
    }

    /// <summary>False when a listener changed the state.</summary>
    private bool RaiseEvents(AnimatorState playing)
    {
        while (nextEvent < playing.Events.Length && playing.Events[nextEvent].Time <= time)
        {
            Signalled?.Invoke(playing.Events[nextEvent++].Name);
            if (state != playing || nextEvent == 0) return false;
        }
        return true;
    }

    private void Decide()
    {
        if (Data == null) return;
        var current = Current;
        foreach (var rule in Data.Rules)
        {
            if (rule.From != null && rule.From != current?.Name || GetInteger(rule.Parameter) != rule.Value) continue;
            if (rule.To != state?.Name && Data.Find(rule.To) is { } next) Enter(next);
            return;
        }
    }

    private void Enter(AnimatorState next)
    {
        foreach (var target in targets.Values) target?.Restore();
        state = next;
        time = 0;
        nextEvent = 0;
        isOver = false;
        Pose();
    }

    private void Pose()
    {
        foreach (var track in state!.Tracks) Find(track.Child)?.Apply(track.Channel, track.At(time));
    }

    private AnimatorTarget? Find(string child)
    {
        if (targets.TryGetValue(child, out var known)) return known;
        var item = child == "" ? Object : Object.FindBelow(child);
        if (item == null) World.Log.Warning($"{Object} has no child \"{child}\" to move.");
        return targets[child] = item == null ? null : new AnimatorTarget(item, ChannelsOf(child));
    }

    private uint ChannelsOf(string child)
    {
        var channels = 0u;
        foreach (var each in Data!.States)
            foreach (var track in each.Tracks)
                if (track.Child == child) channels |= 1u << (int)track.Channel;
        return channels;
    }
}
