namespace Varrow.Rules;

/// <summary>
/// Measures the time away, and remembers what is not paid for it yet. Away is whoever fights in no mode for longer than a short break, whether the
/// game was closed or minimised or stood in a lesson. Moments of a fight are noted; the time between two of them counts once, with the second.
/// </summary>
public sealed class OfflineGroup : DataGroup
{
    private const float NoteInterval = 5;

    private readonly LongData mLastLocalSecondsUpdated;
    private readonly LongData mLastServerSecondUpdated;

    // Saved with the moments above: a game that is killed before it pays does so in its next run.
    private readonly FloatData mOfflineSeconds;
    private readonly BigNumberData mOwedGold;
    private readonly BigNumberData mStakedGold;
    private float mSecondsElapsed;

    public OfflineGroup(int id) : base(id)
    {
        mLastLocalSecondsUpdated = addData(new LongData(0));
        mLastServerSecondUpdated = addData(new LongData(1));
        mOfflineSeconds = addData(new FloatData(2));
        mOwedGold = addData(new BigNumberData(3));
        mStakedGold = addData(new BigNumberData(4));
    }

    /// <summary>Gold for the time away that the player has not taken yet.</summary>
    public BigNumberAlpha owedGold { get => mOwedGold.GetValue(); set => mOwedGold.SetValue(value); }

    /// <summary>Taken for a video that still runs. A game that ends meanwhile owes it again.</summary>
    public BigNumberAlpha stakedGold { get => mStakedGold.GetValue(); set => mStakedGold.SetValue(value); }

    private static TimeManager Time => TGame.newInstance().getTimeManager();

    /// <summary>By the machine's steady clock; 0 before the first note.</summary>
    private long secondsSinceNote => mLastLocalSecondsUpdated.getValue() is > 0 and var last ? Math.Max(0, Time.getSecondsSinceBoot() - last) : 0;

    /// <summary>Seconds since the last note. The server's clock wins where both runs have heard it.</summary>
    public float calcOfflineSeconds()
    {
        var local = secondsSinceNote;
        if (mLastLocalSecondsUpdated.getValue() > 0) mLastLocalSecondsUpdated.setValue(Time.getSecondsSinceBoot());
        // Time that was counted or played without the server must not come again with its next answer: then no last one is known.
        var (server, lastServer) = (Time.getCurrentServerSeconds(), mLastServerSecondUpdated.getValue());
        mLastServerSecondUpdated.setValue(server);
        mLastServerSecondUpdated.save();
        return server > 0 && lastServer > 0 ? Math.Max(0, server - lastServer) : local;
    }

    public float getOfflineSeconds(bool pFlush)
    {
        var seconds = mOfflineSeconds.getValue();
        if (pFlush) mOfflineSeconds.setValue(0);
        return seconds;
    }

    /// <summary>Gold goes with the journey that has earned it.</summary>
    public void forget()
    {
        mOfflineSeconds.setValue(0);
        owedGold = stakedGold = BigNumberAlpha.Zero;
    }

    public void refreshOfflineSeconds() => mOfflineSeconds.addValue(calcOfflineSeconds());

    /// <summary>In each frame of a fight. Notes it every few seconds, and counts the time for which it has stood.</summary>
    public void onManagedUpdated(float pSecondsElapsed)
    {
        if (secondsSinceNote > Constants.MIN_TIME_CHECK_OFFLINE) refreshOfflineSeconds();
        mSecondsElapsed += pSecondsElapsed;
        if (mSecondsElapsed <= NoteInterval) return;
        mSecondsElapsed = 0;
        mLastLocalSecondsUpdated.setValue(Time.getSecondsSinceBoot());
        mLastServerSecondUpdated.setValue(Time.getCurrentServerSeconds());
        save();
    }

    public override void postLoad()
    {
        base.postLoad();
        if (stakedGold.HasValue()) owedGold += stakedGold;
        stakedGold = BigNumberAlpha.Zero;
        refreshOfflineSeconds();
    }
}
