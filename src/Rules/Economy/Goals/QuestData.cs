/*
 * Runs a goal through its day. Active stores whether the quest is on and its difficulty, then
 * switches the counter; Start clears the old result and count, and does nothing unless the quest
 * is active, so Active comes first. Progress compares the counter with the need of the stored
 * difficulty, and Claim pays, marks the quest finished and raises QuestCompletedEvent.
 */
namespace Varrow.Rules;

/// <summary>A goal for one day. How much there is to do, and what it pays, depends on the difficulty that was drawn with it.</summary>
public sealed class QuestData : CountedChallengeData
{
    /// <summary>Drawn with a difficulty.</summary>
    public const int TYPE_NORMAL = 0;

    /// <summary>Comes every day.</summary>
    public const int TYPE_FIXED = 1;

    private const int ID_ACTIVATED = 10, ID_COUNTER = 11, ID_DIFFICULTY = 12;

    private readonly BoolData mActivated;
    private readonly IntegerData mCurrentDiff;

    /// <summary>
    /// Stored by number, Easy as 0 to Hard as 2, so a changed order would give stored quests
    /// another difficulty.
    /// </summary>
    public enum Difficulty { Easy, Normal, Hard }

    public QuestData(int pId, QuestDefinition pBaseData) : base(pId, pBaseData, ID_COUNTER, pBaseData.countType, pBaseData.targetId,
        new LocalizationGetter("QUEST_NAME_" + NumberText.Of(pBaseData.id), pBaseData.name),
        pBaseData.description)
    {
        baseData = pBaseData;
        mActivated = addData(new BoolData(ID_ACTIVATED));
        mCurrentDiff = addData(new IntegerData(ID_DIFFICULTY));
    }

    public QuestDefinition baseData { get; }

    /// <summary>One of today's.</summary>
    public bool activated => mActivated.getValue();
    public int currentCount => mCounterData.CurrentCount;
    public Difficulty currentDiff => (Difficulty)mCurrentDiff.getValue();
    public int currentNeed => GetNeed(currentDiff);

    /// <summary>0 where the difficulty is not offered.</summary>
    public int GetNeed(Difficulty pDiff) => pDiff switch
    {
        Difficulty.Easy => baseData.needEasy,
        Difficulty.Hard => baseData.needHard,
        _ => baseData.needNormal,
    };

    public override void postLoad()
    {
        base.postLoad();
        // Listeners do not outlive the game, so an active quest must subscribe again after its
        // values are loaded.
        ActiveCounter(activated);
        startAnew();
    }

    public void Active(bool pValue, Difficulty pDiff)
    {
        mActivated.setValue(pValue);
        mCurrentDiff.setValue((int)pDiff);
        // Comes last because it reads currentNeed, which depends on the difficulty just stored.
        ActiveCounter(pValue);
    }

    public void ActiveCounter(bool pVal)
    {
        mCounterData.ActiveCounter(pVal);
        mCounterData.SetTarget(baseData.targetId, currentNeed);
    }

    /// <summary>From the beginning, for a new day.</summary>
    public void Start()
    {
        if (!activated) return;
        finished = false;
        mCounterData.SetCount(0);
        // Types that read state get their present value back after the 0: a building already at
        // level 4 starts at 4, while kills start at 0.
        mCounterData.ManualCheck();
        startAnew();
    }

    public void AddCount(int v) => mCounterData.AddCount(v);

    /// <summary>
    /// The switch binds tighter than the product: an amount of 50 pays 50, 100 or 150.
    /// </summary>
    public override int GetRewardAmount() => baseData.rewardAmount * currentDiff switch
    {
        Difficulty.Easy => 1,
        Difficulty.Hard => 3,
        _ => 2,
    };

    public override float GetCurrentProgress()
    {
        // Also keeps a need of 0 out of the division below.
        if (currentNeed == 0) return 1;
        return activated ? (currentCount + mOffset) / (float)(currentNeed + mOffset) : 0;
    }

    /// <summary>
    /// Capped before the offset is added: 12 of 10 shows 10/10, and rarity 4 with a need of 2 shows
    /// 3/3.
    /// </summary>
    public override string GetCurrentProgressText() => $"{NumberText.Of(Math.Min(currentCount, currentNeed) + mOffset)}/{NumberText.Of(currentNeed + mOffset)}";
    public override string GetDescription() => describe(currentNeed, NumberText.Of(currentNeed + mOffset));
    public override bool CanClaim() => !finished && activated && GetCurrentProgress() >= 1;

    /// <summary>Whether it is done is for the caller to ask.</summary>
    public override RewardInfo? Claim(int pAlternativeId)
    {
        // Where give returns null, the quest stays unfinished and can be claimed again.
        if (finished || !activated || give(pAlternativeId) is not { } given) return null;
        finished = true;
        TGame.raiseEvent(new QuestCompletedEvent(this));
        FirebaseManager.LogEvent(AnalyticConstants.COMPLETE_DAYLY_QUEST, [AnalyticConstants.PARAM_TOTAL], [1]);
        return given;
    }
}
