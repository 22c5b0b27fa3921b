/*
 * Lets a caller move an object on by a number of elapsed seconds.
 */
namespace Varrow.Game;

public interface IUpdateHander
{
    void onManagedUpdated(float pSecondsElapsed);
}
