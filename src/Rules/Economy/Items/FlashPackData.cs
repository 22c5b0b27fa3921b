namespace Varrow.Rules;

/// <summary>A deal that is on offer for a while. Its rewards are picked when it comes, so that the player gets what is shown.</summary>
public sealed partial class FlashPackData : PackData
{
    private const int ID_ACTIVE = 10, ID_CLOSED = 11;

    private readonly BoolData mActive;
    private List<RewardInfo> mFinalRewards = [];

    public FlashPackData(int pId, FlashPackDefinition pBaseData) : base(pId, pBaseData, ID_CLOSED, "FLASH_PACK_NAME_") =>
        mActive = addData(new BoolData(ID_ACTIVE));

    public new FlashPackDefinition baseData => (FlashPackDefinition)base.baseData;

    /// <summary>The current deal of its slot.</summary>
    public bool IsActive => mActive.getValue();

    /// <summary>False for pieces of pets before there are any, and when nobody needs its goods and the money in their place is no bargain.</summary>
    public bool IsDeal => baseData.rewards.Exists(row => new RewardInfo(row).Foresee() is var given && (given.type != IDs.REWARD_TYPE_CURRENCY || IsBargain(given)))
        && (GameData.getInstance().petsGroup.Unlocked || !baseData.rewards.Exists(row => row.rewardType == IDs.REWARD_TYPE_PET));

    /// <summary>
    /// Others may have given the hero all the cards he needs since the deal came. The money in their place is put down once: as long as
    /// it is the same object, the shop shows the same deal.
    /// </summary>
    public override List<RewardInfo> GetRewards()
    {
        if (!IsSoldOut) mFinalRewards = mFinalRewards.ConvertAll(reward => reward.Foresee());
        return mFinalRewards;
    }

    public override bool CanShow() => base.CanShow() && IsActive;

    /// <summary>Its purchases count anew with each offer.</summary>
    public void Active(bool pValue)
    {
        mActive.setValue(pValue);
        if (!pValue) return;
        pickRewards();
        ResetSessonBuyCount();
    }

    public override void postLoad()
    {
        base.postLoad();
        if (IsActive) pickRewards();
    }

    /// <summary>Other money than it costs, and more of it than the shop always sells for as much.</summary>
    private bool IsBargain(RewardInfo money) => money.id != baseData.currencyId && !GameData.getInstance().shopItemGroup.GetNormalPacks(true).Exists(pack =>
        pack.baseData.currencyId == baseData.currencyId && pack.GetMainReward() is { type: IDs.REWARD_TYPE_CURRENCY } sold && sold.id == money.id
        && pack.baseData.defaultPrice / sold.amount <= baseData.defaultPrice / money.amount);

    private void pickRewards() => mFinalRewards = baseData.rewards.ConvertAll(row => new RewardInfo(row).PrePickReward());
}
