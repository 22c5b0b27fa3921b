namespace Varrow.Engine;

/// <summary>Random numbers from one seed: the same seed gives the same game.</summary>
public sealed class RandomSource(int seed)
{
    private readonly Random random = new(seed);

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="below"/>.</summary>
    public int Int(int from, int below) => below <= from ? from : random.Next(from, below);

    /// <summary>Both ends can come.</summary>
    public float Float(float from, float to) => from + (to - from) * (random.Next(0x1000001) / (float)0x1000000);

    public float Unit() => random.NextSingle();
}
