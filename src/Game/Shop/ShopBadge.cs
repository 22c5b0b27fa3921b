namespace Varrow.Game;

/// <summary>On the shop's button while a chest waits to be opened.</summary>
public sealed class ShopBadge : DataView
{
    private Label badge = null!;

    protected override void Build()
    {
        badge = Kit.Badge(Object, 0, 0);
        Watch<ItemChangedEvent>();
        EverySecond(Refresh);
    }

    protected override void ShowData() =>
        badge.ShowPlate(GameData.getInstance().shopItemGroup.GetChests().Exists(chest => chest.IsFreeNow() || chest.stockNumber > 0));
}
