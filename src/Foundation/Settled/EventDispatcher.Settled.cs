namespace Varrow.Foundation;

public sealed partial class EventDispatcher
{
    /// <summary>A bus of its own beside that of <see cref="TGame"/>, for whoever wants to keep apart from it.</summary>
    public static EventDispatcher Instance => World.Current.Singleton(static () => new EventDispatcher());

    public static void JustAdd<T>(EventDelegate<T> pListener) where T : GameEvent => Instance.addListener(pListener);

    public static void JustRemove<T>(EventDelegate<T> pListener) where T : GameEvent => Instance.removeListener(pListener);

    public static void Raise(GameEvent pEvent) => Instance.raise(pEvent);
}
