/*
 * Opens the daily check-in, either at the player's wish or as news when a gift is ready.
 */
namespace Varrow.Game;

public sealed partial class MainPanel
{
    public DailyCheckinPanel? DailyCheckinPanel => GetCachedPanel(Game.DailyCheckinPanel.Template);

    public void ShowDailyCheckinPanel() => ShowDailyCheckinPanel(false);

    private void ShowDailyCheckinPanel(bool comesUnasked)
    {
        // Set at each opening, because the panel is kept: an earlier visit that came by itself
        // must not make this one close after the claim.
        CreatePanel(Game.DailyCheckinPanel.Template).comesUnasked = comesUnasked;
        PushPanelToTop(Game.DailyCheckinPanel.Template);
    }

    private void TellDailyGift()
    {
        var gifts = GameData.getInstance().checkinGroup;
        // Asks twice, since the gift may have been taken between the telling and the moment the
        // news is shown.
        if (gifts.HasGift) Tell(News.DailyGift, () => { if (gifts.HasGift) ShowDailyCheckinPanel(true); });
    }
}
