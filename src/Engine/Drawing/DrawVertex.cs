using System.Numerics;
using System.Runtime.InteropServices;

namespace Varrow.Engine;

/// <summary>What the shader makes of a quad.</summary>
public enum DrawKind : byte
{
    /// <summary>Colours from the page.</summary>
    Picture,

    /// <summary>A distance field: the tint inside, <see cref="DrawVertex.Fill"/> as outline.</summary>
    Letter,

    /// <summary>The tint alone.</summary>
    Plain,
}

public enum Blend : byte { Normal, Additive }

/// <summary>
/// A corner of a quad, as the shader reads it. Position in pixels of the window, origin in the lower left corner.
/// Grey and fill strength are 0 to 255. <see cref="Rim"/> is the width of a letter's outline: 255 is all that the
/// distance field can show.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct DrawVertex
{
    public Vector2 Position;
    public Vector2 Uv;
    public Color Tint;
    public Color Fill;
    public byte Grey, FillStrength, Rim;
    private byte kind;

    private const byte AdditiveBit = 128;

    public DrawKind Kind
    {
        readonly get => (DrawKind)(kind & ~AdditiveBit);
        set => kind = (byte)((kind & AdditiveBit) | (byte)value);
    }

    public Blend Blend
    {
        readonly get => kind >= AdditiveBit ? Blend.Additive : Blend.Normal;
        set => kind = (byte)((byte)Kind | (value == Blend.Additive ? AdditiveBit : 0));
    }

    /// <summary>Whether it takes more than the page's colours and the tint.</summary>
    public readonly bool HasEffects => (Grey | FillStrength | kind) != 0;

    /// <summary>A corner without its place: copy it for every corner of the quad.</summary>
    public static DrawVertex From(in DrawStyle style, DrawKind kind = DrawKind.Picture) => new()
    {
        Tint = style.Tint,
        Fill = style.Fill,
        Grey = ToByte(style.Grey),
        FillStrength = ToByte(style.FillStrength),
        Kind = kind,
        Blend = style.Blend,
    };

    private static byte ToByte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
