using System.Collections;

namespace Varrow.Foundation;

/// <summary>Routines by a number of their owner's choice; a new one ends the one before it.</summary>
internal class KeyedRoutines
{
    private readonly Dictionary<int, Routine> running = [];

    public static KeyedRoutines Current => World.Current.Singleton(static () => new KeyedRoutines());

    public void End(int key)
    {
        if (!running.Remove(key, out var routine)) return;
        PlatformLog.Info($"Stop coroutine {key}");
        routine.Stop();
    }

    public Routine Start(int key, IEnumerator body)
    {
        End(key);
        return running[key] = World.Current.Routines.Start(body);
    }
}
