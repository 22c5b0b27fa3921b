/*
 * Joins one skin definition with two flags, unlocked and worn, and answers what the skin costs now
 * and whether it can be bought. Buy goes through CanPay, takes the currency, then calls Unlock,
 * which raises the event. Wearing is a separate step that SkinList drives through Equip. Price and
 * currency both depend on isInSeason and are worked out at each call, so neither should be kept
 * across a change of event.
 */
using System.Globalization;

namespace Varrow.Rules;

/// <summary>Another look of one hero, king or pet.</summary>
public sealed class SkinData : DataGroup, IComparable<SkinData>
{
    private readonly BoolData mUnlocked;
    private readonly BoolData mEquiped;
    private readonly SkinType mSkinType;
    private readonly LocalizationGetter mName;
    private readonly LocalizationGetter mDescription;
    private Sprite? mIcon;

    public SkinData(int pId, SkinDefinition pBaseData, SkinType pSkinType) : base(pId)
    {
        baseData = pBaseData;
        mSkinType = pSkinType;
        // Any type but hero and leader falls to PET. The prefix keeps equal ids of different types
        // apart in the text keys.
        var owner = pSkinType switch { SkinType.HeroSkin => "HERO", SkinType.LeaderSkin => "LEADER", _ => "PET" };
        mName = new LocalizationGetter($"{owner}_SKIN_NAME_{NumberText.Of(pId)}", pBaseData.name);
        mDescription = new LocalizationGetter($"{owner}_SKIN_ABOUT_{NumberText.Of(pId)}", pBaseData.description);
        // The numbers 0 and 1 are ids within this group and must differ.
        mUnlocked = addData(new BoolData(0));
        mEquiped = addData(new BoolData(1));
    }

    public SkinDefinition baseData { get; }
    public bool Unlocked => mUnlocked.getValue();
    public bool Equiped => mEquiped.getValue();

    public string GetName() => mName.Get();
    public string GetDescription() => mDescription.Get();

    /// <summary>Does not wear it.</summary>
    public void Unlock()
    {
        // Stops the event from being raised twice, so SkinList.Review can call this again for
        // skins earned long ago.
        if (Unlocked) return;
        mUnlocked.setValue(true);
        TGame.raiseEvent(new UnlockSkinEvent(getId(), mSkinType));
    }

    /// <summary>The owner sees to it that only one skin is worn.</summary>
    public void Equip(bool pValue) => mEquiped.setValue(pValue);

    /// <summary>A seasonal skin has another price while its event runs.</summary>
    public int GetCost() => isInSeason() ? baseData.UnlockConditionValueEvent : baseData.UnlockConditionValue;
    public int GetCostCurrency() => isInSeason() ? baseData.CurrencyTypeEvent : baseData.CurrencyType;

    /// <summary>Skins are sold for what the wallet holds, never for real money.</summary>
    public bool CanPay() => baseData.UnlockCondition == IDs.UNLOCK_BY_PAY
        && GetCostCurrency() is >= 0 and not IDs.CURRENCY_REAL
        && GameData.getInstance().currencyGroup.CanPay(GetCostCurrency(), GetCost());

    public bool Buy()
    {
        // Order matters: an owned skin never reaches Pay, and Unlock runs only once Pay has
        // returned true.
        if (Unlocked || !CanPay() || !GameData.getInstance().currencyGroup.Pay(GetCostCurrency(), GetCost())) return false;
        Unlock();
        return true;
    }

    /// <summary>The shop sells it in a bundle at the moment.</summary>
    public bool IsBondWithBundle() => GetBondBundle()?.CanShow() ?? false;

    /// <summary>
    /// -1 marks a skin tied to no bundle.
    /// </summary>
    public BundleData? GetBondBundle() =>
        baseData.BundlerPackBonded == -1 ? null : GameData.getInstance().shopItemGroup.GetBundle(baseData.BundlerPackBonded);

    /// <summary>
    /// Only a found picture is kept; after a null the next call searches again.
    /// </summary>
    public Sprite? GetIcon() => mIcon ??= GeneralSetting.instance.GetSkinIcon(IconName(mSkinType, baseData.ownerId, baseData.skinId), mSkinType);

    /// <summary>Owners count from 01 in these names.</summary>
    public static string IconName(SkinType pType, int pOwnerId, string pSkinId = "common")
    {
        // Hero 0 without a skin name gives hero_01_common.
        var kind = pType switch { SkinType.HeroSkin => "hero", SkinType.LeaderSkin => "leader", _ => "pet" };
        return string.Create(CultureInfo.InvariantCulture, $"{kind}_{pOwnerId + 1:00}_{pSkinId}");
    }

    /// <summary>
    /// Gives the order that SkinGroup sorts each owner's list by.
    /// </summary>
    public int CompareTo(SkinData? other) => baseData.CompareTo(other?.baseData);

    /// <summary>
    /// -1 means no event and is ruled out first, so such a skin keeps its plain price whatever the
    /// server reports.
    /// </summary>
    private bool isInSeason() => baseData.EventType != -1 && baseData.EventType == ServerManager.GetCurrentEvent();
}
