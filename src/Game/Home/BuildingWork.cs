namespace Varrow.Game;

/// <summary>What the tower and its popup both do with a building that is worked on.</summary>
internal static class BuildingWork
{
    private const int SecondsOfDay = 86400;

    /// <summary>05, 04:59, 01:02:03, 2 days 01:02:03; empty for 0.</summary>
    public static string Time(long seconds)
    {
        var (days, rest) = Math.DivRem(seconds, SecondsOfDay);
        if (days == 0) return TimeHelper.FormatHHMMss(seconds, false);
        var text = Localization.Get(days == 1 ? Localization.ID.ONE_DAY : Localization.ID.SEVERAL_DAYS);
        return Utils.formatString(text, days) + " " + TimeHelper.FormatHHMMss(rest, true);
    }

    public static bool CanSpeedUpByVideo(BuildingData building) => building.CanSpeedUpByAds() && AdsHelper.instance.IsVideoRewardedAdReady(RewardedAdNetwork.None);

    /// <summary>For the building that was meant, wherever the player looks when the video ends.</summary>
    public static void SpeedUpByVideo(BuildingData building, string eventName, Action onDone)
    {
        if (!CanSpeedUpByVideo(building)) return;
        AdsHelper.instance.ShowVideoRewardedAd(isWatched =>
        {
            if (!isWatched || ServerManager.GetCurrentTime() is not { } now) return;
            building.lastTimeWatchAd = now;
            building.SpeedUpgrade(true);
            onDone();
            FirebaseManager.LogEvent(eventName);
        }, RewardedAdNetwork.None);
    }
}
