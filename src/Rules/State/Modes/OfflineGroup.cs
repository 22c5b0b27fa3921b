namespace Varrow.Rules;

/// <summary>Measures the time between the last moment of play and the return, and remembers what is not paid for it yet.</summary>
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

    /// <summary>Seconds since the last note. The server's clock wins where both runs have heard it.</summary>
    public float calcOfflineSeconds()
    {
        var local = 0L;
        if (mLastLocalSecondsUpdated.getValue() is > 0 and var lastLocal)
        {
            var now = Time.getSecondsSinceBoot();
            mLastLocalSecondsUpdated.setValue(now);
            local = Math.Max(0, now - lastLocal);
        }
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

    public void refreshOfflineSeconds() => mOfflineSeconds.addValue(calcOfflineSeconds());

    /// <summary>Notes every few seconds that the game is being played.</summary>
    public void onManagedUpdated(float pSecondsElapsed)
    {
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
