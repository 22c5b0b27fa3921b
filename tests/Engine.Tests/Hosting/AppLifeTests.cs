/*
 * Checks the notices that World.Life raises when the host reports focus, pausing, closing and
 * frames. One test lets a subscriber throw beside a recording one; the other moves a manual clock
 * between two frames to imitate a machine that slept.
 */
namespace Varrow.Engine.Tests.Hosting;

public class AppLifeTests
{
    [Fact]
    public void A_closing_game_is_paused_first_and_everyone_hears_of_it()
    {
        var world = new World(new WorldServices());
        var heard = new List<AppNotice>();
        var failures = 0;
        world.Log.Caught += (_, _) => failures++;
        world.Life.Noticed += _ => throw new InvalidOperationException("broken");
        world.Life.Noticed += notice =>
        {
            Assert.Same(world, World.Current);
            heard.Add(notice);
        };
        world.Life.ReportFocus(true);       // nothing new
        world.Life.ReportFocus(false);
        world.Life.ReportClosing();
        world.Life.ReportClosing();
        Assert.Equal([AppNotice.FocusLost, AppNotice.Paused, AppNotice.Closing], heard);
        // The broken subscriber throws once for each of the three notices. The repeated closing
        // report adds neither a notice nor a failure.
        Assert.Equal(3, failures);
    }

    [Theory]
    [InlineData(59, false)]
    [InlineData(3600, true)]
    public void A_machine_that_sleeps_pauses_the_game(int seconds, bool isPause)
    {
        var time = new ManualTime();
        var world = new World(new WorldServices { RealTime = time });
        var heard = new List<AppNotice>();
        world.Life.Noticed += heard.Add;
        var rest = world.Delayed.After(4000, () => { }, unscaled: true);
        world.Life.ReportFrame();
        time.Advance(seconds);
        world.Life.ReportFrame();
        Assert.Equal(isPause ? [AppNotice.Paused, AppNotice.Resumed] : [], heard);
        // A gap of 3600 s comes off the unscaled delay, 4000 - 3600 = 400. A gap of 59 s is no
        // pause, and the delay stays at 4000.
        Assert.Equal(isPause ? 400 : 4000, rest.Remaining);

        world.Life.ReportPause(true);       // while minimised it is one pause, however long
        time.Advance(seconds);
        world.Life.ReportFrame();
        world.Life.ReportPause(false);
        Assert.Equal(isPause ? 4 : 2, heard.Count);
    }
}
