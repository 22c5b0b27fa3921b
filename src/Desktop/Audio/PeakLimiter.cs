namespace Varrow.Desktop;

/// <summary>Keeps the sum of all sounds below the ceiling. It looks one block ahead, so peaks are turned down, never cut.</summary>
internal sealed class PeakLimiter(int blockLength)
{
    private const float Ceiling = 0.891f;       // -1 dB
    private const float Recovery = 0.01f;       // of the gain for each block

    private readonly float[] waiting = new float[blockLength];
    private float waitingGain = 1;              // what the waiting block needs
    private float gain = 1;

    /// <summary>Takes a block and puts the one before in its place.</summary>
    public void Process(Span<float> block)
    {
        var peak = 0f;
        foreach (var sample in block) peak = Math.Max(peak, Math.Abs(sample));
        var nextGain = peak > Ceiling ? Ceiling / peak : 1;
        // Both ends of the ramp are low enough for the waiting block, and its end for the next one too.
        var end = Math.Min(Math.Min(waitingGain, nextGain), gain + Recovery);
        var step = (end - gain) / block.Length;
        for (var i = 0; i < block.Length; i++)
        {
            (waiting[i], block[i]) = (block[i], waiting[i] * gain);
            gain += step;
        }
        gain = end;
        waitingGain = nextGain;
    }
}
