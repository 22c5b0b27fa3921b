/*
 * Covers the daily check-in: when a day ends, when the chain of days counts as broken, and which
 * reward a claim gives. ManualTime is the clock of the GameRun, so a test can let time pass while
 * the game is closed or while it is open. Day changes arrive as StartNewDayEvent in the list from
 * run.Hear, which therefore has to be requested before the change.
 */
namespace Varrow.Rules.Tests;

public class CheckinTests
{
    private const int Day = CheckinGroup.SECONDS_DAY;

    /// <summary>Seconds that the day is over when the player comes back; the length of the next one.</summary>
    [Theory]
    [InlineData(100, Day - 100, false)]
    [InlineData(Day - 1, 1, false)]
    [InlineData(Day, Day, true)]
    [InlineData(90000, 2 * Day - 90000, true)]
    [InlineData(9 * Day + 60, Day - 60, true)]
    public void However_long_the_player_was_away_one_day_begins(int late, int next, bool broken)
    {
        // With a day of 86400 seconds, a late of 90000 is one whole day and 3600 seconds. The new
        // day then has 2 * 86400 - 90000 = 82800 seconds left, and the chain is broken because a
        // full day was missed.
        var (store, time) = (new MemoryStore(), new ManualTime());
        using (var run = new GameRun(store, time))
        {
            run.Data.UnlockFeature(IDs.FEATURE_DAILY_GIFT);
            run.Data.saveGame();
            // Adding the rest of the current day puts the return exactly late seconds after its
            // end, whatever time of day the run began at.
            time.Advance(run.Data.checkinGroup.GetRemainSecondsOfDay() + late);
        }
        using (var run = new GameRun(store, time))
        {
            var checkin = run.Data.checkinGroup;
            var begun = run.Hear<StartNewDayEvent>();
            TGame.getInstance()!.getTimerTaskManager().update(1);      // the countdown ends before anybody listens
            checkin.StartDailyCheckinRoutine();
            checkin.StartDailyCheckinRoutine();

            // Single fails if the second start of the routine began another day. Even nine missed
            // days move totalDay just from 1 to 2.
            Assert.Equal((2, broken), begun.Select(e => (e.totalDay, e.breakChain)).Single());
            Assert.Equal(next, checkin.GetRemainSecondsOfDay());
        }
    }

    /// <summary>Now at 20:00, now at 18:00.</summary>
    [Fact]
    public void Who_comes_every_evening_gets_a_present_each_time()
    {
        var time = new ManualTime();
        // 44 hours are one day and 20 hours; taking off the zone's offset makes it 20:00 local
        // time on whatever machine runs the test.
        time.Advance(TimeSpan.FromHours(44).TotalSeconds - TimeZoneInfo.Local.GetUtcOffset(time.Utc).TotalSeconds);
        using var run = new GameRun(time: time);
        run.Data.checkinGroup.UnlockFeature();
        var begun = run.Hear<StartNewDayEvent>();
        for (var evening = 0; evening < 60; evening++)
        {
            Assert.NotNull(run.Data.checkinGroup.ClaimTodayReward());
            // The gaps alternate between 22 and 26 hours. The longer one exceeds a whole day and
            // still must not break the chain.
            time.Advance(Day + (evening % 2 == 0 ? -7200 : 7200));
            run.Play(2);
        }
        Assert.DoesNotContain(begun, day => day.breakChain);
    }

    [Theory]
    [InlineData(20, 8)]
    [InlineData(1, 3)]
    [InlineData(3, 25)]
    public void The_first_day_ends_in_a_night_but_never_after_a_few_minutes(int begins, int hours)
    {
        var time = new ManualTime();
        // The extra 24 hours keep the advance positive where the zone's offset is larger than the
        // starting hour.
        time.Advance((TimeSpan.FromHours(24 + begins) - TimeZoneInfo.Local.GetUtcOffset(time.Utc)).TotalSeconds);
        using var run = new GameRun(time: time);
        run.Data.checkinGroup.UnlockFeature();
        // The cases agree on a day that ends at 04:00: 20:00 plus 8 hours, 01:00 plus 3. From
        // 03:00 one hour would be left, so the day runs on to the next 04:00, 25 hours away.
        Assert.Equal(hours, run.Data.checkinGroup.GetRemainSecondsOfDay() / 3600f, 0.01f);
    }

    [Fact]
    public void Each_day_gives_once_and_in_order()
    {
        using var run = new GameRun();
        var checkin = run.Data.checkinGroup;
        checkin.UnlockFeature();
        Assert.Equal(1, checkin.DailyCheckinCount);

        var gems = run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);
        var first = checkin.ClaimTodayReward()!;
        Assert.Equal(gems + first.amount, run.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
        Assert.Null(checkin.ClaimTodayReward());
        Assert.Equal(1, checkin.GetTodayCheckinRewardData()!.baseData.day);

        checkin.StartNewDay(false);
        checkin.StartNewDay(true);                  // a day without claiming skips no reward
        Assert.Equal(2, checkin.GetTodayCheckinRewardData()!.baseData.day);

        while (checkin.DailyCheckinCount < 8) checkin.StartNewDay(false);
        // From a count of 8 the weekly circle applies and begins at its day 1, although just one
        // reward was claimed before it.
        for (var day = 1; day <= 7; day++)
        {
            Assert.Equal((CheckinCircle.WEEKLY, day), (checkin.GetTodayCheckinRewardData()!.baseData.circle, checkin.GetTodayCheckinRewardData()!.baseData.day));
            checkin.ClaimTodayReward();
            Assert.Null(checkin.ClaimTodayReward());
            checkin.StartNewDay(false);
        }
        // The week begins anew, for who never missed a day too.
        Assert.NotNull(checkin.ClaimTodayReward());
        checkin.StartNewDay(true);
        // After a claim an unbroken chain moves one day on, as in the loop above; a broken one
        // goes back to day 1.
        Assert.Equal(1, checkin.GetTodayCheckinRewardData()!.baseData.day);
    }
}
