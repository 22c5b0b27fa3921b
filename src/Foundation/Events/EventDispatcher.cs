namespace Varrow.Foundation;

/// <summary>
/// Delivers events at once, inside the raising call, to those who listen for exactly the event's class, in the order in
/// which they were added. Who joins or leaves during a delivery does so from the next one on.
/// </summary>
public sealed partial class EventDispatcher
{
    public delegate void EventDelegate<T>(T pEvent) where T : GameEvent;

    private readonly Dictionary<Type, Listeners> delegates = [];
    private readonly HashSet<Delegate> delegateLookup = [];

    /// <summary>
    /// Adding the same method of the same object again changes nothing. The listener leaves with its owner; a method of a
    /// component is owned by that component.
    /// </summary>
    public void addListener<T>(EventDelegate<T> pListener, Component? pOwner = null) where T : GameEvent
    {
        if (!delegateLookup.Add(pListener)) return;
        if (!delegates.TryGetValue(typeof(T), out var listeners)) delegates[typeof(T)] = listeners = new Listeners<T>();
        ((Listeners<T>)listeners).Add(pListener, pOwner ?? pListener.Target as Component, delegateLookup);
    }

    public void removeListener<T>(EventDelegate<T> pListener) where T : GameEvent
    {
        if (!delegateLookup.Remove(pListener)) return;
        var listeners = (Listeners<T>)delegates[typeof(T)];
        if (listeners.Remove(pListener)) delegates.Remove(typeof(T));
    }

    public void raise(GameEvent pEvent)
    {
        if (delegates.TryGetValue(pEvent.GetType(), out var listeners)) listeners.Raise(pEvent);
    }

    public void clearAll()
    {
        delegates.Clear();
        delegateLookup.Clear();
    }

    private abstract class Listeners
    {
        public abstract void Raise(GameEvent pEvent);
    }

    private sealed class Listeners<T> : Listeners where T : GameEvent
    {
        // Never changed, only replaced: a delivery under way keeps the one it began with.
        private (EventDelegate<T> Call, Component? Owner)[] items = [];

        public void Add(EventDelegate<T> call, Component? owner, HashSet<Delegate> lookup)
        {
            foreach (var item in items)
                if (item.Owner is { IsDestroyed: true }) lookup.Remove(item.Call);
            items = [.. items.Where(item => item.Owner is not { IsDestroyed: true }), (call, owner)];
        }

        /// <summary>True when none is left.</summary>
        public bool Remove(EventDelegate<T> call)
        {
            items = Array.FindAll(items, item => item.Call != call);
            return items.Length == 0;
        }

        public override void Raise(GameEvent pEvent)
        {
            var fact = (T)pEvent;
            foreach (var (call, owner) in items)
                if (owner is not { IsDestroyed: true }) call(fact);
        }
    }
}
