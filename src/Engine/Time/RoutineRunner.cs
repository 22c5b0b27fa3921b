using System.Collections;

namespace Varrow.Engine;

/// <summary>Resumes routines once per frame, in the order in which they were started.</summary>
public sealed class RoutineRunner(World world)
{
    private readonly List<Routine> running = [];

    /// <summary>
    /// Runs the routine to its first wait inside this call. With a host it ends when the host's object is deactivated,
    /// destroyed or given a new life; without one it ends by itself or by <see cref="Routine.Stop"/>.
    /// </summary>
    public Routine Start(IEnumerator body, Component? host = null)
    {
        var routine = new Routine(world, body, host);
        if (host is { IsRunning: false })
        {
            world.Log.Warning($"{host.Object} is not active and cannot run a routine.");
            routine.Stop();
            return routine;
        }
        running.Add(routine);
        Resume(routine);
        return routine;
    }

    /// <summary>Stops the routine that was started with these steps.</summary>
    public void Stop(IEnumerator body) => running.Find(routine => routine.Body == body)?.Stop();

    public void StopAll(Component host)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Host == host) running[i].Stop();
    }

    internal void Step()
    {
        Pass(endOfFrame: false);
        running.RemoveAll(static routine => routine.IsDone);
    }

    internal void StepEndOfFrame() => Pass(endOfFrame: true);

    private void Pass(bool endOfFrame)
    {
        var count = running.Count;          // those started meanwhile have had their turn
        for (var i = 0; i < count; i++)
        {
            var routine = running[i];
            if (routine.IsDone || routine.WaitsForEndOfFrame != endOfFrame) continue;
            try
            {
                if (routine.IsDue()) routine.Resume();
            }
            catch (Exception e) { Fail(routine, e); }
        }
    }

    private void Resume(Routine routine)
    {
        try { routine.Resume(); }
        catch (Exception e) { Fail(routine, e); }
    }

    private void Fail(Routine routine, Exception exception)
    {
        routine.Stop();
        world.Log.Exception(exception, routine.Host ?? (object)"routine");
    }
}
