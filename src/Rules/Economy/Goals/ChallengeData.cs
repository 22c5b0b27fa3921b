namespace Varrow.Rules;

/// <summary>A goal with a reward.</summary>
public abstract class ChallengeData : DataGroup
{
    private readonly ChallengeDefinition mRow;
    private readonly BoolData mFinished;
    private readonly BoolData mGivenInMoney;

    protected ChallengeData(int pId, ChallengeDefinition pRow) : base(pId)
    {
        mRow = pRow;
        mFinished = addData(new BoolData(0));
        mGivenInMoney = addData(new BoolData(1));
    }

    /// <summary>Its reward was taken; for goals in steps, the last one.</summary>
    public bool finished
    {
        get => mFinished.getValue();
        protected set => mFinished.setValue(value);
    }

    public abstract bool CanClaim();

    /// <summary>Gives the reward. Null when nothing was given; then it can still be claimed.</summary>
    /// <param name="pAlternativeId">Replaces the reward's id when it is 0 or more: what a screen has drawn and shown.</param>
    public abstract RewardInfo? Claim(int pAlternativeId);

    /// <summary>What a claim gives now.</summary>
    /// <inheritdoc cref="Claim"/>
    public virtual RewardInfo GetReward(int pAlternativeId = -1) =>
        new(mRow.rewardType, pAlternativeId >= 0 ? pAlternativeId : mRow.rewardId, GetRewardAmount(), mRow.rewardRarity);

    /// <summary>What the last claim gave: money may have come in place of cards.</summary>
    public RewardInfo GetGivenReward() => GetReward() is var reward && mGivenInMoney.getValue() ? LogicGeneral.InMoney(reward.type, reward.amount) : reward;

    public abstract string GetName();
    public abstract string GetDescription();

    /// <summary>1 and above is done.</summary>
    public abstract float GetCurrentProgress();
    public abstract string GetCurrentProgressText();
    public abstract int GetRewardAmount();
    public abstract void AddProgressChangeEvent(Action pAction);
    public abstract void RemoveProgressChangeEvent(Action pAction);

    /// <inheritdoc cref="Claim"/>
    protected RewardInfo? give(int pAlternativeId)
    {
        var given = LogicGeneral.CollectReward(GetReward(pAlternativeId));
        if (given != null) mGivenInMoney.setValue(given.type != mRow.rewardType);
        return given;
    }
}
