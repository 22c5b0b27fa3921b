namespace Varrow.Engine;

/// <summary>How a key is reached from the one before.</summary>
public enum KeyEase : byte { Soft, Linear, In, Out, Over, Step }

/// <summary>What a track moves. Offsets are in drawing units (200 to a world unit, y downwards), turns clockwise in degrees.</summary>
public enum MotionChannel : byte { Turn, X, Y, Scale, ScaleX, ScaleY, Squash, Show, Order }

public readonly record struct MotionKey(float Time, float Value, KeyEase Ease = KeyEase.Soft);

public readonly record struct MotionEvent(float Time, string Name);

/// <summary>
/// The keys of one channel of one bone. Values of <see cref="MotionChannel.Show"/> are <see cref="OwnPicture"/>,
/// <see cref="Hidden"/> or the number of a spare picture; those of <see cref="MotionChannel.Order"/> the number of the
/// bone after which this one is drawn, or <see cref="OwnPlace"/>.
/// </summary>
public sealed record MotionTrack(int Bone, MotionChannel Channel, MotionKey[] Keys)
{
    public const int OwnPicture = -1, Hidden = -2, OwnPlace = -1;

    /// <summary>Factor of all values.</summary>
    public float Gain { get; init; } = 1;

    /// <summary>Seconds by which it runs behind.</summary>
    public float Delay { get; init; }
}

/// <summary>A named movement of a figure. Without tracks it still has its length and its events.</summary>
public sealed class AnimationData(string name, float length)
{
    public const float UsualBlend = 0.08f;

    public string Name { get; } = name;
    public float Length { get; } = length;

    /// <summary>Its end flows into its beginning.</summary>
    public bool Loops { get; init; }

    /// <summary>Way per loop in drawing units.</summary>
    public float Travel { get; init; }

    /// <summary>Seconds in which the pose before gives way to this animation.</summary>
    public float Blend { get; init; } = IsSudden(name) ? 0 : UsualBlend;

    public MotionTrack[] Tracks { get; init; } = [];

    /// <summary>In order of time.</summary>
    public MotionEvent[] Events { get; init; } = [];

    private static bool IsSudden(string name) =>
        name.Equals("gethit", StringComparison.OrdinalIgnoreCase) || name is "die" or "jumpin";
}
