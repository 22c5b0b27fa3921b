namespace Varrow.Rules;

// Stages that pay once.
public sealed partial class ChallengeGroup
{
    /// <summary>All in the order of their stages.</summary>
    public List<MilestoneData> GetMilestones() => mMilestones;
    public List<MilestoneData> GetMilestones(int pRewardType) => mMilestones.FindAll(milestone => milestone.baseData.rewardType == pRewardType);
    public List<MilestoneData> GetVisibleMilestones() => mMilestones.FindAll(milestone => milestone.baseData.visible);

    public MilestoneData? GetPreviousVisibleMilestone(int pId) => findVisible(pId, -1);
    public MilestoneData? GetNextVisibleMilestone(int pId) => findVisible(pId, 1);

    /// <summary>The first one to be seen beyond a stage.</summary>
    public MilestoneData? GetNextVisibleMilestone2(int pStage)
    {
        foreach (var milestone in mMilestones)
            if (milestone.baseData.visible && milestone.baseData.stage > pStage) return milestone;
        return null;
    }

    /// <summary>The milestone that unlocks a feature.</summary>
    public MilestoneData? GetLockFeature(int pFeatureId) => FindThatGives(IDs.REWARD_TYPE_UNLOCK_FEATURE, pFeatureId);

    /// <summary>The first one with this reward.</summary>
    public MilestoneData? FindThatGives(int pRewardType, int pRewardId) =>
        mMilestones.Find(milestone => milestone.baseData.rewardType == pRewardType && milestone.baseData.rewardId == pRewardId);

    /// <summary>The claimed one furthest on.</summary>
    public MilestoneData? GetLastestPassedMilestone() => mMilestones.FindLast(milestone => milestone.finished);

    public List<MilestoneResetMultiplier> GetResetMultiplierMilestones() => mResetMultiplierMilestones;

    /// <summary>By how much going home pays more; 1 and above.</summary>
    public float GetResetMultiplier()
    {
        var multiplier = 1f;
        if (GetLastestPassedMilestone() is not { } passed) return multiplier;
        foreach (var row in mResetMultiplierMilestones)
            if (row.Stage <= passed.baseData.stage) multiplier = Math.Max(multiplier, row.Value);
        return multiplier;
    }

    /// <summary>Tells that a reached milestone waits, if one does.</summary>
    public void CheckMilestonePassed()
    {
        var stage = GameData.getInstance().gamePlayGroup.HighestStage;
        if (mMilestones.Exists(milestone => milestone.baseData.stage <= stage && !milestone.finished)) TGame.raiseEvent(new MilestoneAchievedEvent());
    }

    /// <summary>The reached ones that the player has to see. Those that are not to be seen are claimed here.</summary>
    public List<MilestoneData> GetBreakableMilestones()
    {
        var stage = GameData.getInstance().gamePlayGroup.HighestStage;
        var reached = new List<MilestoneData>();
        foreach (var milestone in mMilestones)
        {
            if (milestone.baseData.stage > stage) break;
            if (milestone.finished) continue;
            if (milestone.baseData.visible) reached.Add(milestone);
            else milestone.Claim(-1);
        }
        return reached;
    }

    /// <summary>Pays those that lie behind one which the player has claimed himself: they have come into the game since he passed them.</summary>
    public List<RewardInfo> ClaimPassedMilestones()
    {
        var given = new List<RewardInfo>();
        foreach (var milestone in mMilestones.Take(mMilestones.FindLastIndex(milestone => milestone is { finished: true, baseData.visible: true }) + 1))
            if (milestone.Claim(-1) is { } reward) given.Add(reward);
        return given;
    }

    /// <summary>The nearest one to be seen from a milestone on, in one direction.</summary>
    private MilestoneData? findVisible(int pId, int step)
    {
        var at = mMilestones.FindIndex(milestone => milestone.baseData.id == pId);
        if (at < 0) return null;
        for (at += step; at >= 0 && at < mMilestones.Count; at += step)
            if (mMilestones[at].baseData.visible) return mMilestones[at];
        return null;
    }
}
