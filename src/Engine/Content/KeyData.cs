namespace Varrow.Engine;

/// <summary>How a key is reached.</summary>
public enum KeyEase : byte
{
    Soft,
    Linear,

    /// <summary>Speeds up: blows, falls.</summary>
    In,

    /// <summary>Arrives gently: wind-ups, jumps.</summary>
    Out,

    /// <summary>Shoots a tenth past the goal.</summary>
    Over,
    Step,
}

public readonly record struct KeyData(float Time, float Value, KeyEase Ease = KeyEase.Soft)
{
    public float Eased(float t) => Ease switch
    {
        KeyEase.Linear => t,
        KeyEase.In => t * t,
        KeyEase.Out => 1 - (1 - t) * (1 - t) * (1 - t),
        KeyEase.Over => 1 + (t - 1) * (t - 1) * (2.7f * (t - 1) + 1.7f),
        KeyEase.Step => t < 1 ? 0 : 1,
        _ => t * t * (3 - 2 * t),
    };

    internal void Write(BinaryWriter to)
    {
        to.Write(Time);
        to.Write(Value);
        to.Write((byte)Ease);
    }

    internal static KeyData Read(BinaryReader from) => new(from.ReadSingle(), from.ReadSingle(), (KeyEase)from.ReadByte());
}
