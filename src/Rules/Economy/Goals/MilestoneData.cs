/*
 * Measures a milestone against the highest stage the player has reached and pays its reward once.
 * It listens to no stage event itself: AddProgressChangeEvent only collects listeners, and
 * RaiseEventManually must be called to reach them. Claim does so for itself and for the next
 * visible milestone, whose progress text may depend on this one being finished.
 */
using System.Globalization;

namespace Varrow.Rules;

/// <summary>A stage that pays once, when the player first gets there.</summary>
public sealed class MilestoneData(int pId, MilestoneDefinition pBaseData) : ChallengeData(pId, pBaseData), IComparable<MilestoneData>
{
    /// <summary>Later ones are not reported.</summary>
    private const int LastReportedStage = 45;

    private Action? onProgressChanged;
    private MilestoneData? preVisible;

    public MilestoneDefinition baseData { get; } = pBaseData;

    public override void postLoad()
    {
        base.postLoad();
        // Looked up once after loading; ShouldDisplay then reads its finished state afresh on each
        // call.
        preVisible = GameData.getInstance().challengeGroup.GetPreviousVisibleMilestone(baseData.id);
    }

    public int CompareTo(MilestoneData? other) => other == null ? 1 : baseData.stage.CompareTo(other.baseData.stage);

    public override string GetName() => baseData.stage.ToString(CultureInfo.InvariantCulture);
    public override string GetDescription() => "";
    public override int GetRewardAmount() => baseData.rewardAmount;
    /// <summary>
    /// The cast keeps the fraction, so 30 of 40 gives 0.75. Nothing caps it: 60 of 40 gives 1.5,
    /// which is why CanClaim tests for at least 1.
    /// </summary>
    public override float GetCurrentProgress() => finished ? 1 : (float)HighestStage / baseData.stage;
    /// <summary>
    /// Whole-number division rounds down: 44 of 45 shows 97%, and 100% appears only once the stage
    /// is reached.
    /// </summary>
    public override string GetCurrentProgressText() => ShouldDisplay() ? string.Create(CultureInfo.InvariantCulture, $"{Math.Min(100, HighestStage * 100 / baseData.stage)}%") : "";
    public override bool CanClaim() => !finished && GetCurrentProgress() >= 1;

    /// <summary>Its progress is told once the visible milestone before it is claimed.</summary>
    public bool ShouldDisplay() => finished || preVisible is not { finished: false };

    /// <summary>Whether the stage is reached is for the caller to ask.</summary>
    public override RewardInfo? Claim(int pAlternativeId)
    {
        if (finished) return null;
        // Set before the events go out, because listeners and the next milestone's ShouldDisplay
        // read it.
        finished = true;
        RaiseEventManually();
        GameData.getInstance().challengeGroup.GetNextVisibleMilestone(baseData.id)?.RaiseEventManually();
        Report();
        var given = give(pAlternativeId);
        // Where give returns null, the milestone is open again and can be claimed later.
        finished = given != null;
        return given;
    }

    public override RewardInfo GetReward(int pAlternativeId = -1)
    {
        var reward = base.GetReward(pAlternativeId);
        if (baseData.unitBigNumber.Length > 0) reward.bigAmount = new BigNumberAlpha(baseData.rewardAmount, baseData.unitBigNumber);
        return reward;
    }

    public override void AddProgressChangeEvent(Action pAction) => onProgressChanged += pAction;
    public override void RemoveProgressChangeEvent(Action pAction) => onProgressChanged -= pAction;
    public void RaiseEventManually() => onProgressChanged.Raise();

    private static int HighestStage => GameData.getInstance().gamePlayGroup.HighestStage;

    private void Report()
    {
        // Stage 45 is still reported, 46 is not.
        if (baseData.stage > LastReportedStage) return;
        if (GameData.getInstance().checkinGroup.IsFirstDay()) FirebaseManager.LogEvent(AnalyticConstants.Of(AnalyticConstants.FIRST_DAY_PASS_MILESTONE, baseData.stage));
        FirebaseManager.LogEvent(AnalyticConstants.Of(AnalyticConstants.PASS_MILESTONE, baseData.stage));
    }
}
