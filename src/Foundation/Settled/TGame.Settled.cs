/*
 * Gives out the event dispatcher and takes update handlers out of use.
 */
namespace Varrow.Foundation;

public sealed partial class TGame
{
    public EventDispatcher getEventDispatcher() => mEventDispatcher;

    public void unregisterUpdateHandler(IUpdateHander pHandler) => mUpdateHandlers.Remove(pHandler);
}
