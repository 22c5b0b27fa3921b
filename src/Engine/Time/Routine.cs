using System.Collections;

namespace Varrow.Engine;

/// <summary>A running routine. It can be stopped, and another routine can yield it to wait for its end.</summary>
public sealed class Routine
{
    private readonly World world;
    private readonly Component? host;
    private readonly LifeBond bond;
    private readonly Stack<IEnumerator> steps = [];
    private object? waitingFor;
    private double until;

    /// <summary>By how much the wait that has just ended was too long. The next one is shorter by it, so that many keep time.</summary>
    private double late;
    private int askedAt;
    private bool isAtWork;

    internal Routine(World world, IEnumerator body, Component? host)
    {
        this.world = world;
        this.host = host;
        bond = new LifeBond(host?.Object);
        steps.Push(Body = body);
    }

    public bool IsDone { get; private set; }
    internal IEnumerator Body { get; }
    internal Component? Host => host;
    internal bool WaitsForEndOfFrame => waitingFor is Wait { Type: Wait.Kind.EndOfFrame };

    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        if (!isAtWork) CleanUp();
    }

    internal bool IsDue()
    {
        if (bond.HasLapsed)
        {
            Stop();
            return false;
        }
        if (askedAt == world.Clock.Frame && !WaitsForEndOfFrame) return false;
        return waitingFor switch
        {
            Wait { IsTimed: true } wait => TimeOf(wait) >= until,
            Wait { Type: Wait.Kind.Condition } wait => wait.Condition!(),
            Routine other => other.IsDone,
            _ => true,
        };
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Resume()
    {
        late = waitingFor is Wait { IsTimed: true } ended ? Math.Min(TimeOf(ended) - until, world.Clock.UnscaledDelta) : 0;
        waitingFor = null;
        isAtWork = true;
        try { if (!FindWait()) IsDone = true; }
        finally
        {
            isAtWork = false;
            if (IsDone) CleanUp();      // also when it was stopped by what it did itself
        }
    }

    /// <summary>False when there is nothing left to do.</summary>
    private bool FindWait()
    {
        while (!IsDone && steps.TryPeek(out var step))
        {
            if (!step.MoveNext()) steps.Pop();
            else if (step.Current is IEnumerator inner) steps.Push(inner);
            else
            {
                WaitFor(step.Current);
                return true;
            }
        }
        return false;
    }

    private void CleanUp()
    {
        while (steps.TryPop(out var step))
        {
            try { (step as IDisposable)?.Dispose(); }
            catch (Exception e) { world.Log.Exception(e, (object?)host ?? "routine"); }
        }
    }

    private void WaitFor(object? what)
    {
        waitingFor = what;
        askedAt = world.Clock.Frame;
        if (what is Wait { IsTimed: true } wait) until = TimeOf(wait) + wait.Length - late;
    }

    private double TimeOf(Wait wait) => wait.Type == Wait.Kind.Scaled ? world.Clock.Time : world.Clock.UnscaledTime;
}
