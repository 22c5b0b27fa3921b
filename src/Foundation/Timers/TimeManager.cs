using System.Globalization;

namespace Varrow.Foundation;

/// <summary>
/// Tells the countdowns how much time has passed, and what time the server has. Both count from day zero, the first
/// of January 2017; neither follows the machine's clock once the game runs.
/// </summary>
public sealed class TimeManager
{
    private const float NoteInterval = 10;
    private const float FirstRetryDelay = 5;
    private const float LongestRetryDelay = 600;

    private static readonly string[] ServerFormats = ["yyyy-MM-dd'T'HH:mm:ss.FFFFFFFK", "yyyy-MM-dd HH:mm:ss.FFFFFFFK"];
    private static readonly DateTime LatestPlausible = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly DateTime mDayZero = SteadyClock.DayZero;
    private readonly SteadyClock clock;
    private readonly FetchTask mServerTimeFetchTask;
    private string address = "";
    private long? mServerTimeOffset;
    private bool mTimeServerFetched;
    private float sinceNote;
    private float retryDelay = FirstRetryDelay;
    private float untilRetry;

    public TimeManager(TGame pTGame)
    {
        clock = new SteadyClock(pTGame.World.Services);
        mServerTimeFetchTask = FetchTask.create(pTGame, onServerTimeFetchResult, null);
    }

    /// <summary>An address that answers with the current UTC in ISO 8601. Nothing in the game calls this, and without an address the server's time stays unknown.</summary>
    public void setServerAddress(string pAddress)
    {
        address = pAddress;
        mServerTimeFetchTask.setAddress(pAddress);
        syncTimeServer();
    }

    public void syncTimeServer()
    {
        if (mTimeServerFetched || address.Length == 0 || untilRetry > 0 || mServerTimeFetchTask.isLoading()) return;
        untilRetry = retryDelay;
        retryDelay = Math.Min(retryDelay * 2, LongestRetryDelay);
        mServerTimeFetchTask.sendData("");
    }

    /// <summary>Counts on while the game is closed and the machine is off; no change of its clock shows while the game runs.</summary>
    public long getMillisSinceBoot() => (long)(clock.Now - mDayZero).TotalMilliseconds;
    public long getSecondsSinceBoot() => getMillisSinceBoot() / TimeUtils.MILLISECONDS_PER_SECOND;

    /// <summary>Seconds since day zero on the server; 0 while they are unknown, and then it asks for them.</summary>
    public long getCurrentServerSeconds()
    {
        if (mTimeServerFetched) return (getMillisSinceBoot() + mServerTimeOffset!.Value) / TimeUtils.MILLISECONDS_PER_SECOND;
        syncTimeServer();
        return 0;
    }

    /// <summary>The current UTC: the server's if it has answered in this run, else the machine's.</summary>
    public DateTime getNow() => mServerTimeOffset is { } offset ? clock.Now.AddMilliseconds(offset) : clock.Utc;

    public void onApplicationFocus(bool pFocus)
    {
        mTimeServerFetched = false;
        if (!pFocus) return;
        retryDelay = FirstRetryDelay;
        untilRetry = 0;
        syncTimeServer();
    }

    internal void update(float pSecondsElapsed)
    {
        untilRetry -= pSecondsElapsed;
        sinceNote += pSecondsElapsed;
        if (sinceNote < NoteInterval) return;
        sinceNote = 0;
        clock.Note();
    }

    private void onServerTimeFetchResult(string pReturnValue)
    {
        if (!DateTime.TryParseExact(pReturnValue.Trim(), ServerFormats, CultureInfo.InvariantCulture,
                DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var server)) return;
        if (server < mDayZero || server > LatestPlausible) return;
        mServerTimeOffset = (long)(server - clock.Now).TotalMilliseconds;
        mTimeServerFetched = true;
        retryDelay = FirstRetryDelay;
    }
}
