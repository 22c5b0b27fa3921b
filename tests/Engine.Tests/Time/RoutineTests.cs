/*
 * Checks on the game clock when routines with many waits end, at several frame rates.
 */
using System.Collections;

namespace Varrow.Engine.Tests;

public class RoutineTests
{
    [Theory]
    [InlineData(10)]
    [InlineData(30)]
    [InlineData(144)]
    public void Many_waits_keep_time_on_every_screen(int framesPerSecond)
    {
        using var host = new HeadlessHost();
        var ended = 0d;
        host.World.Routines.Start(Steps());
        host.Run(5, 1f / framesPerSecond);
        // Twenty waits of 0.13 s make 2.6 s, with about one frame to spare. At 10 frames per
        // second, rounding each wait up to 0.2 s would give 4 s, so the overshoot has to be
        // carried on.
        Assert.InRange(ended, 2.6, 2.6 + 1.01 / framesPerSecond);

        IEnumerator Steps()
        {
            for (var i = 0; i < 20; i++) yield return i % 2 == 0 ? Wait.Seconds(0.13f) : Wait.RealSeconds(0.13f);
            ended = host.World.Clock.Time;
        }
    }

    [Fact]
    public void Waits_shorter_than_a_frame_take_nothing_off_a_long_one()
    {
        using var host = new HeadlessHost();
        var ended = 0d;
        host.World.Routines.Start(Steps());
        host.Run(3, 0.1f);
        // Ten short waits take a frame of 0.1 s each, then the full second follows, about 2 s in
        // all.
        Assert.InRange(ended, 1.89, 2.01);

        IEnumerator Steps()
        {
            for (var i = 0; i < 10; i++) yield return Wait.Seconds(0.01f);
            yield return Wait.Seconds(1);
            ended = host.World.Clock.Time;
        }
    }
}
