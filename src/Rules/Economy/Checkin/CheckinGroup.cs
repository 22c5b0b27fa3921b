namespace Varrow.Rules;

/// <summary>
/// The game's own day, counted down in real time, and a reward for each day on which the player comes. The first one begins with
/// the unlocking and ends in a night, so that nobody who comes every evening misses one.
/// </summary>
public sealed partial class CheckinGroup : DataGroup
{
    public const string FILE_PATH = "Data/CheckinRewards";
    public const int SECONDS_DAY = TimeUtils.SECONDS_PER_DAY;

    private const int DaysOfFirstWeek = 7, HourOfEnd = 4;

    /// <summary>Who begins shortly before the end of a day has the next one too.</summary>
    private const int ShortestDay = 3 * TimeUtils.SECONDS_PER_HOUR;

    private const int ID_REWARDS = 0, ID_CLAIMED_TODAY = 1, ID_COUNT = 3, ID_TIMER = 4, ID_UNLOCKED = 5, ID_PREVIOUS_REWARD = 6;

    private readonly DataGroup mCheckinRewardsGroup;
    private readonly BoolData mClaimedRewardToday;
    private readonly IntegerData mDailyCheckinCount;
    private readonly TimerTask mDailyTimerTask;
    private readonly BoolData mUnlocked;
    private readonly IntegerData mPreviousRewardId;
    private bool hasStarted;
    private long? missedEnd;

    public CheckinGroup(int id) : base(id)
    {
        mCheckinRewardsGroup = addData(new DataGroup(ID_REWARDS));
        mClaimedRewardToday = addData(new BoolData(ID_CLAIMED_TODAY));
        mDailyCheckinCount = addData(new IntegerData(ID_COUNT));
        mDailyTimerTask = addData(TimerTask.createTask(ID_TIMER));
        mUnlocked = addData(new BoolData(ID_UNLOCKED));
        mPreviousRewardId = addData(new IntegerData(ID_PREVIOUS_REWARD, -1));
        // A day may end before anybody can be told: it is told when the routine starts.
        mDailyTimerTask.setTaskFinishListener((_, remain) => missedEnd = remain);

        var rows = ParserUtils.readSheet<CheckinRewardDefinition>(FILE_PATH);
        rows.Sort();
        foreach (var row in rows) mCheckinRewardsGroup.addData(new CheckinRewardData(row.id, row));
    }

    public bool ClaimedRewardToday => mClaimedRewardToday.getValue();

    /// <summary>Days begun so far.</summary>
    public int DailyCheckinCount => mDailyCheckinCount.getValue();
    public bool Unlocked => mUnlocked.getValue();

    /// <summary>Today's has not been taken yet.</summary>
    public bool HasGift => Unlocked && !ClaimedRewardToday;
    public static int secondsOfDay => SECONDS_DAY;

    public bool IsFirstDay() => DailyCheckinCount <= 1;
    public long GetRemainSecondsOfDay() => mDailyTimerTask.getRemainSeconds();

    public void UnlockFeature()
    {
        mUnlocked.setValue(true);
        StartDailyCheckinRoutine();
    }

    /// <summary>From now on days begin. Called when those who want to hear of them are there.</summary>
    public void StartDailyCheckinRoutine()
    {
        if (!Unlocked) return;
        hasStarted = true;
        mDailyTimerTask.setTaskFinishListener((_, remain) => onDayEnded(remain));
        if (missedEnd is { } remain)
        {
            missedEnd = null;
            onDayEnded(remain);
        }
        else if (!mDailyTimerTask.isRunning())
        {
            mDailyTimerTask.start(secondsOfFirstDay);
            StartNewDay(false);
        }
    }

    /// <summary>The weekly rewards begin anew when all are taken, or when the player stayed away for a whole day.</summary>
    public void StartNewDay(bool pBreakChain)
    {
        if (DailyCheckinCount > DaysOfFirstWeek && (pBreakChain || GetNextCheckinReward() == null)) ResetCheckinCircle(CheckinCircle.WEEKLY);
        mDailyCheckinCount.addValue(1);
        mClaimedRewardToday.setValue(false);
        TGame.raiseEvent(new StartNewDayEvent(DailyCheckinCount, pBreakChain));
    }

    public int GetCheckinCircle() => DailyCheckinCount > DaysOfFirstWeek ? CheckinCircle.WEEKLY : CheckinCircle.FIRST_WEEK;

    /// <param name="pCheckinCircle">-1 for the current one.</param>
    public List<CheckinRewardData> GetCheckinRewards(int pCheckinCircle)
    {
        var circle = pCheckinCircle == -1 ? GetCheckinCircle() : pCheckinCircle;
        return [.. Rewards.Where(reward => reward.baseData.circle == circle)];
    }

    public CheckinRewardData? GetNextCheckinReward() => GetCheckinRewards(-1).Find(reward => !reward.claimed);
    public CheckinRewardData? GetLastestClaimedCheckinReward() => GetCheckinRewards(-1).FindLast(reward => reward.claimed);
    public CheckinRewardData? GetTodayCheckinRewardData() => ClaimedRewardToday ? GetLastestClaimedCheckinReward() : GetNextCheckinReward();

    /// <summary>Null when there is nothing to give today.</summary>
    public RewardInfo? ClaimTodayReward()
    {
        if (GetTodayCheckinRewardData() is not { } reward || reward.Claim() is not { } given) return null;
        mClaimedRewardToday.setValue(true);
        mPreviousRewardId.setValue(reward.getId());
        return given;
    }

    public void ResetCheckinCircle(int pRewardKind)
    {
        foreach (var reward in GetCheckinRewards(pRewardKind)) reward.ResetClaim();
    }

    public override void load()
    {
        missedEnd = null;
        base.load();
    }

    public override void postLoad()
    {
        base.postLoad();
        if (hasStarted) StartDailyCheckinRoutine();       // another game was loaded meanwhile
    }

    private static int secondsOfFirstDay
    {
        get
        {
            var left = secondsOfDay - (int)TimeHelper.GetLocalTime().AddHours(-HourOfEnd).TimeOfDay.TotalSeconds;
            return left < ShortestDay ? left + secondsOfDay : left;
        }
    }

    private IEnumerable<CheckinRewardData> Rewards => mCheckinRewardsGroup.getChildDatas().Cast<CheckinRewardData>();

    /// <summary>However many days went by, one begins, and ends when it would have ended anyway.</summary>
    private void onDayEnded(long pRemain)
    {
        var late = Math.Abs(pRemain);
        mDailyTimerTask.start(secondsOfDay - late % secondsOfDay);
        StartNewDay(late >= secondsOfDay);
    }
}
