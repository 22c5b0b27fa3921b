namespace Varrow.Battle;

/// <summary>Lets music step back quickly for what matters more, and return slowly.</summary>
internal sealed class MusicDucking
{
    private const float DownSeconds = 0.08f, UpSeconds = 0.4f;

    private float deepest, depth;       // decibels

    /// <summary>Answers with the factor for the music's volume.</summary>
    public float Step(float wanted, float seconds)
    {
        if (wanted >= depth)
        {
            deepest = wanted;
            depth = Math.Min(wanted, depth + deepest * seconds / DownSeconds);
        }
        else depth = Math.Max(wanted, depth - deepest * seconds / UpSeconds);
        return MathF.Pow(10, -depth / 20);
    }
}
