/*
 * Checks waits that are started once and then driven by frames: countdowns, conditions and a
 * scheduled wait. The callbacks write into local lists or counters, so each test sees who was
 * called and how often.
 */
namespace Varrow.Foundation.Tests;

public class WaitingTests
{
    [Fact]
    public void Countdowns_and_condition_waits_of_one_id_do_not_meet()
    {
        using var run = new TestRun();
        var calls = new List<string>();
        WaitUtil.Start(new WaitUtil.CountdownEvent { id = 7, waitTime = 0.05f, doSomething = _ => calls.Add("replaced") });
        WaitUtil.Start(new WaitUtil.ConditionEvent { id = 7, triggerCondition = () => true, doSomething = () => calls.Add("condition") });
        // This replaces the countdown started with id 7 above, but not the condition with the same
        // id. The callback gets the overshoot: 0.07 - 0.05 = 0.02.
        WaitUtil.Start(new WaitUtil.CountdownEvent { id = 7, waitTime = 0.05f, doSomething = late => calls.Add($"late by {late:0.00}") });
        run.Frame(0.07f);
        Assert.Equal(["late by 0.02", "condition"], calls);
    }

    [Fact]
    public void Unscaled_countdowns_run_on_while_the_game_is_minimised()
    {
        var time = new ManualTime();
        using var run = new TestRun(time: time);
        var calls = new List<bool>();
        // Both need 30 seconds and the pause lasts 60; only the unscaled one may count them.
        foreach (var unscaled in new[] { false, true })
            WaitUtil.Start(new WaitUtil.CountdownEvent { waitTime = 30, unscaledTime = unscaled, doSomething = _ => calls.Add(unscaled) });
        run.World.Life.ReportPause(true);
        time.Advance(60);
        run.World.Life.ReportPause(false);
        run.Frame();
        Assert.Equal([true], calls);
    }

    [Fact]
    public void A_scheduled_wait_can_be_killed_and_run_again()
    {
        using var run = new TestRun();
        var done = 0;
        var wait = new ScheduledWaitSched { time = 0.5f, onDone = () => done++ };
        wait.Run();
        for (var i = 0; i < 3; i++) run.Frame(0.1f);
        // Killed after 0.3 of 0.5; the next five frames would have finished it.
        wait.Kill();
        for (var i = 0; i < 5; i++) run.Frame(0.1f);
        Assert.Equal((0, false), (done, wait.isWorking));
        // Running it again begins from zero, and six frames reach the end once.
        wait.Run();
        for (var i = 0; i < 6; i++) run.Frame(0.1f);
        Assert.Equal(1, done);
    }
}
