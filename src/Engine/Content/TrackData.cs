namespace Varrow.Engine;

/// <summary>What a track changes.</summary>
public enum BoneChannel : byte
{
    /// <summary>Radians, counter-clockwise.</summary>
    Turn,

    /// <summary>Canvas units, y upwards.</summary>
    X, Y,

    /// <summary>What is added to the scale of 1. Several tracks of one bone multiply.</summary>
    ScaleX, ScaleY,

    /// <summary>Number of a spare picture, or <see cref="TrackData.Own"/> or <see cref="TrackData.Hidden"/>.</summary>
    Picture,

    /// <summary>Drawn right after the bone of this number, or in its usual place: <see cref="TrackData.Own"/>.</summary>
    DrawnAfter,
}

/// <summary>The keys of one channel of one bone. All values are offsets from the figure at rest.</summary>
public sealed record TrackData(int Bone, BoneChannel Channel, KeyData[] Keys, float Gain = 1, float Delay = 0)
{
    public const int Own = -1, Hidden = -2;

    /// <summary>The value at a moment between 0 and the animation's length.</summary>
    public float At(float time, AnimationData animation)
    {
        if (Delay != 0) time = animation.Wrap(time - Delay);
        var next = 0;
        while (next < Keys.Length && Keys[next].Time <= time) next++;
        if (next == 0) return Gain * Keys[0].Value;
        var from = Keys[next - 1];
        if (next == Keys.Length && !animation.Loop) return Gain * from.Value;
        var to = next < Keys.Length ? Keys[next] : Keys[0] with { Time = animation.Length };
        var span = to.Time - from.Time;
        return Gain * (span <= 0 ? to.Value : from.Value + (to.Value - from.Value) * to.Eased((time - from.Time) / span));
    }

    /// <summary>The number chosen at a moment, for <see cref="BoneChannel.Picture"/> and <see cref="BoneChannel.DrawnAfter"/>.</summary>
    public int ChoiceAt(float time, AnimationData animation)
    {
        if (Delay != 0) time = animation.Wrap(time - Delay);
        var choice = Own;
        foreach (var key in Keys)
        {
            if (key.Time > time) break;
            choice = (int)key.Value;
        }
        return choice;
    }

    internal void Write(BinaryWriter to, List<KeyData[]> keys)
    {
        to.Write((short)Bone);
        to.Write((byte)Channel);
        to.Write((short)keys.IndexOf(Keys));
        to.Write(Gain);
        to.Write(Delay);
    }

    internal static TrackData Read(BinaryReader from, KeyData[][] keys) =>
        new(from.ReadInt16(), (BoneChannel)from.ReadByte(), keys[from.ReadInt16()], from.ReadSingle(), from.ReadSingle());
}
