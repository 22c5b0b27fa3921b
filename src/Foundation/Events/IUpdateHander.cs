/*
 * Receives the elapsed seconds from TGame on each of its updates.
 */
namespace Varrow.Foundation;

public interface IUpdateHander
{
    void onManagedUpdated(float pSecondsElapsed);
}
