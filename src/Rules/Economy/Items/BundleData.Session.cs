namespace Varrow.Rules;

// Sessions begin and end at midnight by the server's clock, or with their event.
public sealed partial class BundleData
{
    private const int DaysOfWeekend = 2;

    /// <summary>Ends that lie closer together belong to the same session: an event's end is told as a countdown.</summary>
    private const int SameSession = TimeUtils.SECONDS_PER_HOUR;

    public static DateTime? Now => ServerManager.GetCurrentTime();

    public long GetCurrentSessonCountdown() => mCurrentSessonTimer.getRemainSeconds();
    public long GetNextSessonCountdown() => mNextSessonTimer.getRemainSeconds();

    /// <summary>Seconds for which the shop goes on offering it.</summary>
    public long GetRemainingBuyableDuration() =>
        HasVisibleDuration() ? Math.Min(GetCurrentSessonCountdown(), mShowingTimer.getRemainSeconds()) : GetCurrentSessonCountdown();

    /// <summary>0 between two sessions.</summary>
    public long GetSecondsTillCurSessonEnd()
    {
        if (Now is not { } now) return 0;
        var endOfWeek = EndOfWeek(now);
        return baseData.VisibleCondition switch
        {
            IDs.VISIBLE_IF_DAILY => Seconds(now.Date.AddDays(1) - now),
            IDs.VISIBLE_IF_WEEKLY => Seconds(endOfWeek - now),
            IDs.VISIBLE_IF_MONTHLY => Seconds(TimeHelper.GetEndTimeOfMonth(now) - now),
            IDs.VISIBLE_IF_WEEKEN when now >= endOfWeek.AddDays(-DaysOfWeekend) => Seconds(endOfWeek - now),
            IDs.VISIBLE_IF_EVENT when ServerManager.GetCountdownToNextEvent(baseData.EventType) <= 0 =>
                Seconds(TimeSpan.FromSeconds(ServerManager.GetCountdownOfEvent(baseData.EventType))),
            _ => 0,
        };
    }

    public long GetSecondsTillNextSessonStart() => baseData.VisibleCondition switch
    {
        IDs.VISIBLE_IF_WEEKEN when Now is { } now => Seconds(EndOfWeek(now).AddDays(-DaysOfWeekend) - now),
        IDs.VISIBLE_IF_EVENT => Seconds(TimeSpan.FromSeconds(ServerManager.GetCountdownToNextEvent(baseData.EventType))),
        _ => GetSecondsTillCurSessonEnd(),      // one follows the other
    };

    /// <summary>Begins a session, or goes on with the one that was begun before the game was closed.</summary>
    public void StartSession()
    {
        var seconds = GetSecondsTillCurSessonEnd();
        if (seconds <= 0)
        {
            EndSesson();
            return;
        }
        var end = Now!.Value.ConvertToTimestamp() + seconds;
        var isNew = Math.Abs(end - mSessonEnd.getValue()) >= SameSession;
        mSessonEnd.setValue(end);
        mCurrentSessonTimer.setTaskFinishListener((_, _) => EndSesson());
        mCurrentSessonTimer.start(seconds);
        if (!isNew) return;
        ResetSessonBuyCount();
        StartShowingItem(true);
    }

    /// <summary>Waits for the next session, which may have begun already.</summary>
    public void EndSesson()
    {
        if (GetSecondsTillCurSessonEnd() > 0)
        {
            StartSession();
            return;
        }
        mCurrentSessonTimer.stop();
        mNextSessonTimer.setTaskFinishListener((_, _) => StartSession());
        // Nobody waits after the last season that is known.
        if (GetSecondsTillNextSessonStart() is > 0 and var seconds) mNextSessonTimer.start(seconds);
    }

    /// <summary>Counts only while the game runs.</summary>
    public void StartShowingItem(bool pForceReset)
    {
        if (!HasVisibleDuration() || mShowingTimer.isRunning() && !pForceReset) return;
        mShowingTimer.start(Math.Min(baseData.VisibleDuration, Math.Max(1, GetSecondsTillCurSessonEnd())));
    }

    public override void postLoad()
    {
        base.postLoad();
        CheckSession();
    }

    /// <summary>The calendar of the events may come later than the time.</summary>
    private void CheckSession()
    {
        if (!HasSesson()) return;
        if (Now != null) StartSession();
        if (ServerManager.Synced) return;
        ServerManager.onInitialized -= OnServerReady;
        ServerManager.onInitialized += OnServerReady;
    }

    private void OnServerReady()
    {
        ServerManager.onInitialized -= OnServerReady;
        StartSession();
    }

    /// <summary>The midnight that ends its Sunday.</summary>
    private static DateTime EndOfWeek(DateTime now) => now.Date.AddDays((TimeUtils.DAYS_PER_WEEK - (int)now.DayOfWeek) % TimeUtils.DAYS_PER_WEEK + 1);

    /// <summary>Rounded up: a countdown must not end before its moment.</summary>
    private static long Seconds(TimeSpan time) => (long)Math.Ceiling(time.TotalSeconds);
}
