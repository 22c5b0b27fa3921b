namespace Varrow.Engine;

/// <summary>
/// What a clip moves. X and Y are added to where the child stands at rest, turns (degrees counter-clockwise) to its
/// rotation; scales and alpha are factors of it; a child is active while the value is above 0.
/// </summary>
public enum ClipChannel : byte { X, Y, Rotation, Scale, ScaleX, ScaleY, Alpha, Active }

/// <summary>The keys of one channel of a child, found by name; an empty name is the animator's own object.</summary>
public sealed class ClipTrack(string child, ClipChannel channel, params CurveKey[] keys)
{
    private readonly Curve curve = new(keys);

    public string Child => child;
    public ClipChannel Channel => channel;

    internal float At(float time) => channel == ClipChannel.Active ? curve.StepAt(time) : curve.At(time);
}

public sealed record AnimatorState(string Name, float Length)
{
    public bool Loops { get; init; }

    /// <summary>The state that follows by itself when this one is over.</summary>
    public string? Next { get; init; }
    public ClipTrack[] Tracks { get; init; } = [];

    /// <summary>In order of time.</summary>
    public MotionEvent[] Events { get; init; } = [];
}

/// <summary>Goes to a state when a parameter has a value (1 for a bool), from one state or from any.</summary>
public sealed record AnimatorRule(string Parameter, int Value, string To, string? From = null);

/// <summary>The states of an animator, of which the first is the one at rest, and what leads from one to another.</summary>
public sealed class AnimatorData(params AnimatorState[] states)
{
    public IReadOnlyList<AnimatorState> States => states;
    public AnimatorRule[] Rules { get; init; } = [];

    public AnimatorState? Find(string name) => Array.Find(states, state => state.Name == name);
}
