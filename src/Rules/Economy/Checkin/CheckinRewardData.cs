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
        if (claimed || LogicGeneral.CollectReward(new RewardInfo(baseData)) is not { } given) return null;
        mClaimed.setValue(true);
        return given;
    }

    public void ResetClaim() => mClaimed.setValue(false);
}
