/*
 * Shows the tray of power-ups closed in on from four sides: opened, with three running, and with
 * one of two pressed. Open prepares the same stock for each scene in a late battle, then runs the
 * scene's action through BattleScenes.AfterNews.
 */
namespace Varrow.Workbench;

/// <summary>The tray with the power-ups, the purchase, and the flags of those that run.</summary>
public sealed class PowerUpScenes : SceneSet
{
    public PowerUpScenes()
    {
        Open("powerups", static () => UIControlHUD.instance!.BtnPowerUp.Click());
        Open("powerups/running", static () =>
        {
            foreach (var id in (int[])[IDs.POWER_UPS_SPEED, IDs.POWER_UPS_SHIELD, IDs.POWER_UPS_DOUBLE_GOLD]) GameData.getInstance().CurrentGameMode().getPowerUpById(id)!.Claim();
        });
        Open("powerups/buy", static () => Press(IDs.POWER_UPS_SHIELD));
        Open("powerups/gold", static () => Press(IDs.POWER_UPS_GOLD_BAG));
    }

    /// <summary>
    /// Opens the tray first, then looks for the button with that id and calls its handler directly.
    /// The id must have a button there, or the call fails on null.
    /// </summary>
    private static void Press(int powerUp)
    {
        UIControlHUD.instance!.BtnPowerUp.Click();
        MainPanel.instance!.PowerUpWidget!.Object.FindComponentsInChildren<UsePowerUpButton>().Find(button => button.Data?.getId() == powerUp)!.onUseOrPurchase();
    }

    private void Open(string name, Action open) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        var data = GameData.getInstance();
        data.currencyGroup.addGem(200);
        // All six are unlocked, but only speed and skip wave are added to the stock; the shield
        // and the gold bag that Press uses get none here.
        foreach (var id in (int[])[IDs.POWER_UPS_SPEED, IDs.POWER_UPS_GOLD_BAG, IDs.POWER_UPS_AUTO_TAP, IDs.POWER_UPS_SKIP_WAVE, IDs.POWER_UPS_SHIELD, IDs.POWER_UPS_DOUBLE_GOLD]) data.shopItemGroup.UnlockPowerUp(id);
        data.shopItemGroup.AddPowerUp(IDs.POWER_UPS_SPEED, 2);
        data.shopItemGroup.AddPowerUp(IDs.POWER_UPS_SKIP_WAVE, 3);
        foreach (var milestone in data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        BattleScenes.AfterNews(world, open);
    }));
}
