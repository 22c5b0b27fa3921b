/*
 * Opens and hides the power-up tray over the control bar, and opens the panel for buying
 * power-ups. While the tray is open, MainPanel's own canvas order is raised; the former order is
 * kept in mOrderWithoutWidget and put back on hiding.
 */
using System.Numerics;

namespace Varrow.Game;

// What strengthens the battle.
public sealed partial class MainPanel
{
    private PowerUpWidget? mPowerUpWidget;
    private int mOrderWithoutWidget;

    /// <summary>
    /// A destroyed tray counts as none, so the next ShowPowerUpWidget creates a new one.
    /// </summary>
    public PowerUpWidget? PowerUpWidget => mPowerUpWidget.Exists() ? mPowerUpWidget : null;
    public bool IsChoosingPowerUp => PowerUpWidget is { Object.IsActive: true };
    public PurchasePowerUpPanel? PurchasePowerUpPanel => GetCachedPanel(Game.PurchasePowerUpPanel.Template);

    /// <summary>It lies over the control bar, and what opens meanwhile over both.</summary>
    /// <param name="pPosition">The middle of the button that opens it.</param>
    public void ShowPowerUpWidget(Vector3 pPosition)
    {
        var widget = mPowerUpWidget = PowerUpWidget ?? Game.PowerUpWidget.Template.Create(Object);
        // Only when the tray was hidden: a second call while it is open would save the raised
        // order as the former one.
        if (!widget.Object.IsActive) (mOrderWithoutWidget, CanvasOrder) = (CanvasOrder, UIControlHUD.BarOrder + 1);
        widget.Object.Position = pPosition;
        widget.SetActive(true);
        widget.Object.MoveToFront();
        (widget.Canvas.HasOwnOrder, widget.Canvas.Order) = (true, (TopPanel ?? this).CanvasOrder + 1);
    }

    public void HidePowerUpWidget()
    {
        UIControlHUD.instance?.ActivePowerUpButton(true);
        // The bar's button is switched on in any case, but the order is restored only if the tray
        // was really open.
        if (PowerUpWidget is not { Object.IsActive: true } widget) return;
        widget.SetActive(false);
        CanvasOrder = mOrderWithoutWidget;
    }

    public void showPurchasePowerUpPanel(UsePowerUpButton button) => PushPanelToTop(Game.PurchasePowerUpPanel.Template).setData(button);
}
