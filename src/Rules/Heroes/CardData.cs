namespace Varrow.Rules;

/// <summary>A fighter that is collected as cards: the first one unlocks it, more of them buy ranks.</summary>
public abstract class CardData : UpgradableData
{
    public const int ID_CARD_COLLECTD = 2;
    public const int ID_CARD_RANK = 3;

    private const int MostCardsOfRank = 40;

    protected readonly IntegerData mCollected;
    protected readonly IntegerData mRank;
    protected readonly int mDefaultRarity;

    protected CardData(int pDefaultRarity, int pId) : base(pId)
    {
        mDefaultRarity = pDefaultRarity;
        mCollected = addData(new IntegerData(ID_CARD_COLLECTD));
        mRank = addData(new IntegerData(ID_CARD_RANK));
    }

    /// <summary>0 while locked.</summary>
    public virtual int rank => mRank.getValue();

    /// <summary>Cards not yet spent on ranks.</summary>
    public int collected => mCollected.getValue();

    public virtual bool isUnlocked() => rank > 0;

    public virtual void unlock()
    {
        if (isUnlocked()) return;
        mRank.setValue(1);
        mLevel.setValue(1);
    }

    public void SetCurrentRank(int pValue) => mRank.setValue(pValue);

    /// <summary>Cards that the next rank takes.</summary>
    public int getNextTarget() => getNextTargetOfRank(rank);

    public static int getNextTargetOfRank(int rank)
    {
        var target = (int)(Constants.BASE_RANK_COST * MathF.Pow(Constants.RANK_COST_COEFFIENCE, Math.Max(rank, 1) - 1));
        return target is >= 1 and <= MostCardsOfRank ? target : MostCardsOfRank;
    }

    /// <summary>A run that is not saved only plays with levels: cards, ranks and whatever else is won in it stay.</summary>
    public override void setInternalSaveEnable(bool pEnable)
    {
        base.setInternalSaveEnable(pEnable);
        mCollected.setInternalSaveEnable(true);
        mRank.setInternalSaveEnable(true);
    }
}
