using System.Collections;

namespace Varrow.Foundation;

/// <summary>Brings work from any thread to the game's. It runs at the beginning of the next frame, in order.</summary>
public sealed class UThreadDispatcher(World world)
{
    /// <summary>To be asked for on the game's thread and handed to the others.</summary>
    public static UThreadDispatcher Instance => World.Current.Singleton(static () => new UThreadDispatcher(World.Current));

    public void Enqueue(Action action) => world.Post(action);
    public void Enqueue(IEnumerator routine) => world.Post(() => world.Routines.Start(routine));
}
