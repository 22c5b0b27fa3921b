/*
 * Tracks one achievement through its tiers. The counter of the base class holds the count, while
 * the tier is saved here, and targets, rewards and conditions are worked out from the sheet row
 * and the tier whenever they are asked for. A claim pays for the present tier, moves to the next
 * or finishes, and hands the new target to the counter. Gold is counted in big numbers and takes a
 * path of its own through progress, text and target.
 */
namespace Varrow.Rules;

/// <summary>A goal for good, in tiers: with each claim the target grows, up to the last one.</summary>
public sealed partial class AchievementData : CountedChallengeData
{
    public const int GROW_TYPE_ADD = 0;
    public const int GROW_TYPE_MULTIPLY = 1;

    /// <summary>
    /// These share one group with the two flags of ChallengeData, which have the ids 0 and 1.
    /// </summary>
    private const int ID_COUNTER = 10, ID_TARGET = 11, ID_SUBMITTED = 12;

    private readonly IntegerData mCurrentTarget;
    private readonly BoolData mSubmited;

    public AchievementData(int pId, AchievementDefinition pBaseData) : base(pId, pBaseData, ID_COUNTER, pBaseData.countType, pBaseData.targetId,
        new LocalizationGetter("ACHIEVEMENT_NAME_" + NumberText.Of(pBaseData.id), pBaseData.name),
        pBaseData.description, pBaseData.conditionNumber)
    {
        baseData = pBaseData;
        mCurrentTarget = addData(new IntegerData(ID_TARGET, 1));
        mSubmited = addData(new BoolData(ID_SUBMITTED));
    }

    public AchievementDefinition baseData { get; }
    public int CurrentCount => mCounterData.CurrentCount;
    public BigNumberAlpha CurrentCountBig => mCounterData.CurrentCountBig;

    /// <summary>The tier, from 1.</summary>
    public int CurrentTarget => mCurrentTarget.getValue();

    /// <summary>Counts in big numbers: gold.</summary>
    public bool CountBig => baseData.targetUnitBigNumber.Length > 0;
    /// <summary>
    /// With maxBreak 3, tiers 1 and 2 have a next one, and the claim at tier 3 finishes the goal.
    /// </summary>
    public bool HasNextTarget() => CurrentTarget < baseData.maxBreak;

    public override void postLoad()
    {
        base.postLoad();
        // The target depends on the saved tier, so the counter can get it only after loading.
        mCounterData.ActiveCounter(true);
        setTarget();
        startAnew();
    }

    public void ManualAddCount(int pValue) => mCounterData.AddCount(pValue);

    /// <summary>
    /// The target of the present tier, not of the one after. With count 10 and grow 5, the first
    /// three tiers ask for 10, 15, 20 when adding and 10, 50, 250 when multiplying.
    /// </summary>
    public int GetNextTarget() => grow(baseData.count, baseData.growType, baseData.grow);
    public override int GetRewardAmount() => grow(baseData.rewardAmount, baseData.rewardGrowType, baseData.rewardGrow);

    public BigNumberAlpha GetNextTargetBig()
    {
        var first = new BigNumberAlpha(baseData.count, baseData.targetUnitBigNumber);
        var step = new BigNumberAlpha(baseData.grow, baseData.growUnitBigNumber);
        // A step without value keeps the first target in each tier; multiplying by it would not.
        if (!step.HasValue()) return first;
        return baseData.growType switch
        {
            GROW_TYPE_ADD => first + step * (CurrentTarget - 1),
            GROW_TYPE_MULTIPLY => first * step.Pow(CurrentTarget - 1),
            _ => first,
        };
    }

    /// <summary>How many have to reach the target; 0 where only the target counts.</summary>
    public int GetConditionNumber() =>
        baseData.conditionNumber <= 0 ? baseData.conditionNumber : baseData.conditionNumber + baseData.conditionNumberGrow * (CurrentTarget - 1);

    public override float GetCurrentProgress()
    {
        if (finished) return 1;
        if (CountBig) return progressOf(CurrentCountBig, GetNextTargetBig());
        // With a condition number the count is of those that have reached the target, so it is
        // measured against how many are needed. Otherwise mOffset goes on both sides, which shifts
        // the numbers shown but not the point where the count meets the target.
        return baseData.conditionNumber != 0 ? CurrentCount / (float)GetConditionNumber() : (CurrentCount + mOffset) / (float)(GetNextTarget() + mOffset);
    }

    public override string GetCurrentProgressText()
    {
        if (CountBig)
        {
            var target = GetNextTargetBig();
            return $"{(CurrentCountBig < target ? CurrentCountBig : target).GetKKKString()}/{target.GetKKKString()}";
        }
        // The count is capped before the offset is added, so 15 of 10 reads 10/10 with an offset
        // of 0.
        var (need, offset) = baseData.conditionNumber != 0 ? (GetConditionNumber(), 0) : (GetNextTarget(), mOffset);
        return $"{NumberText.Of(Math.Min(CurrentCount, need) + offset)}/{NumberText.Of(need + offset)}";
    }

    public override string GetDescription() => describe(GetNextTarget(),
        CountBig ? GetNextTargetBig().GetKKKString() : NumberText.Of(GetNextTarget() + mOffset),
        baseData.conditionNumber == 0 ? "" : NumberText.Of(GetConditionNumber()));

    public override bool CanClaim() => !finished && GetCurrentProgress() >= 1;

    /// <summary>Whether the target is reached is for the caller to ask.</summary>
    public override RewardInfo? Claim(int pAlternativeId)
    {
        // The reward comes first because its amount depends on the tier. If nothing could be
        // given, tier and count stay untouched and the claim can be repeated.
        if (finished || give(pAlternativeId) is not { } given) return null;
        // Has to happen before the tier rises, or the larger target would be taken off.
        if (baseData.resetWhenBreak) takeTargetOff();
        if (HasNextTarget()) mCurrentTarget.addValue(1);
        else finished = true;
        setTarget();
        startAnew();
        return given;
    }

    /// <summary>In steps of one hundredth; enormous ones are cut, so that the quotient is a number.</summary>
    private static float progressOf(BigNumberAlpha pCount, BigNumberAlpha pTarget)
    {
        const int Enough = 1000;
        if (pCount >= pTarget * Enough) return Enough;
        var progress = (pCount * 100 / pTarget).ToInt() / 100f;
        // The rounded value must not decide a claim: a count just short of the target stays at
        // 0.99, and one that meets it gets at least 1.
        return pCount >= pTarget ? Math.Max(progress, 1) : Math.Min(progress, 0.99f);
    }

    /// <summary>A value of the first tier in the present one.</summary>
    private int grow(int pFirst, int pGrowType, int pGrow) => (pGrowType, pGrow) switch
    {
        (GROW_TYPE_ADD, > 0) => pFirst + pGrow * (CurrentTarget - 1),
        (GROW_TYPE_MULTIPLY, > 0) => (int)(pFirst * MathF.Pow(pGrow, CurrentTarget - 1)),
        _ => pFirst,
    };

    /// <summary>
    /// A big target is passed as 0, since the counter takes an int here; ChallengeGroup looks at
    /// those goals once a second instead.
    /// </summary>
    private void setTarget() => mCounterData.SetTarget(baseData.targetId, CountBig ? 0 : GetNextTarget());

    /// <summary>
    /// What was counted beyond the target is kept: 13 with a target of 10 leaves 3 for the next
    /// tier.
    /// </summary>
    private void takeTargetOff()
    {
        if (CountBig) mCounterData.AddCount(-GetNextTargetBig());
        else mCounterData.AddCount(-GetNextTarget());
    }
}
