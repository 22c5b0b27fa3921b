namespace Varrow.Engine;

/// <summary>
/// What a routine can yield: null for the next frame, one of these, another routine, or the steps of one
/// (<see cref="System.Collections.IEnumerator"/>). A wait holds no state of its own and may be used again.
/// </summary>
public sealed class Wait
{
    internal enum Kind { Scaled, Unscaled, Condition, EndOfFrame }

    internal readonly Kind Type;
    internal readonly float Length;
    internal readonly Func<bool>? Condition;

    internal bool IsTimed => Type is Kind.Scaled or Kind.Unscaled;

    private Wait(Kind type, float length = 0, Func<bool>? condition = null) => (Type, Length, Condition) = (type, length, condition);

    public static readonly Wait EndOfFrame = new(Kind.EndOfFrame);

    /// <summary>Seconds of scaled time.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Scaled, seconds);

    /// <summary>Seconds that run on while the time scale is 0.</summary>
    public static Wait RealSeconds(float seconds) => new(Kind.Unscaled, seconds);

    /// <summary>Asked once per frame.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, 0, condition);
}
