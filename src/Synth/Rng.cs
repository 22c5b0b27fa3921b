namespace Varrow.Synth;

/// <summary>Deterministic random numbers: the same text gives the same sound in every build.</summary>
internal struct Rng
{
    private ulong state;

    public Rng(ulong seed)
    {
        state = seed * 0x9E3779B97F4A7C15UL + 0x1234567UL;
        Next();
        Next();
    }

    public static ulong Hash(string text)
    {
        var hash = 14695981039346656037UL;
        foreach (var c in text) hash = (hash ^ c) * 1099511628211UL;
        return hash;
    }

    /// <summary>From 0 to 1.</summary>
    public double Next()
    {
        state ^= state << 13;
        state ^= state >> 7;
        state ^= state << 17;
        return (state >> 11) * (1.0 / 9007199254740992.0);
    }

    /// <summary>From -1 to 1.</summary>
    public double Signed() => Next() * 2 - 1;

    public ulong Seed() => (ulong)(Next() * 1e9);
}
