namespace Varrow.Rules;

// Copies, crafting and what may be worn.
public sealed partial class EquipmentData
{
    /// <summary>Of one rarity, for one copy of the next.</summary>
    public const int PiecesForOne = 3;

    public int GetStockNumber(int pRarity) => Math.Max(mStockNumbers.getValueAt(mRarities.getIndexOf(pRarity)), 0);

    public bool HasItem() => mStockNumbers.listValues().Exists(stock => stock > 0);

    /// <summary>Whether the hero could wear this rarity.</summary>
    public bool IsUnlocked() => IsUnlocked(IDs.RARITY_COMMON);
    public bool IsUnlocked(int pRarity) => ownerRank >= baseData.RankRequirements[pRarity] && ownerCeiling >= pRarity;

    /// <summary>Adds copies, or takes some away. Common copies and rarities that gear does not have are left out.</summary>
    public void Add(int pRarity, int pNumber)
    {
        if (!isCraftable(pRarity)) return;
        setStock(pRarity, Math.Max(GetStockNumber(pRarity) + pNumber, 0));
        if (pNumber > 0) TGame.raiseEvent(new EquipmentArchivedEvent(getId(), pRarity, pNumber));
    }

    public void EquipHighestRarity()
    {
        var highest = GetHighestRarity(true);
        if (highest == ManualRarityEquipped) return;
        mManualRarityEquipped.setValue(highest);
        refreshAttributes();
    }

    /// <summary>-1 when there is none.</summary>
    /// <param name="pAllConditions">Only what the hero may wear.</param>
    public int GetHighestRarity(bool pAllConditions)
    {
        for (var rarity = IDs.RARITY_LEGENDARY; rarity >= IDs.RARITY_COMMON; rarity--)
            if (GetStockNumber(rarity) > 0 && (!pAllConditions || IsUnlocked(rarity))) return rarity;
        return IDs.RARITY_NULL;
    }

    public bool CanUpToNextRarity() => ManualRarityEquipped < GetHighestRarity(true);

    /// <summary>The best copy in the wardrobe, when the hero may not wear it yet; -1 for none.</summary>
    public int GetWaitingRarity() => GetHighestRarity(false) is > IDs.RARITY_COMMON and var best && !IsUnlocked(best) ? best : IDs.RARITY_NULL;

    /// <summary>What the hero lacks to wear this rarity.</summary>
    public string GetWearRequirementMessage(int pRarity) => Utils.JoinString(", ",
        ownerRank < baseData.RankRequirements[pRarity] ? Utils.formatString(Localization.Get(Localization.ID.REQUIREMENT_HERO_RANK), baseData.RankRequirements[pRarity]) : "",
        ownerCeiling < pRarity ? Utils.formatString(Localization.Get(Localization.ID.REQUIREMENT_HERO_RARITY), GeneralSetting.instance.GetRarityName(pRarity - 1, false)) : "");

    /// <summary>The rarity that this rank opens to its hero as he is; -1 for none.</summary>
    public int GetEquipableRarityAtRank(int pRank) =>
        Array.IndexOf(baseData.RankRequirements, pRank) is var rarity && rarity <= ownerCeiling ? rarity : IDs.RARITY_NULL;

    /// <summary>Whether the hero could use a copy of the next rarity that can be crafted now.</summary>
    public bool CanCraftAtleastOne()
    {
        for (var rarity = Math.Min(GetOwner()?.rarity ?? 0, IDs.RARITY_LEGENDARY - 1); rarity >= IDs.RARITY_UNCOMMON; rarity--)
            if (GetStockNumber(rarity) >= PiecesForOne && baseData.RankRequirements[rarity + 1] <= ownerRank) return true;
        return false;
    }

    /// <summary>Whether crafting step by step from lower copies gets there, whatever it costs.</summary>
    public bool CanCraftFromPieces(int pRarity) => costOfSteps(pRarity) != null;

    /// <summary>Whether crafting, step by step, makes something that the hero may wear and that is better than all he has, and can be paid.</summary>
    public bool CanCraftBetter()
    {
        for (var rarity = Math.Max(ManualRarityEquipped, GetHighestRarity(true)) + 1; rarity <= IDs.RARITY_LEGENDARY && IsUnlocked(rarity); rarity++)
            if (costOfSteps(rarity) is { } crystals && GameData.getInstance().currencyGroup.canPayCrystal(crystals)) return true;
        return false;
    }

    /// <summary>Whether a copy of this rarity is, or leads to, something better. Of a step on the way no more are wanted than the next one takes.</summary>
    public bool IsWanted(int pRarity) => CanCraftBetter() && GetStockNumber(pRarity) < PiecesForOne;

    public bool CanCraftFromPiecesDirectly(int pRarity) =>
        hasPieces(pRarity) && GameData.getInstance().currencyGroup.CanPay(IDs.CURRENCY_CRYSTAL, GetCraftFromPiecesCost(pRarity));

    public int GetCraftFromPiecesCost(int pRarity) => pRarity * 100 + 100;

    /// <summary>Three copies and some crystals make one copy of the next rarity. It is not put on.</summary>
    public bool CraftFromPieces(int pRarity)
    {
        if (!hasPieces(pRarity) || !GameData.getInstance().currencyGroup.Pay(IDs.CURRENCY_CRYSTAL, GetCraftFromPiecesCost(pRarity))) return false;
        setStock(pRarity, GetStockNumber(pRarity) + 1);
        setStock(pRarity - 1, GetStockNumber(pRarity - 1) - PiecesForOne);
        return true;
    }

    /// <summary>The highest rarity within the hero's reach that lower copies can make; 0 for none.</summary>
    public int GetHighestRarityCanCraft(bool pAllConditions)
    {
        for (var rarity = Math.Min(ownerCeiling, IDs.RARITY_LEGENDARY); rarity >= IDs.RARITY_UNCOMMON; rarity--)
            if (CanCraftFromPieces(rarity) && baseData.RankRequirements[rarity] <= ownerRank) return rarity;
        Debug.LogError("Something wrong here!");
        return IDs.RARITY_COMMON;
    }

    public int GetUpgradeCost() => Rank * 100 + 100;
    public bool CanUpgrade() => IsUnlocked() && HasItem() && GameData.getInstance().currencyGroup.canPayCrystal(GetUpgradeCost());

    public bool Upgrade()
    {
        if (!CanUpgrade() || !GameData.getInstance().currencyGroup.payCrystal(GetUpgradeCost())) return false;
        mRank.addValue(1);
        refreshAttributes();
        onRankChanged.Raise();
        return true;
    }

    private int ownerRank => GetOwner()?.rank ?? 0;

    /// <summary>Heroes wear gear up to one rarity above their own.</summary>
    private int ownerCeiling => (GetOwner()?.rarity ?? -1) + 1;

    private static bool isCraftable(int pRarity) => pRarity is >= IDs.RARITY_UNCOMMON and <= IDs.RARITY_LEGENDARY;

    private bool hasPieces(int pRarity) => isCraftable(pRarity) && GetStockNumber(pRarity - 1) >= PiecesForOne;

    /// <summary>Crystals for one copy and for all that must be crafted before it; null when copies are missing.</summary>
    private int? costOfSteps(int pRarity)
    {
        var (crystals, wanted) = (0, 1);
        for (var rarity = pRarity; rarity > IDs.RARITY_COMMON && wanted > 0; rarity--)
        {
            crystals += wanted * GetCraftFromPiecesCost(rarity);
            wanted = Math.Max(wanted * PiecesForOne - GetStockNumber(rarity - 1), 0);
        }
        return wanted > 0 ? null : crystals;
    }

    private void setStock(int pRarity, int pStock)
    {
        var index = mRarities.getIndexOf(pRarity);
        if (index < 0)
        {
            index = mRarities.getTotalValues();
            mRarities.addValue(pRarity);
        }
        if (mStockNumbers.getValueAt(index) != pStock) mStockNumbers.setValueAt(index, pStock);
    }
}
