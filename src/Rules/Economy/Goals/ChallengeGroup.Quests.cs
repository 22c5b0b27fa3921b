namespace Varrow.Rules;

// A new set of quests each day.
public sealed partial class ChallengeGroup
{
    public const int TOTAL_EASY_QUEST = 2, TOTAL_NORMAL_QUEST = 2, TOTAL_HARD_QUEST = 2;

    /// <summary>In the order in which they are tried for a quest, and how many a day has room for.</summary>
    private static readonly (QuestData.Difficulty Difficulty, int Room)[] Difficulties =
        [(QuestData.Difficulty.Easy, TOTAL_EASY_QUEST), (QuestData.Difficulty.Hard, TOTAL_HARD_QUEST), (QuestData.Difficulty.Normal, TOTAL_NORMAL_QUEST)];

    private readonly List<RewardInfo> lateRewards = [];
    private List<QuestData> mActivatedQuests = [];

    public bool UnlockedDailyQuest => mUnlockedDailyQuest.getValue();

    /// <summary>The first quests come at once.</summary>
    public void UnlockDailyQuest()
    {
        if (UnlockedDailyQuest) return;
        mUnlockedDailyQuest.setValue(true);
        StartNewDailyQuests();
    }

    /// <summary>Drawing a day's quests shuffles them.</summary>
    public List<QuestData> GetQuests() => mQuests;

    /// <summary>Today's. They are drawn when there are none.</summary>
    public List<QuestData> GetActivatedQuests()
    {
        if (mActivatedQuests.Count == 0) mActivatedQuests = mQuests.FindAll(quest => quest.activated);
        if (mActivatedQuests.Count == 0) StartNewDailyQuests();
        return mActivatedQuests;
    }

    public bool HasClaimableQuest() => GetActivatedQuests().Exists(quest => quest.CanClaim());

    /// <summary>What the end of a day gave for quests that nobody had claimed, to be told once.</summary>
    public List<RewardInfo> TakeLateRewards()
    {
        List<RewardInfo> rewards = [.. lateRewards];
        lateRewards.Clear();
        return rewards;
    }

    /// <summary>Draws from those that the player is far enough for, and takes what comes every day. What was done and not claimed is paid first.</summary>
    public void StartNewDailyQuests()
    {
        if (!UnlockedDailyQuest) return;
        claimFinishedQuests();
        foreach (var quest in mQuests)
            if (quest.activated) quest.Active(false, QuestData.Difficulty.Easy);
        World.Current.Random.Shuffle(mQuests);
        mActivatedQuests = [];
        var stage = GameData.getInstance().gamePlayGroup.HighestStage;
        for (var i = mQuests.Count - 1; i >= 0; i--)
        {
            if (mQuests[i].baseData.stageUnlock > stage || findDifficulty(mQuests[i]) is not { } difficulty) continue;
            mActivatedQuests.Add(mQuests[i]);
            mQuests[i].Active(true, difficulty);
            mQuests[i].Start();
        }
        mChangeQuestCount.setValue(0);
    }

    /// <summary>The one of every day counts the others, so it comes last.</summary>
    private void claimFinishedQuests()
    {
        foreach (var quest in mQuests.OrderBy(static quest => quest.baseData.type).Where(static quest => quest.CanClaim()))
            if (quest.Claim(-1) is { } reward) lateRewards.Add(reward);
    }

    /// <summary>Null when the day has no room for it.</summary>
    private QuestData.Difficulty? findDifficulty(QuestData pQuest)
    {
        if (pQuest.baseData.type == QuestData.TYPE_FIXED) return QuestData.Difficulty.Easy;
        foreach (var (difficulty, room) in Difficulties)
            if (pQuest.GetNeed(difficulty) > 0 && countDrawn(difficulty) < room) return difficulty;
        return null;
    }

    private int countDrawn(QuestData.Difficulty pDifficulty) =>
        mActivatedQuests.Count(quest => quest.baseData.type == QuestData.TYPE_NORMAL && quest.currentDiff == pDifficulty);
}
