using System.Numerics;

namespace Varrow.Engine;

/// <summary>A living particle. It can be read, changed and written back.</summary>
public struct Particle
{
    /// <summary>In the world.</summary>
    public Vector2 Position, Velocity;

    /// <summary>Seconds: what is left, and what it was born with.</summary>
    public float LifeLeft, Life;
    public float Size, Rotation, Spin;
    public int Sprite;
}
