using System.Numerics;

namespace Varrow.Engine;

/// <summary>From a lowest to a highest value; a particle draws its own.</summary>
public readonly record struct Spread(float Min, float Max)
{
    public static implicit operator Spread(float value) => new(value, value);
    internal float Draw(RandomSource random) => Min == Max ? Min : random.Float(Min, Max);
}

public readonly record struct ParticleBurst(float Time, int Min, int Max);

/// <summary>
/// How a stream or burst of particles looks. Lengths are units of the object that carries it, angles degrees
/// counter-clockwise, 0 to the right.
/// </summary>
public sealed record ParticleData
{
    /// <summary>One of them is drawn for each particle.</summary>
    public Sprite[] Sprites { get; init; } = [];

    /// <summary>Seconds for which it emits; a loop then starts again.</summary>
    public float Duration { get; init; } = 1;
    public bool Loops { get; init; }

    /// <summary>Particles per second.</summary>
    public float Rate { get; init; }
    public ParticleBurst[] Bursts { get; init; } = [];
    public int Most { get; init; } = 100;

    /// <summary>Seconds that a particle lives.</summary>
    public Spread Life { get; init; } = 1;

    /// <summary>They start anywhere in an ellipse of these half axes.</summary>
    public Vector2 Area { get; init; }
    public Spread Direction { get; init; } = new(0, 360);
    public Spread Speed { get; init; } = 1;
    public Vector2 Gravity { get; init; }

    /// <summary>Share of the speed that is lost per second.</summary>
    public float Drag { get; init; }
    public Spread Rotation { get; init; }

    /// <summary>Degrees per second.</summary>
    public Spread Spin { get; init; }

    /// <summary>Factor of the sprite's own size, at birth and at the end.</summary>
    public Spread Size { get; init; } = 1;
    public float EndSize { get; init; } = 1;
    public Color Tint { get; init; } = Color.White;
    public Color EndTint { get; init; } = Color.White;

    /// <summary>Share of the life after which a particle begins to fade out.</summary>
    public float FadesFrom { get; init; } = 0.7f;
    public Blend Blend { get; init; }
}
