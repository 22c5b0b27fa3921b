namespace Varrow.Rules;

/// <summary>Measures the time between the last moment of play and the return.</summary>
public sealed class OfflineGroup : DataGroup
{
    private const float NoteInterval = 5;

    private readonly LongData mLastLocalSecondsUpdated;
    private readonly LongData mLastServerSecondUpdated;
    private float mSecondsElapsed;
    private float mOfflineSeconds;

    public OfflineGroup(int id) : base(id)
    {
        mLastLocalSecondsUpdated = addData(new LongData(0));
        mLastServerSecondUpdated = addData(new LongData(1));
    }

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
        var seconds = mOfflineSeconds;
        if (pFlush) mOfflineSeconds = 0;
        return seconds;
    }

    public void refreshOfflineSeconds() => mOfflineSeconds += calcOfflineSeconds();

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
        refreshOfflineSeconds();
    }
}
