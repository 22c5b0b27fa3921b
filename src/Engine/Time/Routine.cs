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
            Wait { Type: Wait.Kind.Scaled } => world.Clock.Time >= until,
            Wait { Type: Wait.Kind.Unscaled } => world.Clock.UnscaledTime >= until,
            Wait { Type: Wait.Kind.Condition } wait => wait.Condition!(),
            Routine other => other.IsDone,
            _ => true,
        };
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Resume()
    {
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
        if (what is not Wait wait) return;
        if (wait.Type == Wait.Kind.Scaled) until = world.Clock.Time + wait.Length;
        if (wait.Type == Wait.Kind.Unscaled) until = world.Clock.UnscaledTime + wait.Length;
    }
}
