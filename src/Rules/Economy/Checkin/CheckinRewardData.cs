namespace Varrow.Rules;

/// <summary>A reward for coming back, given once in its circle.</summary>
public sealed class CheckinRewardData : DataGroup
{
    private readonly BoolData mClaimed;

    public CheckinRewardData(int id, CheckinRewardDefinition pBaseData) : base(id)
    {
        baseData = pBaseData;
        mClaimed = addData(new BoolData(0));
    }

    public CheckinRewardDefinition baseData { get; }
    public bool claimed => mClaimed.getValue();

    /// <summary>Null when it was given before.</summary>
    public RewardInfo? Claim()
    {
        if (claimed) return null;
        mClaimed.setValue(true);
        return LogicGeneral.CollectReward(new RewardInfo(baseData));
    }

    public void ResetClaim() => mClaimed.setValue(false);
}
