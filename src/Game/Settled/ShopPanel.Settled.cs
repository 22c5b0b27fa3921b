/*
 * Looks the chest popup up among the cached panels; may be null.
 */
namespace Varrow.Game;

public sealed partial class ShopPanel
{
    public ChestInfoPopup? ChestInfoPopup => GetCachedPanel(Game.ChestInfoPopup.Template);
}
