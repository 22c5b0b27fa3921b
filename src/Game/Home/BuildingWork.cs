namespace Varrow.Game;

/// <summary>What the tower and its popup both do with a building that is worked on.</summary>
internal static class BuildingWork
{
    /// <summary>Gems that nobody spends with one click.</summary>
    private const int ManyGems = 100;

    public static bool CanSpeedUpByVideo(BuildingData building) => building.CanSpeedUpByAds() && AdsHelper.instance.IsVideoRewardedAdReady(RewardedAdNetwork.None);

    /// <summary>How much sooner a video brings the end, on the button that asks for it.</summary>
    public static void TellSaving(ExtButton button, float x, float y, float height) =>
        Kit.Pill(button.label!.Object.Parent!, x, y, "-" + TimeHelper.FormatDHMs(Constants.BUILDING_SPEEDUP_AD_DURATION), height);

    /// <summary>The price sinks while the question stands there: it names the one that is taken.</summary>
    public static void Finish(BuildingData building)
    {
        if (building.GetInstantFinishCost() < ManyGems)
        {
            building.InstantFinish();
            return;
        }
        var question = MessagesPopup.CreateQuestion(Question(), () => building.InstantFinish());
        (question.contentNow, question.yesLoses) = (Question, false);       // the gems buy something
        MainPanel.instance!.ShowMessagePopup(question);

        string Question() => Utils.formatString(Localization.Get(Localization.ID.FINISH_WORK_QUESTION), building.GetInstantFinishCost());
    }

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
