/*
 * Opens the duration and finish listener to callers, and shifts the time only while the task runs.
 */
namespace Varrow.Foundation;

public sealed partial class TimerTask
{
    public long getTaskDurationSeconds() => mTaskDurationSeconds.getValue();

    public OnTaskFinished? getTaskFinishListener() => mTaskFinishListener;

    public void addTimeSeconds(long pSeconds)
    {
        if (isRunning()) move(pSeconds);
    }
}
