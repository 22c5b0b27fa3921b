/*
 * Hands out the manager's own task list, not a copy; removing null does nothing.
 */
namespace Varrow.Foundation;

public sealed partial class TimerTaskManager
{
    public List<TimerTask> getTasks() => mTasks;

    public void removeTask(TimerTask? pTask)
    {
        if (pTask != null) mTasks.Remove(pTask);
    }
}
