namespace Varrow.Foundation;

/// <summary>Ticks the running countdowns once per second of real time.</summary>
public sealed partial class TimerTaskManager(TGame pTGame)
{
    private readonly List<TimerTask> mTasks = [];
    private readonly TGame mTGame = pTGame;
    private float mSecondsElapsed;

    public TGame getTGame() => mTGame;

    public void addTask(TimerTask? pTask)
    {
        if (pTask != null && !mTasks.Contains(pTask)) mTasks.Add(pTask);
    }

    /// <summary>With the next frame: after hours away, nobody may pay for what has long been ready.</summary>
    public void updateSoon() => mSecondsElapsed = 1;

    /// <summary>At most one tick per call; what a long frame leaves over comes with the next ones.</summary>
    public void update(float dt)
    {
        if (mTasks.Count == 0) return;
        mSecondsElapsed += dt;
        if (mSecondsElapsed < 1) return;
        mSecondsElapsed -= 1;
        var time = mTGame.getTimeManager();
        var server = time.getCurrentServerSeconds();
        var local = time.getSecondsSinceBoot();
        for (var i = mTasks.Count - 1; i >= 0; i--)
        {
            if (i >= mTasks.Count) continue;        // a listener took tasks away
            var task = mTasks[i];
            if (task.isRunning()) task.update(server, local, 1);
            else mTasks.RemoveAt(i);
        }
    }
}
