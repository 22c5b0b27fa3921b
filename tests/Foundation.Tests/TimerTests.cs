/*
 * Checks that countdowns keep true time through closings, crashes, pauses and wrong clocks. A
 * simulated machine holds the real seconds apart from the error of its clock, and a simulated disk
 * carries saved data from one run to the next. Each run builds its world, then the game, then the
 * countdowns, which load what the disk holds. The tests move the machine's seconds themselves and
 * compare what remains, or the moment of ending, with the real time passed.
 */
namespace Varrow.Foundation.Tests;

public class TimerTests
{
    private const double Day = TimeUtils.SECONDS_PER_DAY;

    /// <summary>
    /// The same countdowns are built anew in each run, with ids from 1 up. They must be in the
    /// group, and the key and saver set, before load can fill them from the store.
    /// </summary>
    private sealed class Countdowns
    {
        public readonly DataGroup Root = new(0);
        public readonly TimerTask[] Tasks;

        public Countdowns(int count, TimerTask.OnTaskFinished onFinished)
        {
            Tasks = [.. Enumerable.Range(1, count).Select(id => Root.addData(TimerTask.createTask(id)))];
            Root.setKey("g0").setDataSaver(OneKeyDataSaver.create("gD", new PrefFileData()).setDataEncryption(new GameEncryption(ScrambleKeys.Save)));
            // Listeners are set before load, so a countdown already has one when its saved state
            // comes in.
            foreach (var task in Tasks) task.setTaskFinishListener(onFinished);
            Root.load();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Ten_days_of_closings_and_clock_changes_end_every_countdown_at_its_time(bool hasServer)
    {
        const double FrameLength = 3;
        const int Count = 40;
        // The fixed seed makes a failure repeatable.
        var random = new Random(3);
        var machine = new Machine();
        var disk = new Disk();
        var due = new double[Count + 1];
        // A countdown that never ends leaves 0 here, which falls far below the allowed range at
        // the end.
        var ended = new double[Count + 1];
        while (machine.Seconds < 10 * Day)
        {
            machine.Restart();
            using var run = new TestRun(disk, machine, machine);
            var game = TGame.newInstance();
            if (hasServer) game.getTimeManager().setServerAddress("time");
            run.Frame();
            // The listener is told what was left, negative when the end was noticed late, so now
            // plus remain is the moment at which the countdown counts as ended.
            var countdowns = new Countdowns(Count, (task, remain) => ended[task.getId()] = machine.Seconds + remain);
            // True only in the first run; later runs must take the countdowns from the disk.
            if (due[1] == 0)
                foreach (var task in countdowns.Tasks)
                {
                    // Less than nine days, while the gaps between runs are under half a day, so a
                    // run still begins after the last countdown is due.
                    var duration = random.Next(60, (int)(9 * Day));
                    task.start(duration);
                    due[task.getId()] = machine.Seconds + duration;
                }

            for (var frames = random.Next(20, 4000); frames > 0; frames--)
            {
                // The machine moves 3 seconds while the frame reports 0.1, so a countdown that
                // added up frame lengths would end far too late.
                machine.Seconds += FrameLength;
                run.Frame(0.1f);
                // The clock is set wrong by up to ten hours either way while the game runs, which
                // must not count as time passed.
                if (frames % 1000 == 0) machine.ClockError = random.Next(-36_000, 36_000);
                if (frames % 300 == 0) run.World.Life.ReportFocus(!run.World.Life.HasFocus);
            }
            run.World.Dispose();
            countdowns.Root.save();
            disk.Flush();
            // Nothing but this disk reaches the next run, so the save has to be flushed before it.
            disk = disk.AfterCrash();
            machine.Seconds += random.Next(10, (int)(Day / 2));
            // Unwatched, a changed clock can only be told from time by the server.
            if (hasServer) machine.ClockError = random.Next(-36_000, 36_000);
        }
        // A countdown tells by how much it ended too late; what is left is one tick and the clocks' whole seconds.
        for (var id = 1; id <= Count; id++) Assert.InRange(ended[id] - due[id], -2, 35);
    }

    /// <summary>
    /// Of 1000 seconds, 50 pass before the crash and 50 after it, which leaves 900. The clock then
    /// goes back two hours and nothing is taken or given; the next 100 seconds count again, giving
    /// 800.
    /// </summary>
    [Fact]
    public void Nothing_passes_for_a_clock_that_went_back_and_a_killed_game_loses_no_time()
    {
        var machine = new Machine();
        var disk = new Disk();
        using (new TestRun(disk, machine))
        {
            TGame.newInstance();
            // There is no call to save here, so start itself has to put the countdown into the
            // store before the flush.
            new Countdowns(1, (_, _) => { }).Tasks[0].start(1000);
            disk.Flush();
            machine.Seconds += 50;
        }
        disk = disk.AfterCrash();
        machine.Seconds += 50;
        Assert.Equal(900, RemainInNextRun(disk, machine));
        machine.ClockError -= 7200;
        Assert.Equal(900, RemainInNextRun(disk, machine));
        machine.Seconds += 100;
        Assert.Equal(800, RemainInNextRun(disk, machine));
    }

    /// <summary>Such a machine begins years before day zero, until somebody sets its clock.</summary>
    [Fact]
    public void With_an_empty_battery_time_passes_and_no_years_when_the_clock_is_set()
    {
        var machine = new Machine { ClockError = -30 * 365 * Day };
        var disk = new Disk();
        using (new TestRun(disk, machine))
        {
            TGame.newInstance();
            machine.Seconds += 10;
            new Countdowns(1, (_, _) => { }).Tasks[0].start(1000);
            disk.Flush();
        }
        machine.Seconds += 50;
        Assert.Equal(950, RemainInNextRun(disk, machine));

        machine = new Machine();
        disk = new Disk();
        using (new TestRun(disk, machine))
        {
            TGame.newInstance();
            new Countdowns(1, (_, _) => { }).Tasks[0].start(1000);
            disk.Flush();
        }
        machine.ClockError = -30 * 365 * Day;
        // The clock now stands thirty years before the saved moment. That must give neither extra
        // time nor less, and setting it right afterwards must cost only the 50 seconds that really
        // passed.
        Assert.Equal(1000, RemainInNextRun(disk, machine));
        machine.Seconds += 50;
        machine.ClockError = 0;
        Assert.Equal(950, RemainInNextRun(disk, machine));
    }

    /// <summary>
    /// Plays one short run on the given disk and returns what the countdown has left. It saves and
    /// flushes at the end, so successive calls continue from one another.
    /// </summary>
    private static long RemainInNextRun(Disk disk, Machine machine)
    {
        machine.Restart();
        using var run = new TestRun(disk, machine);
        TGame.newInstance();
        var countdowns = new Countdowns(1, (_, _) => { });
        // Eleven frames make 1.1 seconds, enough for a tick of one second, but the machine's
        // seconds stand still, so the frames themselves must take nothing off.
        for (var i = 0; i < 11; i++) run.Frame(0.1f);
        countdowns.Root.save();
        disk.Flush();
        return countdowns.Tasks[0].getRemainSeconds();
    }

    [Fact]
    public void A_countdown_restarted_by_its_listener_runs_on_and_one_without_length_is_refused()
    {
        using var run = new TestRun();
        TGame.newInstance();
        var task = TimerTask.createTask(1);
        var ends = new List<long>();
        // The listener starts its own countdown again once; the count of ends keeps it from going
        // on forever.
        task.setTaskFinishListener((same, remain) =>
        {
            ends.Add(remain);
            if (ends.Count < 2) same.start(2);
        });
        Assert.False(task.start(0));
        Assert.True(task.start(2));
        for (var i = 0; i < 60; i++) run.Frame(0.1f);
        Assert.Equal([0, 0], ends);
        task.start(100);
        task.passSeconds(70);
        task.markFinished();
        // A countdown ended early reports what it still had: 100 - 70 = 30.
        Assert.Equal(30, ends[^1]);
    }

    /// <summary>
    /// The 2000 seconds of the pause exceed the 1000 of the countdown, so a single frame after the
    /// return must finish it, without waiting for a later tick.
    /// </summary>
    [Fact]
    public void What_ended_while_the_window_was_minimised_has_ended_in_the_first_frame()
    {
        var machine = new Machine();
        using var run = new TestRun(time: machine);
        TGame.newInstance();
        var task = TimerTask.createTask(1);
        task.start(1000);
        run.Frame();
        run.World.Life.ReportPause(true);
        machine.Seconds += 2000;
        run.World.Life.ReportPause(false);
        run.Frame();
        Assert.False(task.isRunning());
    }

    [Fact]
    public void Online_countdowns_count_only_running_seconds()
    {
        var machine = new Machine();
        using var run = new TestRun(time: machine);
        var task = new TimerTask(1, TGame.newInstance().getTimerTaskManager(), pOnlineOnly: true);
        task.start(100);
        // These seconds pass without a frame and must not count. The 31 frames of 0.1 then give 3
        // whole seconds, so 97 remain.
        machine.Seconds += 5000;
        for (var i = 0; i < 31; i++) run.Frame(0.1f);
        Assert.Equal(97, task.getRemainSeconds());
    }

    /// <summary>
    /// Seconds count from the start of 2017 in UTC, so one day later is 86400, and 07:00 at +07:00
    /// is the same instant. A reply without an offset, far in the future or empty leaves 0.
    /// </summary>
    [Theory]
    [InlineData("2017-01-02T00:00:00Z", 86400)]
    [InlineData("2017-01-02 07:00:00+07:00", 86400)]
    [InlineData("03/04/2026 10:00:00", 0)]
    [InlineData("2999-01-01T00:00:00Z", 0)]
    [InlineData("", 0)]
    public void The_servers_time_is_taken_when_it_makes_sense(string reply, long seconds)
    {
        using var run = new TestRun(web: new FixedWeb(200, reply));
        var time = TGame.newInstance().getTimeManager();
        time.setServerAddress("time");
        run.Frame(0.01f);
        run.Frame(0.01f);
        Assert.Equal(seconds, time.getCurrentServerSeconds());
    }
}
