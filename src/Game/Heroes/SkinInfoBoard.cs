/*
 * Shows one skin's name, rarity, source and description, with a single button whose look and
 * action follow the skin's state. setData stores owner and skin together and refreshes; ShowData
 * and the button's handler both read that pair. What is sold in a bundle also counts as for sale,
 * so both of them test IsInShop first. A change in the currency that the skin costs draws the
 * board anew.
 */
namespace Varrow.Game;

/// <summary>Tells about a skin, and wears it, buys it, or leads to where it can be had.</summary>
public sealed class SkinInfoBoard : ListBoard
{
    private Label mTxtSkinName = null!, mTxtSkinRarity = null!, mTxtSource = null!, mTxtDescription = null!;
    private ISkinOwner? mOwner;
    private SkinData? mSkin;

    public BuyButtonTMP BtnEquip { get; private set; } = null!;

    protected override bool HasData => mSkin != null;

    /// <summary>
    /// Reads the skin without a null check, so it may be asked only after setData.
    /// </summary>
    private bool IsForSale => !mSkin!.Unlocked && mSkin.baseData.UnlockCondition == IDs.UNLOCK_BY_PAY;
    private bool IsInShop => IsForSale && mSkin!.IsBondWithBundle();

    public void setData(ISkinOwner owner, SkinData skin)
    {
        (mOwner, mSkin) = (owner, skin);
        Refresh();
    }

    protected override void Build()
    {
        var root = MakeBoard(576, 212);
        mTxtSkinName = Kit.Words(root, new Spot(0, 68, 524, 40), "", 32);
        var line = new Row(new Spot(0, 25, 524, 38), 14);
        var pills = Kit.Line(root, line.Rest, 14);
        mTxtSkinRarity = Kit.Pill(pills, 0, 0, "");
        // The width of 0 is only a start: the text is set below to fit its own width, so the line
        // can place it after the rarity.
        mTxtSource = Kit.Words(pills, new Spot(0, 0, 0, 38), "", 24);
        (mTxtSource.Tint, mTxtSource.Shrinks, mTxtSource.Rect.FitsWidth) = (KitColors.Secondary, false, true);
        mTxtDescription = Kit.Paragraph(root, new Spot(-112, -50, 300, 92), "", 24);
        mTxtDescription.Tint = KitColors.Secondary;
        BtnEquip = Kit.PriceButton(root, new Spot(159, -44, 206, 88), "", "iconBigGem", "");
        BtnEquip.Clicked += OnBtnEquip_Pressed;
        // Before setData the skin is null and no currency matches, so nothing is redrawn. Other
        // currencies are ignored because they cannot change whether this skin can be paid.
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == mSkin?.GetCostCurrency()) Refresh(); });
        Watch<SeasonChangedEvent>();
    }

    protected override void ShowData()
    {
        var skin = mSkin!;
        var name = skin.Unlocked ? skin.GetName() : Utils.formatString(Localization.Get(Localization.ID.NAME_LOCKED), skin.GetName());
        mTxtSkinName.Text = name.ToUpperInvariant();
        mTxtSkinRarity.ShowRarity(skin.baseData.rarity);
        mTxtSource.Text = skin.Unlocked ? "" : SourceOf(skin);
        mTxtDescription.Text = skin.GetDescription();
        // The currency icon belongs to a price, so it is off for a bundle and for equipping.
        BtnEquip.ActiveIcon(IsForSale && !IsInShop);
        // Blue leads to the shop, green buys, gold equips.
        BtnEquip.color = IsInShop ? ButtonColor.Blue : IsForSale ? ButtonColor.Green : ButtonColor.Gold;
        // In the last case the flag is true only for a skin that is owned and not worn; one
        // already worn and one still locked behind a rank or event both pass false.
        if (IsInShop) BtnEquip.SetPrice(Localization.Get(Localization.ID.P_TITLE_SHOP).ToUpperInvariant(), true);
        else if (IsForSale) BtnEquip.SetPrice(NumberText.Of(skin.GetCost()), skin.CanPay(), GeneralSetting.instance.GetCurrencyIcon(skin.GetCostCurrency(), true));
        else BtnEquip.SetPrice(Localization.Get(Localization.ID.EQUIP).ToUpperInvariant(), skin is { Unlocked: true, Equiped: false });
    }

    /// <summary>Empty for what is simply bought.</summary>
    private static string SourceOf(SkinData skin)
    {
        // Its meaning depends on the condition: a rank for one case, a rarity for another.
        var needed = skin.baseData.UnlockConditionValue;
        // A bundle goes before the skin's own condition, and only after this check is
        // GetBondBundle taken as not null.
        if (skin.IsBondWithBundle()) return Line(Localization.ID.SKIN_IN_BUNDLE, skin.GetBondBundle()!.GetName());
        return skin.baseData.UnlockCondition switch
        {
            IDs.UNLOCK_BY_RANK => Line(Localization.ID.REQUIREMENT_HERO_RANK, needed),
            IDs.UNLOCK_BY_RARITY => Line(Localization.ID.REQUIREMENT_HERO_RARITY, GeneralSetting.instance.GetRarityName(needed, false)),
            IDs.UNLOCK_BY_EVENT => Line(Localization.ID.SKIN_IN_EVENT, LocalizationGetter.GetCached("EVENT_NAME_" + NumberText.Of(skin.baseData.EventType))),
            _ => "",
        };

        static string Line(Localization.ID text, object value) => Utils.formatString(Localization.Get(text), value);
    }

    private void OnBtnEquip_Pressed()
    {
        // A skin from a bundle is not bought here; the bundle is opened instead. Otherwise an
        // owned skin is worn without reaching Buy, and one not owned is worn only if Buy succeeds.
        if (IsInShop) MainPanel.instance!.ShowBundle(mSkin!.GetBondBundle()!);
        else if (mSkin!.Unlocked || mSkin.Buy()) mOwner!.EquipSkin(mSkin.getId());
    }
}
