namespace Varrow.Game;

/// <summary>What the tower and its popup both do with a building that is worked on.</summary>
internal static class BuildingWork
{
    public static bool CanSpeedUpByVideo(BuildingData building) => building.CanSpeedUpByAds() && AdsHelper.instance.IsVideoRewardedAdReady(RewardedAdNetwork.None);

    /// <summary>The bricks come back, but the hours do not.</summary>
    public static void AskToCancel(BuildingData building, Action onCancelled) =>
        MainPanel.instance!.ShowMessagePopup(MessagesPopup.CreateQuestion(Localization.Get(Localization.ID.CANCEL_WORK_QUESTION), () =>
        {
            if (building.CancelUpgrading()) onCancelled();
        }));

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
