/*
 * Offers needDetail under another name; Run reads it, so set it beforehand.
 */
namespace Varrow.Foundation;

public sealed class ScheduledWaitSched : ScheduledWait
{
    public bool checkFrameByFrame
    {
        get => needDetail;
        set => needDetail = value;
    }
}
