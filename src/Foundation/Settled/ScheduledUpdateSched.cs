/*
 * Turns progress into seconds: interval 10 at progress 0.3 leaves 7.
 */
namespace Varrow.Foundation;

public sealed class ScheduledUpdateSched : ScheduledUpdate
{
    public float remainSeconds => interval * (1 - progress);
    public float elapsedSeconds => interval * progress;
}
