using System.Numerics;

namespace Varrow.Engine;

/// <summary>
/// A picture on an atlas page. All lengths are canvas units (100 to a world unit), y upwards.
/// The empty rim of the drawing is cut off, so what must be drawn can be smaller than <see cref="Size"/>.
/// </summary>
public sealed record Sprite
{
    public required string Name { get; init; }
    public required int Page { get; init; }

    /// <summary>Left upper and right lower corner on the page, 0 to 1, v downwards.</summary>
    public required Vector2 UvMin { get; init; }
    public required Vector2 UvMax { get; init; }

    /// <summary>The whole picture, its empty rim included: what layouts and "native size" mean.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>Where the picture is held, from its left lower corner. The middle, unless the drawing says otherwise.</summary>
    public required Vector2 Pivot { get; init; }

    /// <summary>Left lower and right upper corner of what must be drawn, seen from the pivot.</summary>
    public required Vector2 Min { get; init; }
    public required Vector2 Max { get; init; }

    /// <summary>Nine-slice: width of the left, bottom, right and top border (X, Y, Z, W). Zero: stretched as a whole.</summary>
    public Vector4 Border { get; init; }

    public bool IsSliced => Border != Vector4.Zero;

    internal void Write(BinaryWriter to)
    {
        to.Write(Name);
        to.Write((short)Page);
        to.Write(UvMin);
        to.Write(UvMax);
        to.Write(Size);
        to.Write(Pivot);
        to.Write(Min);
        to.Write(Max);
        to.Write(IsSliced);
        if (IsSliced) to.Write(Border);
    }

    internal static Sprite Read(BinaryReader from) => new()
    {
        Name = from.ReadString(),
        Page = from.ReadInt16(),
        UvMin = from.ReadVector2(),
        UvMax = from.ReadVector2(),
        Size = from.ReadVector2(),
        Pivot = from.ReadVector2(),
        Min = from.ReadVector2(),
        Max = from.ReadVector2(),
        Border = from.ReadBoolean() ? from.ReadVector4() : Vector4.Zero,
    };
}
