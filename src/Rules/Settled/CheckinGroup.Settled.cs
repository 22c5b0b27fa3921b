/*
 * Opens the daily timer and the previous reward id to readers, and finds the reward of one day
 * within a check-in circle, or null when no reward has that day.
 */
namespace Varrow.Rules;

public sealed partial class CheckinGroup
{
    public TimerTask dailyTimerTask => mDailyTimerTask;

    public int PreviousRewardId => mPreviousRewardId.getValue();

    /// <inheritdoc cref="GetCheckinRewards"/>
    public CheckinRewardData? GetCheckinRewardData(int pDay, int pCheckinCircle) => GetCheckinRewards(pCheckinCircle).Find(reward => reward.baseData.day == pDay);
}
