using System.Runtime.ExceptionServices;

namespace Varrow.Desktop;

/// <summary>
/// Makes the game's next frame while the window draws the last one: a slow graphics driver then costs the game nothing.
/// Between <see cref="Wait"/> and <see cref="Start"/> the world stands still and belongs to the window's thread.
/// </summary>
internal sealed class GameThread : IDisposable
{
    /// <summary>In boots a step is three times as much battle time. The fastest heroes strike that often: in a longer one they would lose blows.</summary>
    private const float LongestUnseenStep = 1 / 30f;

    /// <summary>Frames are never quite as long as each other.</summary>
    private const float Tolerance = 0.1f;

    private readonly World world;
    private readonly Thread thread;
    private readonly AutoResetEvent started = new(false), done = new(false), asked = new(false), answered = new(false);
    private readonly WaitHandle[] news;
    private DrawList spare = new();
    private ExceptionDispatchInfo? failure;
    private Action? question;
    private float seconds;
    private bool isOver;

    public GameThread(World world)
    {
        this.world = world;
        news = [done, asked];
        thread = new Thread(Run) { Name = "Game", IsBackground = true };
        thread.Start();
    }

    /// <returns>What the last frame showed. It stays as it is until the next start.</returns>
    public DrawList Start(float secondsOfFrame)
    {
        var finished = world.Drawing;
        (world.Drawing, spare) = (spare, finished);
        seconds = secondsOfFrame;
        started.Set();
        return finished;
    }

    /// <summary>Returns when the frame is made, and answers what the game asks of the window meanwhile.</summary>
    public void Wait()
    {
        while (WaitHandle.WaitAny(news) != 0)
        {
            question!();
            answered.Set();
        }
        failure?.Throw();
    }

    /// <summary>Plays a long frame in equal steps, and answers the length of the last one, which is left to <see cref="Start"/>.</summary>
    /// <param name="onStep">Called after each.</param>
    public float PlayUnseen(float secondsOfFrame, Action onStep)
    {
        var steps = Math.Max(1, (int)MathF.Ceiling(secondsOfFrame / LongestUnseenStep - Tolerance));
        for (var left = steps - 1; left > 0; left--)
        {
            Start(secondsOfFrame / steps);
            Wait();
            onStep();
        }
        return secondsOfFrame / steps;
    }

    /// <summary>Runs something on the window's thread, for calls that are allowed only there.</summary>
    public void Ask(Action action)
    {
        if (Thread.CurrentThread != thread)
        {
            action();
            return;
        }
        question = action;
        asked.Set();
        answered.WaitOne();
    }

    private void Run()
    {
        while (started.WaitOne() && !isOver)
        {
            try { world.Frame(seconds); }
            catch (Exception e) { failure = ExceptionDispatchInfo.Capture(e); }
            done.Set();
        }
    }

    public void Dispose()
    {
        isOver = true;
        started.Set();
        answered.Set();
        thread.Join();
        foreach (var handle in (WaitHandle[])[started, done, asked, answered]) handle.Dispose();
    }
}
