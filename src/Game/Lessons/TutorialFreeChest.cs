/*
 * Leads the player to the shop, to its chest tab and to a chest that is free right now, and ends
 * with that chest's popup open. Where no such chest is found the steps leave without Finish, so
 * the lesson stays unlearned and can be activated again.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>The shop gives a chest away now and then.</summary>
public sealed class TutorialFreeChest(int pId) : TutorialController(pId)
{
    public override bool LeadsHome => true;

    public override IEnumerator IEShow()
    {
        if (!GameData.shopItemGroup.GetChests().Exists(static chest => chest.HasFreeTimeCountdown() && chest.OpenableCount > 0)) yield break;
        yield return Tell(Localization.ID.FEATURE_ABOUT_0);
        MainPanel.PopAllPanel();
        if (MainPanel.InBattle) yield return IEBackHome();
        yield return Open(UIControlHUD.BtnShop, Alignment.Top, static () => MainPanel.ShopPanel);

        var shop = MainPanel.ShopPanel!;
        TutManager.LockPanel(shop);
        if (!shop.TabChest.IsOn)
        {
            yield return Focus(shop.TabChest, Alignment.Bot);
            yield return Until(() => shop.TabChest.IsOn);
        }
        // The first check came before the walk to the shop. Here the item itself is fetched, as
        // its button is what the hand needs.
        if (shop.GetFreeChest() is not { Data: { } chest } item || chest.OpenableCount == 0) yield break;
        Say(Localization.ID.COUNT_DESCRIPTION_ONE_18, item.BtnBuy, Alignment.Bot);
        yield return Open(item.BtnBuy, Alignment.TopRight, () => shop.ChestOpenPopup);
        Finish();
    }
}
