using System.Numerics;

namespace Varrow.Engine;

/// <summary>A letter as a distance field. Lengths are parts of the font's size, y upwards, from the pen on the baseline.</summary>
public sealed record Glyph
{
    public required char Char { get; init; }
    public required float Advance { get; init; }

    /// <summary>The quad to draw. It includes room for an outline; empty for a space.</summary>
    public Vector2 Min { get; init; }
    public Vector2 Max { get; init; }

    /// <summary>Left upper and right lower corner on the font's page, 0 to 1, v downwards.</summary>
    public Vector2 UvMin { get; init; }
    public Vector2 UvMax { get; init; }

    /// <summary>Accented letters stand as close to their neighbours as this one.</summary>
    public char KernAs { get; init; }

    public bool IsVisible => Max.X > Min.X;

    internal void Write(BinaryWriter to)
    {
        to.Write((ushort)Char);
        to.Write((ushort)KernAs);
        to.Write(Advance);
        to.Write(Min);
        to.Write(Max);
        to.Write(UvMin);
        to.Write(UvMax);
    }

    internal static Glyph Read(BinaryReader from) => new()
    {
        Char = (char)from.ReadUInt16(),
        KernAs = (char)from.ReadUInt16(),
        Advance = from.ReadSingle(),
        Min = from.ReadVector2(),
        Max = from.ReadVector2(),
        UvMin = from.ReadVector2(),
        UvMax = from.ReadVector2(),
    };
}
