/*
 * Opens the casino panel once the casino is unlocked, and announces prizes that were won but not
 * yet collected.
 */
namespace Varrow.Game;

public sealed partial class MainPanel
{
    public CasinoPanel? CasinoPanel => GetCachedPanel(Game.CasinoPanel.Template);

    public void ShowCasinoPanel()
    {
        if (GameData.getInstance().casinoGroup.Unlocked) PushPanelToTop(Game.CasinoPanel.Template);
    }

    /// <summary>The game was closed while the wheels turned.</summary>
    private void TellPrizes()
    {
        // The prizes are collected right here; only their popup waits in the callback. Null or an
        // empty list announces nothing.
        if (GameData.getInstance().casinoGroup.CollectWon() is { Count: > 0 } prizes) Tell(News.Prizes, () => ShowRewardsPopup(prizes));
    }
}
