/*
 * Stops the battle and has the player open the power-up tray. From there a power-up in stock is
 * used at once, while an empty stock leads through the purchase panel, where one is bought. The
 * manager lets the battle go on however the lesson ends.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>Power-ups help for a while.</summary>
public sealed class TutorialPowerUp(int pId) : TutorialController(pId)
{
    private const int GemsGiven = 100;

    private static bool IsBuying => IsOpen(MainPanel.PurchasePowerUpPanel);

    public override IEnumerator IEShow()
    {
        yield return GoToBattle(Localization.ID.TUT_POWERUP_1);
        TutManager.PauseBattle(true);
        UsePowerUpButton? choice = null;
        do
        {
            // A click beside the tray has closed it.
            Say(Localization.ID.TUT_POWERUP_1, UIControlHUD.BtnPowerUp, Alignment.TopLeft);
            yield return Open(UIControlHUD.BtnPowerUp, Alignment.Left, static () => MainPanel.PowerUpWidget);
            choice = MainPanel.PowerUpWidget!.GetUnlockedPowerUpSlot();
            // Nothing unlocked to show: the lesson leaves unfinished.
            if (choice == null) yield break;
            if (choice.Data!.stockNumber > 0)
            {
                yield return Press(choice.BtnUse, Alignment.Left);
                Finish();
                yield break;
            }
            yield return Focus(choice.BtnUse, Alignment.Left, isRound: true);
            // Either the purchase panel has opened, or the tray is gone and the next round has it
            // opened again.
            yield return Until(static () => IsBuying || !IsOpen(MainPanel.PowerUpWidget));
            // One frame later IsBuying is read once more, so a tray that closes just before the
            // purchase panel opens does not start another round.
            yield return null;
        }
        while (!IsBuying);

        var popup = MainPanel.PurchasePowerUpPanel!;
        TutManager.LockPanel(popup);
        yield return Focus(popup.btnBuy, Alignment.Right);
        Say(Localization.ID.TUT_POWERUP_2, popup.btnBuy, Alignment.Bot);
        yield return Pay(GemsGiven, IDs.CURRENCY_GEM, (int)choice.Data!.baseData.defaultPrice, popup.btnBuy);
        yield return Press(popup.btnBuy, Alignment.Right);
        Finish();
    }
}
