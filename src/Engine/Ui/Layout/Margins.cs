/*
 * Holds the four distances that layout groups take off their room and add to their preferred
 * sizes, summed per axis.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>Room kept free inside a rectangle.</summary>
public readonly record struct Margins(float Left, float Top, float Right, float Bottom)
{
    public Margins(float all) : this(all, all, all, all) { }
    public Margins(float horizontal, float vertical) : this(horizontal, vertical, horizontal, vertical) { }

    public Vector2 Sum => new(Left + Right, Top + Bottom);
}
