/*
 * Adds the shop's scenes, including the event and flash markets that are opened from it. Open
 * first fills the wallet and the stock, then shows the shop on a chosen tab, and one second later
 * runs the scene's own step if it has one. Those steps act on the panel, on the game data or on
 * MainPanel.
 */
namespace Varrow.Workbench;

/// <summary>The shop over a late battle.</summary>
public sealed class ShopScenes : SceneSet
{
    public ShopScenes()
    {
        Open("shop/chests", ShopPanel.ShopTab.Chest);
        Open("shop/gems", ShopPanel.ShopTab.Gem);
        Open("shop/bundles", ShopPanel.ShopTab.Chest, shop => shop.SwitchTo(ShopPanel.ShopTab.Bundle));
        // First throws if no flash pack can be bought or used, so the scene relies on the stock
        // that Open has prepared.
        Open("shop/flash", ShopPanel.ShopTab.Flash, _ => Shop.GetFlashPacks(true).First(pack => pack.CanBuyOrUse()).Claim());
        Open("shop/chest-info", ShopPanel.ShopTab.Chest, shop => shop.ShowChestDetailPopup(Shop.GetChest(IDs.CHEST_2)!));
        Open("shop/chest-opening", ShopPanel.ShopTab.Chest, shop =>
        {
            shop.OpenChest(Shop.GetChest(IDs.CHEST_2)!);
            // Presses the button five times, 0.9 seconds apart: at 0.7, 1.6, 2.5, 3.4 and 4.3
            // seconds after the chest is opened.
            for (var i = 0; i < 5; i++) shop.World.Delayed.After(0.7f + i * 0.9f, () => shop.ChestOpenPopup!.OnBtnOpen_Pressed());
        });
        Open("shop/event", ShopPanel.ShopTab.Chest, _ =>
        {
            GameData.getInstance().currencyGroup.addCurrency(IDs.CURRENCY_NEW_YEAR, 220);
            MainPanel.instance!.PushPanelToTop(EventMarketPanel.Template).Init(IDs.EVENT_NEW_YEAR);
        });
        Open("shop/event-gems", ShopPanel.ShopTab.Chest, _ =>
        {
            var market = MainPanel.instance!.PushPanelToTop(EventMarketPanel.Template);
            market.Init(IDs.EVENT_NEW_YEAR);
            market.SetInitialTab(EventMarketPanel.ShopTab.GemAndCrystal);
        });
        for (var season = IDs.EVENT_NEW_YEAR; season <= IDs.EVENT_CHRISTMAS; season++)
        {
            // The callbacks run after the loop and would share its variable, so without this copy
            // they would all see the value that ended it, one past IDs.EVENT_CHRISTMAS.
            var shown = season;
            Open("shop/event-news-" + NumberText.Of(season), ShopPanel.ShopTab.Chest, _ => MainPanel.instance!.PushPanelToTop(EventNewsPopup.Template).Init(shown));
        }
        Open("shop/flash-market", ShopPanel.ShopTab.Chest, _ => MainPanel.instance!.ShowFlashMarketPanel());
    }

    private static ShopItemGroup Shop => GameData.getInstance().shopItemGroup;

    private void Open(string name, ShopPanel.ShopTab tab, Action<ShopPanel>? then = null) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        var wallet = GameData.getInstance().currencyGroup;
        wallet.addGem(120);
        wallet.addBrick(230);
        wallet.addCrystal(40);
        // The feature, the stock and the claims are set before the panel is shown, so that it
        // opens on the finished data and needs no refresh.
        Shop.UnlockFeature();
        Shop.AddChestToStock(IDs.CHEST_0, 2);
        Shop.AddBundlePack(0, 1);
        Shop.GetChest(IDs.CHEST_1)!.Claim();
        Shop.GetChest(IDs.CHEST_4)!.AddScore(1);
        MainPanel.instance!.ShowShopPanel(tab);
        if (then != null) world.Delayed.After(1, () => then(MainPanel.instance.ShopPanel!));
    }));
}
