namespace Varrow.Engine;

public readonly record struct AnimationEvent(float Time, string Name);

public sealed record AnimationData
{
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public required float Length { get; init; }
    public required bool Loop { get; init; }

    /// <summary>Way per loop in canvas units at which standing feet do not slide; 0 for what stays in place.</summary>
    public float Travel { get; init; }

    /// <summary>Seconds over which the pose before is blended in.</summary>
    public float BlendIn { get; init; }
    public required TrackData[] Tracks { get; init; }

    /// <summary>In order of time.</summary>
    public required AnimationEvent[] Events { get; init; }

    /// <summary>A moment of the animation: loops start again, others stay at their end.</summary>
    public float Wrap(float time) => Loop ? time - Length * MathF.Floor(time / Length) : Math.Clamp(time, 0, Length);

    internal void Write(BinaryWriter to, List<KeyData[]> keys)
    {
        to.Write(Name);
        to.Write(Length);
        to.Write(Loop);
        to.Write(Travel);
        to.Write(BlendIn);
        to.WriteAll(Tracks, t => t.Write(to, keys));
        to.WriteAll(Events, e => { to.Write(e.Time); to.Write(e.Name); });
    }

    internal static AnimationData Read(BinaryReader from, KeyData[][] keys) => new()
    {
        Name = from.ReadString(),
        Length = from.ReadSingle(),
        Loop = from.ReadBoolean(),
        Travel = from.ReadSingle(),
        BlendIn = from.ReadSingle(),
        Tracks = from.ReadAll(f => TrackData.Read(f, keys)),
        Events = from.ReadAll(f => new AnimationEvent(f.ReadSingle(), f.ReadString())),
    };
}
