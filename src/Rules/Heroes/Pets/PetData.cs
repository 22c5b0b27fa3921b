namespace Varrow.Rules;

/// <summary>A pet of one of the kings. Pieces unlock it, food raises its rank, and its bonuses grow with the rank.</summary>
public sealed partial class PetData : UpgradableData, ISkinOwner, IComparable<PetData>
{
    private const int ID_COLLECTED = 10, ID_FEEDING = 11, ID_RARITY = 12, ID_RANK = 13, ID_EQUIPED = 14;

    private readonly IntegerData mTotalCollectedCard;
    private readonly IntegerData mTotalFeedingValue;
    private readonly IntegerData mRarity;
    private readonly IntegerData mRank;
    private readonly BoolData mEquiped;
    private readonly LocalizationGetter mName;
    private Sprite? mIcon;

    public Action? onRankChanged, onSkinChanged;

    public PetData(int pId, PetDefinition pBaseData) : base(pId)
    {
        baseData = pBaseData;
        mTotalCollectedCard = addData(new IntegerData(ID_COLLECTED));
        mTotalFeedingValue = addData(new IntegerData(ID_FEEDING));
        mRarity = addData(new IntegerData(ID_RARITY));
        mRank = addData(new IntegerData(ID_RANK));
        mEquiped = addData(new BoolData(ID_EQUIPED));
        mName = new LocalizationGetter("PET_NAME_" + NumberText.Of(pId), pBaseData.name);
        foreach (var a in pBaseData.Attributes) getAttributes().Add(new Attribute(a.id, a.value, a.unlock, a.increase, a.max));
    }

    public PetDefinition baseData { get; }

    /// <summary>The owner; null before loading.</summary>
    public LeaderData? leaderData { get; private set; }

    /// <summary>Pieces, never more than unlocking takes.</summary>
    public int totalCollectedCard => mTotalCollectedCard.getValue();

    /// <summary>Food since the last rank.</summary>
    public int totalFeedingValue => mTotalFeedingValue.getValue();

    /// <summary>At least that of its kind.</summary>
    public int rarity => Math.Max(mRarity.getValue(), baseData.defaultRarity);

    /// <summary>0 while locked.</summary>
    public int rank => mRank.getValue();

    /// <summary>At the king's side.</summary>
    public bool equiped => mEquiped.getValue();

    /// <summary>A pet's rank is its level.</summary>
    public override int getLevel() => rank;

    public override void postLoad()
    {
        base.postLoad();
        leaderData = GameData.getInstance().leadersGroup.GetLeader(baseData.leaderId);
        CheckSkins();
    }

    /// <summary>Answers how many of the pieces were still needed; the others are not taken.</summary>
    public int Collect(int pAmount)
    {
        var added = Math.Clamp(pAmount, 0, Math.Max(baseData.totalPieces - totalCollectedCard, 0));
        mTotalCollectedCard.addValue(added);
        return added;
    }

    public bool NeedsPieces => totalCollectedCard < baseData.totalPieces;
    public bool CanUnlock() => !IsUnlocked() && !NeedsPieces;
    public bool IsUnlocked() => rank > 0;

    public void Unlock()
    {
        if (!IsUnlocked()) RankUp();
    }

    public int GetNextRequiredFood() => LogicGeneral.CalcFoodToUpgradePet(rank + 1);

    /// <summary>It only waits for its owner: to be unlocked, or to be fed up to the next rank.</summary>
    public bool CanImprove() => IsUnlocked() ? GameData.getInstance().currencyGroup.canPayFood(GetNextRequiredFood() - totalFeedingValue) : CanUnlock();

    /// <summary>Pays the food. One meal brings one rank at most; what is left over counts for the next.</summary>
    public bool Feed(int pAmount)
    {
        if (!GameData.getInstance().currencyGroup.payFood(pAmount)) return false;
        var required = GetNextRequiredFood();
        mTotalFeedingValue.addValue(pAmount);
        if (totalFeedingValue < required) return true;
        mTotalFeedingValue.addValue(-required);
        RankUp();
        return true;
    }

    public void RankUp()
    {
        mRank.addValue(1);
        onRankChanged.Raise();
        TGame.raiseEvent(new PetRankUpEvent(getId()));
    }

    /// <summary>The king sees to it that only one pet is at its side.</summary>
    public void Equip(bool pValue) => mEquiped.setValue(pValue);

    public string GetName() => mName.Get();
    public Sprite? GetIcon() => mIcon ??= GeneralSetting.instance.GetPetIcon(getId());

    /// <summary>Null for a pet without skins.</summary>
    public List<SkinData>? GetSkins() => GameData.getInstance().skinGroup.GetPetsSkins(getId());
    public SkinData? GetEquipedSkin() => GetSkins().Worn();

    public void EquipSkin(int pSkinId)
    {
        if (GetSkins().Wear(pSkinId)) onSkinChanged.Raise();
    }

    /// <summary>Unlocks what is free or earned by now, and sees to it that one skin is worn.</summary>
    public void CheckSkins() => GetSkins().Review(rank);

    public int CompareTo(PetData? other) => baseData.CompareTo(other?.baseData);
}
