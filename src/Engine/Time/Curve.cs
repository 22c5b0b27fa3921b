namespace Varrow.Engine;

/// <param name="Easing">How the value is reached from the key before.</param>
public readonly record struct CurveKey(float Time, float Value, Easing Easing = Easing.OutQuad);

/// <summary>A value that changes with time as its keys say. Before the first and after the last key it stands.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public IReadOnlyList<CurveKey> Keys => keys;

    public float At(float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        var from = keys[next - 1];
        if (next == keys.Length) return from.Value;
        var to = keys[next];
        return from.Value + (to.Value - from.Value) * to.Easing.At((time - from.Time) / (to.Time - from.Time));
    }

    /// <summary>The value of the last key that has been reached.</summary>
    public float StepAt(float time)
    {
        var next = 1;
        while (next < keys.Length && keys[next].Time <= time) next++;
        return keys[next - 1].Value;
    }
}
