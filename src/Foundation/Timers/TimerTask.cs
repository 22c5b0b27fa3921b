/*
 * Counts down by comparing clock readings instead of trusting ticks, which is how time away gets
 * deducted. Starting fills the stored values, saves them and registers the task with the manager,
 * whose ticks call update with the server's and the local seconds. Each tick takes off what has
 * passed since the last reading, by the server if it has moved on, else by the local clock; an
 * online-only countdown loses just the tick's own seconds. At 0 or below, the values are cleared
 * and then the listener is called.
 */
namespace Varrow.Foundation;

/// <summary>A saved countdown in whole seconds that goes on while the game is closed.</summary>
public sealed partial class TimerTask : DataGroup
{
    /// <param name="secondsRemain">0, or below it by as much as the countdown ended too late to be told at once.</param>
    public delegate void OnTaskFinished(TimerTask pTask, long secondsRemain);

    public const int LOCAL_REMAIN_SECONDS = 0;
    public const int SERVER_REMAIN_SECONDS = 1;
    public const int LOCAL_LAST_RECORDED_SECONDS = 2;
    public const int SERVER_LAST_RECORDED_SECONDS = 3;
    public const int TASK_DURATION_SECONDS = 4;
    public const int RUNNING = 5;

    private readonly LongData mRemainSeconds;
    /// <summary>
    /// What is left by the server's count alone; it overwrites mRemainSeconds whenever the server
    /// has moved on.
    /// </summary>
    private readonly LongData mServerRemainSeconds;
    private readonly LongData mLocalSeconds;
    /// <summary>
    /// The server's second up to which its count is settled; 0 while it has not been heard.
    /// </summary>
    private readonly LongData mServerSeconds;
    private readonly LongData mTaskDurationSeconds;
    private readonly BoolData mRunning;
    private readonly TimerTaskManager mTaskManager;
    private readonly bool mOnlineOny;
    private OnTaskFinished? mTaskFinishListener;

    /// <param name="pOnlineOnly">Counts only the seconds in which the game runs.</param>
    public TimerTask(int id, TimerTaskManager pTaskManager, bool pOnlineOnly) : base(id)
    {
        mTaskManager = pTaskManager;
        mOnlineOny = pOnlineOnly;
        mRemainSeconds = addData(new LongData(LOCAL_REMAIN_SECONDS));
        mServerRemainSeconds = addData(new LongData(SERVER_REMAIN_SECONDS));
        mLocalSeconds = addData(new LongData(LOCAL_LAST_RECORDED_SECONDS));
        mServerSeconds = addData(new LongData(SERVER_LAST_RECORDED_SECONDS));
        mTaskDurationSeconds = addData(new LongData(TASK_DURATION_SECONDS));
        mRunning = addData(new BoolData(RUNNING));
    }

    public static TimerTask createTask(int pId) => new(pId, TGame.newInstance().getTimerTaskManager(), false);

    /// <summary>
    /// Goes by the seconds left and not by mRunning, so a loaded countdown with time left is
    /// running.
    /// </summary>
    public bool isRunning() => mRemainSeconds.getValue() > 0;
    public long getRemainSeconds() => mRemainSeconds.getValue();
    public void setTaskFinishListener(OnTaskFinished? pListener) => mTaskFinishListener = pListener;

    /// <summary>False, and nothing runs, for a duration of 0 or less: such a countdown would never tell its end.</summary>
    public bool start(long pSecondsDurations)
    {
        if (pSecondsDurations <= 0)
        {
            PlatformLog.Error($"The countdown {getKey()} was started with {pSecondsDurations} seconds.");
            stop();
            return false;
        }
        var time = mTaskManager.getTGame().getTimeManager();
        mTaskDurationSeconds.setValue(pSecondsDurations);
        mRemainSeconds.setValue(pSecondsDurations);
        mServerRemainSeconds.setValue(mOnlineOny ? 0 : pSecondsDurations);
        // This is 0 while the server's time is unknown; update then counts locally and fills it in
        // at the first answer.
        mServerSeconds.setValue(mOnlineOny ? 0 : time.getCurrentServerSeconds());
        mLocalSeconds.setValue(mOnlineOny ? 0 : time.getSecondsSinceBoot());
        mRunning.setValue(true);
        save();
        startTimer();
        return true;
    }

    /// <summary>
    /// The manager ignores a task it already holds, so starting again does not make it tick twice.
    /// </summary>
    public void startTimer() => mTaskManager.addTask(this);

    /// <summary>One tick. The server's count wins over the local one whenever both have moved.</summary>
    public void update(long pCurrentServerSeconds, long pCurrentLocalSeconds, long pDeltaOnlineSeconds)
    {
        if (!isRunning()) return;
        if (mOnlineOny) mRemainSeconds.addValue(-pDeltaOnlineSeconds);
        else if (!followServer(pCurrentServerSeconds, pCurrentLocalSeconds))
        {
            followLocal(pCurrentLocalSeconds);
            // The server is heard for the first time, or its clock was put back: count on from here.
            if (pCurrentServerSeconds > 0 && pCurrentServerSeconds != mServerSeconds.getValue())
            {
                mServerSeconds.setValue(pCurrentServerSeconds);
                // Takes over the local result; otherwise the next server tick would bring back an
                // outdated remainder.
                mServerRemainSeconds.setValue(mRemainSeconds.getValue());
            }
        }
        if (!isRunning()) markFinished();
    }

    public void passSeconds(long pPassSeconds)
    {
        if (!isRunning()) return;
        move(-pPassSeconds);
        if (!isRunning()) markFinished();
    }

    /// <summary>Ends the countdown without telling its owner.</summary>
    public void stop()
    {
        mRemainSeconds.setValue(0);
        mServerRemainSeconds.setValue(0);
        mServerSeconds.setValue(0);
        mLocalSeconds.setValue(0);
        mRunning.setValue(false);
        save();
    }

    public void markFinished()
    {
        // Read before stop sets it to 0. With 10 seconds left and 25 passed, the listener gets
        // -15.
        var remain = mRemainSeconds.getValue();
        // Comes before the listener, so that a listener may start the countdown again without
        // having it cleared.
        stop();
        mTaskFinishListener?.Invoke(this, remain);
    }

    /// <summary>
    /// Only registers the task; the first tick afterwards deducts the time since the recorded
    /// seconds.
    /// </summary>
    public override void load()
    {
        base.load();
        if (isRunning()) startTimer();
    }

    /// <summary>
    /// Declines when no server second is recorded or the new one is not later, which includes an
    /// unknown 0. Recorded 1000, now 1060 and 300 left gives 240.
    /// </summary>
    private bool followServer(long pServerSeconds, long pLocalSeconds)
    {
        var recorded = mServerSeconds.getValue();
        if (recorded <= 0 || pServerSeconds <= recorded) return false;
        mServerRemainSeconds.addValue(recorded - pServerSeconds);
        mRemainSeconds.setValue(mServerRemainSeconds.getValue());
        mServerSeconds.setValue(pServerSeconds);
        // Moves the local record along, so that falling back to the local clock does not deduct
        // the same seconds twice.
        mLocalSeconds.setValue(pLocalSeconds);
        return true;
    }

    /// <summary>
    /// A first reading or one that went back deducts nothing and only sets the record.
    /// </summary>
    private void followLocal(long pLocalSeconds)
    {
        var recorded = mLocalSeconds.getValue();
        if (recorded > 0 && pLocalSeconds > recorded) mRemainSeconds.addValue(recorded - pLocalSeconds);
        mLocalSeconds.setValue(pLocalSeconds);
    }

    /// <summary>
    /// Shifts both counts; if only the local one moved, the next server tick would undo the jump.
    /// </summary>
    private void move(long pSeconds)
    {
        mRemainSeconds.addValue(pSeconds);
        mServerRemainSeconds.addValue(pSeconds);
        save();
    }
}
