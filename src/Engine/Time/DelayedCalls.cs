namespace Varrow.Engine;

/// <summary>
/// Calls that wait for some seconds or for a condition. Worked through once per frame after all late updates: countdowns
/// first, condition waits after them, each from the youngest to the oldest. A call bound to an object lapses with its life.
/// </summary>
public sealed class DelayedCalls(World world)
{
    private readonly List<DelayedCall> countdowns = [];
    private readonly List<DelayedCall> conditions = [];

    /// <param name="late">Told by how many seconds the call came late.</param>
    /// <param name="key">Other than 0, it replaces a pending countdown of the same key.</param>
    /// <param name="breakWhen">Once true, the call ends without its action.</param>
    public DelayedCall After(float seconds, Action<float> late, int key = 0, bool unscaled = false, Func<bool>? breakWhen = null, SceneObject? owner = null) =>
        Add(countdowns, new DelayedCall(late, null, key, owner) { Remaining = seconds, IsUnscaled = unscaled, BreakWhen = breakWhen });

    public DelayedCall After(float seconds, Action action, int key = 0, bool unscaled = false, Func<bool>? breakWhen = null, SceneObject? owner = null) =>
        After(seconds, _ => action(), key, unscaled, breakWhen, owner);

    public DelayedCall When(Func<bool> condition, Action action, int key = 0, Func<bool>? breakWhen = null, SceneObject? owner = null) =>
        Add(conditions, new DelayedCall(_ => action(), condition, key, owner) { BreakWhen = breakWhen });

    public void CancelCountdown(int key) => CancelIn(countdowns, key);
    public void CancelCondition(int key) => CancelIn(conditions, key);

    internal void Step()
    {
        Pass(countdowns);
        Pass(conditions);
    }

    /// <summary>Countdowns in unscaled time run on while the game is minimised.</summary>
    internal void CountPause(TimeSpan pause)
    {
        foreach (var call in countdowns)
            if (call.IsUnscaled) call.Remaining -= (float)pause.TotalSeconds;
    }

    private DelayedCall Add(List<DelayedCall> list, DelayedCall call)
    {
        CancelIn(list, call.Key);
        list.Add(call);
        return call;
    }

    private void Pass(List<DelayedCall> calls)
    {
        for (var i = calls.Count - 1; i >= 0; i--)
        {
            var call = calls[i];
            if (call.IsOver) continue;
            try
            {
                if (!call.IsDue(world.Clock)) continue;
                call.Cancel();          // before the action: a failing one does not come again, and it may ask for the next
                call.Action(call.Remaining < 0 ? -call.Remaining : 0);
            }
            catch (Exception e)
            {
                call.Cancel();
                world.Log.Exception(e, (object?)call.Owner ?? "delayed call");
            }
        }
        calls.RemoveAll(static call => call.IsOver);
    }

    private static void CancelIn(List<DelayedCall> calls, int key)
    {
        if (key == 0) return;
        foreach (var call in calls)
            if (call.Key == key) call.Cancel();
    }
}

public sealed class DelayedCall
{
    private readonly Func<bool>? condition;
    private readonly LifeBond bond;

    internal DelayedCall(Action<float> action, Func<bool>? condition, int key, SceneObject? owner)
    {
        Action = action;
        this.condition = condition;
        Key = key;
        bond = new LifeBond(owner);
    }

    public bool IsOver { get; private set; }
    public int Key { get; }
    public float Remaining { get; set; }

    internal Action<float> Action { get; }
    internal SceneObject? Owner => bond.Owner;
    internal bool IsUnscaled { get; init; }
    internal Func<bool>? BreakWhen { get; init; }

    public void Cancel() => IsOver = true;

    internal bool IsDue(Clock clock)
    {
        if (bond.HasLapsed || BreakWhen?.Invoke() == true)
        {
            Cancel();
            return false;
        }
        if (condition != null) return condition();
        Remaining -= IsUnscaled ? clock.UnscaledDelta : clock.Delta;
        return Remaining <= 0;
    }
}
