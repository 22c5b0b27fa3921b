namespace Varrow.Game;

public sealed partial class MainPanel
{
    public DailyCheckinPanel? DailyCheckinPanel => GetCachedPanel(Game.DailyCheckinPanel.Template);

    public void ShowDailyCheckinPanel() => ShowDailyCheckinPanel(false);

    private void ShowDailyCheckinPanel(bool comesUnasked)
    {
        CreatePanel(Game.DailyCheckinPanel.Template).comesUnasked = comesUnasked;
        PushPanelToTop(Game.DailyCheckinPanel.Template);
    }

    private void TellDailyGift()
    {
        if (CanCheckIn()) Tell(News.DailyGift, () => { if (CanCheckIn()) ShowDailyCheckinPanel(true); });

        static bool CanCheckIn() => GameData.getInstance().checkinGroup is { Unlocked: true, ClaimedRewardToday: false };
    }
}
