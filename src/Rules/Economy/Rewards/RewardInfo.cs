namespace Varrow.Rules;

/// <summary>Anything that the player can be given.</summary>
public partial class RewardInfo
{
    private readonly int mType;
    private int mId;
    private readonly int mAmount;
    private int mRarity;
    private BigNumberAlpha? mBigAmount;
    private float mBonus;

    /// <param name="pId">-1 picks a target at random.</param>
    /// <param name="pRarity">-1 for what has none.</param>
    /// <param name="pBonus">Percent.</param>
    public RewardInfo(int pType, int pId, int pAmount, int pRarity = -1, float pBonus = 0)
    {
        mType = pType;
        mId = pId;
        mAmount = pAmount;
        mRarity = pRarity;
        mBonus = pBonus;
    }

    public RewardInfo(int pType, int pId, BigNumberAlpha pBigAmount, float pBonus)
    {
        mType = pType;
        mId = pId;
        mBigAmount = pBigAmount;
        mRarity = -1;
        mBonus = pBonus;
    }

    public RewardInfo(RewardDefinition pRow) : this(pRow.rewardType, pRow.rewardId, pRow.rewardAmount, pRow.rewardRarity) { }

    public int type => mType;
    public int id { get => mId; set => mId = value; }

    /// <summary>Without the bonus.</summary>
    public int baseAmount => mAmount;

    /// <summary>With the bonus, without decimals.</summary>
    public int amount => mBonus == 0 ? mAmount : (int)(mAmount * (mBonus / 100 + 1));
    public int rarity { get => mRarity; set => mRarity = value; }

    /// <summary>With the bonus; null when the reward counts in whole numbers.</summary>
    public BigNumberAlpha? bigAmount
    {
        get => mBigAmount is { } stored ? LogicGeneral.calcBuffValue(stored, mBonus) : null;
        set => mBigAmount = value;
    }

    /// <summary>Percent that every reading of an amount adds.</summary>
    public void SetBonus(float pPercent) => mBonus = pPercent;

    /// <summary>Shows the picture of the kind, not of the target.</summary>
    public bool useDefaultIcon { get; set; }

    /// <summary>Fixes a random target, so that the player gets what is shown. Where nobody needs more of the kind, it answers what is given instead.</summary>
    public RewardInfo PrePickReward()
    {
        if (mId != -1) return this;
        mId = LogicGeneral.GetRandomRewardId(mType);
        if (mRarity == -1 && mType is IDs.REWARD_TYPE_HERO_EQUIPMENT or IDs.REWARD_TYPE_EQUIPMENT_SETS) mRarity = IDs.RARITY_UNCOMMON;
        return Foresee();
    }

    /// <summary>What it brings if it is given now: money in place of what nobody needs any more. A random target stays open.</summary>
    public RewardInfo Foresee() => LogicGeneral.IsNeeded(mType, mId) ? this : LogicGeneral.InMoney(mType, amount);

    public virtual RewardInfo Clone() => new(mType, mId, mAmount, mRarity, mBonus) { mBigAmount = mBigAmount };
}
