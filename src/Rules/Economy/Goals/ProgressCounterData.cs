namespace Varrow.Rules;

/// <summary>
/// The saved number behind a goal. Some types count what happens; the others read how far the player is, whenever that has
/// changed. It listens only while it is switched on.
/// </summary>
public sealed partial class ProgressCounterData : DataGroup
{
    private readonly IntegerData mCurrentCount;
    private readonly BigNumberData mCurrentCountBig;
    private readonly int countType;

    /// <summary>What a building or hero needs in order to count, for the types that count how many have it.</summary>
    private int conditionNumber;

    /// <summary>The one enemy, building, hero or pet; -1 for any.</summary>
    private int targetId = -1;

    /// <summary>Not told of gold: it comes in far too often.</summary>
    public Action? onProgressChanged;

    public ProgressCounterData(int pId, int pCountType) : base(pId)
    {
        countType = pCountType;
        mCurrentCount = addData(new IntegerData(0));
        mCurrentCountBig = addData(new BigNumberData(1));
    }

    public int CurrentCount => mCurrentCount.getValue();

    /// <summary>Gold.</summary>
    public BigNumberAlpha CurrentCountBig => mCurrentCountBig.GetValue();

    /// <summary>What the player already has counts at once.</summary>
    public void SetTarget(int pTargetId, int pConditionNumber)
    {
        targetId = pTargetId;
        conditionNumber = pConditionNumber;
        ManualCheck();
    }

    public void AddCount(int pValue)
    {
        mCurrentCount.addValue(pValue);
        onProgressChanged.Raise();
    }

    public void AddCount(BigNumberAlpha pValue)
    {
        mCurrentCountBig.AddValue(pValue);
        onProgressChanged.Raise();
    }

    public void SetCount(int pValue)
    {
        if (pValue == CurrentCount) return;
        mCurrentCount.setValue(pValue);
        onProgressChanged.Raise();
    }

    /// <summary>Reads again how far the player is. Types that count what happens stay as they are.</summary>
    public void ManualCheck()
    {
        if (readState() is { } count) SetCount(count);
    }

    /// <summary>Null for what can only be counted while it happens.</summary>
    private int? readState()
    {
        var data = GameData.getInstance();
        return countType switch
        {
            IDs.COUNT_BUILDING_AT_LEVEL => data.buildingGroup.GetBuildings().Count(building => building.rank >= conditionNumber),
            IDs.COUNT_HERO_AT_RARITY => data.heroesGroup.mHeroesList.Count(hero => hero.rarity >= conditionNumber),
            IDs.COUNT_HERO_AT_RANK => data.heroesGroup.mHeroesList.Count(hero => hero.rank >= conditionNumber),
            IDs.COUNT_HERO_UNLOCKED => data.heroesGroup.getTotalHeroUnlocked(),
            IDs.COUNT_PET_UNLOCKED => data.petsGroup.GetPets().Count(pet => pet.IsUnlocked()),
            IDs.COUNT_NORMAL_ARTIFACT => data.artifactGroup.CountUsedSlot(false),
            IDs.COUNT_MYTHICAL_ARTIFACT => data.artifactGroup.CountUsedSlot(true),
            IDs.REACH_BUILDING_LEVEL => highest(data.buildingGroup.GetBuildings(), building => building.rank),
            IDs.REACH_HERO_RANK => highest(data.heroesGroup.mHeroesList, hero => hero.rank),
            IDs.REACH_HERO_RARITY => highest(data.heroesGroup.mHeroesList, hero => hero.rarity),
            IDs.REACH_PET_RANK => highest(data.petsGroup.GetPets(), pet => pet.rank),
            _ => null,
        };
    }

    private int highest<T>(IEnumerable<T> all, Func<T, int> value) where T : FunData =>
        all.Where(one => targetId == -1 || one.getId() == targetId).Select(value).DefaultIfEmpty().Max();
}
