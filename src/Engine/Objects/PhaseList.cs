namespace Varrow.Engine;

/// <summary>
/// The components of one phase, by priority, then creation. Who joins during a pass is called from the next pass on;
/// who leaves is not called any more.
/// </summary>
internal sealed class PhaseList<T>(World world, Action<T> call) where T : class, IFrameCall
{
    private readonly List<T?> running = [];
    private readonly List<T> joining = [];
    private bool hasGaps;

    public void Join(Component component)
    {
        if (component is T item) joining.Add(item);
    }

    public void Leave(Component component)
    {
        if (component is not T item || joining.Remove(item)) return;
        var at = running.IndexOf(item);
        if (at < 0) return;
        running[at] = null;
        hasGaps = true;
    }

    public void Run()
    {
        if (hasGaps) running.RemoveAll(static item => item == null);
        hasGaps = false;
        foreach (var item in joining) running.Insert(PlaceOf(item), item);
        joining.Clear();
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i] is not { } item) continue;
            try { call(item); }
            catch (Exception e) { world.Log.Exception(e, item); }
        }
    }

    private int PlaceOf(T item)
    {
        var at = running.Count;
        while (at > 0 && IsBefore(item, running[at - 1]!)) at--;
        return at;
    }

    private static bool IsBefore(T a, T b) =>
        a.Priority != b.Priority ? a.Priority < b.Priority : ((Component)(object)a).Serial < ((Component)(object)b).Serial;
}
