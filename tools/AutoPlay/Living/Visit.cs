namespace Varrow.AutoPlay;

/// <summary>What a player found to do when he came.</summary>
public sealed class Visit
{
    private float idle;

    /// <summary>Buildings that were ready.</summary>
    public int Finished { get; set; }

    /// <summary>Loads, gifts and rewards that waited.</summary>
    public int Collected { get; set; }

    /// <summary>What he has set going, and what he has bought for good.</summary>
    public int Started { get; set; }

    /// <summary>Seconds of battle in which he could buy nothing.</summary>
    public float LongestWait { get; private set; }

    public int Deeds => Finished + Collected + Started;

    public void Note(float seconds, bool hasBought)
    {
        idle = hasBought ? 0 : idle + seconds;
        LongestWait = Math.Max(LongestWait, idle);
    }
}
