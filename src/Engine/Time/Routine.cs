using System.Collections;

namespace Varrow.Engine;

/// <summary>A running routine. It can be stopped, and another routine can yield it to wait for its end.</summary>
public sealed class Routine
{
    private readonly World world;
    private readonly Component? host;
    private readonly int life;
    private readonly Stack<IEnumerator> steps = [];
    private object? waitingFor;
    private double until;
    private int askedAt;

    internal Routine(World world, IEnumerator body, Component? host)
    {
        this.world = world;
        this.host = host;
        life = host?.Object.Life ?? 0;
        steps.Push(body);
    }

    public bool IsDone { get; private set; }
    internal Component? Host => host;
    internal bool WaitsForEndOfFrame => waitingFor is Wait { Type: Wait.Kind.EndOfFrame };

    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        while (steps.TryPop(out var step)) (step as IDisposable)?.Dispose();
    }

    internal bool IsDue()
    {
        if (host != null && (host.IsDestroyed || host.Object.Life != life))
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
        while (!IsDone && steps.TryPeek(out var step))
        {
            if (!step.MoveNext())
            {
                if (IsDone) return;
                steps.Pop();
                continue;
            }
            if (step.Current is IEnumerator inner)
            {
                steps.Push(inner);
                continue;
            }
            WaitFor(step.Current);
            return;
        }
        IsDone = true;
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
