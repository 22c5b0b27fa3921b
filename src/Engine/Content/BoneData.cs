using System.Numerics;

namespace Varrow.Engine;

/// <summary>A joint and what hangs on it. Bones without a picture mark places, such as where shots start.</summary>
public sealed record BoneData
{
    public required string Name { get; init; }

    /// <summary>Number of the parent bone; -1 for the root.</summary>
    public required int Parent { get; init; }

    /// <summary>The joint at rest, in the figure's space.</summary>
    public required Vector2 Joint { get; init; }

    /// <summary>The frame around its picture at rest, in the figure's space; empty without a picture.</summary>
    public Vector2 Min { get; init; }
    public Vector2 Max { get; init; }

    /// <summary>Feet stand on the ground by themselves; legs follow them. A turned foot stands on its toe or heel.</summary>
    public bool IsFoot { get; init; }

    /// <summary>Set for loose parts, which swing by themselves.</summary>
    public SwingData? Swing { get; init; }

    public Vector2 Middle => (Min + Max) / 2;

    internal void Write(BinaryWriter to)
    {
        to.Write(Name);
        to.Write((short)Parent);
        to.Write(Joint);
        to.Write(Min);
        to.Write(Max);
        to.Write(IsFoot);
        to.Write(Swing != null);
        Swing?.Write(to);
    }

    internal static BoneData Read(BinaryReader from) => new()
    {
        Name = from.ReadString(),
        Parent = from.ReadInt16(),
        Joint = from.ReadVector2(),
        Min = from.ReadVector2(),
        Max = from.ReadVector2(),
        IsFoot = from.ReadBoolean(),
        Swing = from.ReadBoolean() ? SwingData.Read(from) : null,
    };
}
