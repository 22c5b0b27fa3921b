namespace Varrow.Game;

/// <summary>What a thing costs, on its button, and how much of that is missing, in words beside it.</summary>
internal static class PriceTag
{
    /// <param name="word">On the button when nothing has to be paid.</param>
    public static void ShowPrice(this BuyButtonTMP button, ConsumableItemData item, Localization.ID? word, Label missing)
    {
        var row = item.baseData;
        var price = (int)row.defaultPrice;
        button.ActiveIcon(word == null);
        button.color = word == null ? ButtonColor.Green : ButtonColor.Gold;
        button.SetPrice(word is { } free ? Localization.Get(free).ToUpperInvariant() : NumberText.Of(price), item.CanBuyOrUse(), GeneralSetting.instance.GetCurrencyIcon(row.currencyId, true));
        missing.Text = word == null ? Missing(row.currencyId, price) : "";
    }

    public static void ShowSoldOut(this BuyButtonTMP button, Label missing)
    {
        button.ActiveIcon(false);
        button.SetPrice(Localization.Get(Localization.ID.SOLD_OUT).ToUpperInvariant(), false);
        missing.Text = "";
    }

    /// <summary>Empty when it can be paid.</summary>
    public static string Missing(int currency, int price)
    {
        var missing = price - GameData.getInstance().currencyGroup.GetNumberValue(currency);
        return missing > 0 ? Utils.formatString(Localization.Get(Localization.ID.MISSING_CURRENCY), missing, new RewardInfo(IDs.REWARD_TYPE_CURRENCY, currency, missing).GetName()) : "";
    }
}
