using System.Runtime.ExceptionServices;

namespace Varrow.Engine;

/// <summary>
/// Runs a game without a window, with a clock set by hand. The first exception that any callback throws comes out of
/// the frame in which it happened.
/// </summary>
public sealed class HeadlessHost : IDisposable
{
    private readonly World.Scope scope;
    private ExceptionDispatchInfo? caught;

    public HeadlessHost(WorldServices? services = null)
    {
        World = new World(services ?? new WorldServices());
        World.Log.Caught += (exception, _) => caught ??= ExceptionDispatchInfo.Capture(exception);
        scope = World.Enter();
    }

    public World World { get; }

    public void Frame(float seconds = 1f / 60)
    {
        World.Frame(seconds);
        (World.Services.RealTime as ManualTime)?.Advance(seconds);
        ThrowCaught();
    }

    public void Run(float seconds, float step = 1f / 60)
    {
        for (var frames = (int)MathF.Round(seconds / step); frames > 0; frames--) Frame(step);
    }

    public void ThrowCaught()
    {
        var first = caught;
        caught = null;
        first?.Throw();
    }

    public void Dispose()
    {
        World.Dispose();
        scope.Dispose();
        ThrowCaught();
    }
}
