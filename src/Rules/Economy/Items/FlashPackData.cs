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
    public bool IsDeal => !IsForNobody(base.GetRewards())
        && (GameData.getInstance().petsGroup.Unlocked || !baseData.rewards.Exists(row => row.rewardType == IDs.REWARD_TYPE_PET));

    /// <summary>
    /// Whoever got elsewhere the last that he needed leaves the deal to somebody else. Each reward stays the same object until then:
    /// by that the shop knows that it still shows the same deal.
    /// </summary>
    public override List<RewardInfo> GetRewards()
    {
        if (!IsSoldOut) mFinalRewards = [.. mFinalRewards.Zip(baseData.rewards, (reward, row) => LogicGeneral.IsNeeded(reward.type, reward.id) ? reward : pick(row))];
        return mFinalRewards;
    }

    /// <summary>It leaves when nobody needs its goods any more, unless it was bought.</summary>
    public override bool CanShow() => base.CanShow() && IsActive && (IsSoldOut || !IsForNobody(GetRewards()));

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

    /// <summary>All that is left is money in place of its goods, and no bargain.</summary>
    private bool IsForNobody(List<RewardInfo> given) => given.Zip(baseData.rewards).All(one => one.First.type != one.Second.rewardType && !IsBargain(one.First));

    /// <summary>Other money than it costs, and more of it than the shop always sells for as much.</summary>
    private bool IsBargain(RewardInfo money) => money.id != baseData.currencyId && !GameData.getInstance().shopItemGroup.GetNormalPacks(true).Exists(pack =>
        pack.baseData.currencyId == baseData.currencyId && pack.GetMainReward() is { type: IDs.REWARD_TYPE_CURRENCY } sold && sold.id == money.id
        && pack.baseData.defaultPrice / sold.amount <= baseData.defaultPrice / money.amount);

    private void pickRewards() => mFinalRewards = baseData.rewards.ConvertAll(pick);
    private static RewardInfo pick(PackRewardDefinition row) => new RewardInfo(row).PrePickReward().Foresee();
}
