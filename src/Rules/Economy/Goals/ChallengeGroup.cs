/*
 * Builds the achievements, milestones and quests from their sheets and keeps each kind both in the
 * data tree and in a list to search. Events drive it: a new day draws new quests, and a new
 * highest stage checks for milestones that wait. Achievements that count gold are polled from the
 * update handler instead. After loading, postLoad rebuilds today's quests from the saved flags.
 */
namespace Varrow.Rules;

/// <summary>The player's goals: achievements in tiers, milestones on the way, and quests for the day.</summary>
public sealed partial class ChallengeGroup : DataGroup, IUpdateHander
{
    public const string ACHIEVEMENT_PATH = "Data/Achievements", QUEST_PATH = "Data/Quests";
    public const string MILESTONE_PATH = "Data/Milestones", RESET_MILESTONE_PATH = "Data/ResetMilestone";

    private const int ID_ACHIEVEMENTS = 0, ID_MILESTONES = 1, ID_QUESTS = 2, ID_CHANGED_QUESTS = 3, ID_UNLOCKED_QUESTS = 4;

    private readonly List<AchievementData> mAchievements;
    private readonly List<MilestoneData> mMilestones;
    private readonly List<MilestoneResetMultiplier> mResetMultiplierMilestones = [];
    private readonly List<QuestData> mQuests;
    private readonly IntegerData mChangeQuestCount;
    private readonly BoolData mUnlockedDailyQuest;
    private float mSinceGoldCheck;

    public ChallengeGroup(int pId) : base(pId)
    {
        mAchievements = addGoals<AchievementData, AchievementDefinition>(ID_ACHIEVEMENTS, ACHIEVEMENT_PATH, row => new AchievementData(row.id, row));
        mMilestones = addGoals<MilestoneData, MilestoneDefinition>(ID_MILESTONES, MILESTONE_PATH, row => new MilestoneData(row.id, row));
        // GetBreakableMilestones stops at the first stage not yet reached, and the searches for
        // the next or last milestone go by position, so the list has to stay in order.
        mMilestones.Sort();
        mQuests = addGoals<QuestData, QuestDefinition>(ID_QUESTS, QUEST_PATH, row => new QuestData(row.id, row));
        mChangeQuestCount = addData(new IntegerData(ID_CHANGED_QUESTS));
        mUnlockedDailyQuest = addData(new BoolData(ID_UNLOCKED_QUESTS));
        ParserUtils.parser<MilestoneResetMultiplier>(RESET_MILESTONE_PATH, mResetMultiplierMilestones.Add);
        // Does nothing while daily quests are locked, as StartNewDailyQuests checks that itself.
        TGame.addListener<StartNewDayEvent>(_ => StartNewDailyQuests());
        TGame.addListener<HighestStageChangeEvent>(_ => CheckMilestonePassed());
        TGame.newInstance().registerUpdateHandler(this);
    }

    public override void load()
    {
        lateRewards.Clear();        // they belong to the game before
        base.load();
    }

    public override void postLoad()
    {
        // GetActivatedQuests looks for the active quests only when this list is empty, so a list
        // left from before the load would hide the loaded ones. The call below refills it, or
        // draws new quests if none are active.
        mActivatedQuests = [];
        base.postLoad();
        GetActivatedQuests();
    }

    /// <summary>In the order of the sheet.</summary>
    public List<AchievementData> GetAchievements() => mAchievements;

    public bool HasClaimableAchievement() => mAchievements.Exists(achievement => achievement.CanClaim());

    /// <summary>Milestones are claimed where they are reached.</summary>
    public bool HasSomethingToClaim() => HasClaimableAchievement() || HasClaimableQuest();

    /// <summary>Gold comes in far too often to look at each coin.</summary>
    public void onManagedUpdated(float pSecondsElapsed)
    {
        mSinceGoldCheck += pSecondsElapsed;
        if (mSinceGoldCheck < 1) return;
        // Starts again from 0 and drops the rest: with steps of 0.4 seconds the check comes at
        // 1.2, and the next one 1.2 later.
        mSinceGoldCheck = 0;
        foreach (var achievement in mAchievements)
            if (achievement.CountBig) achievement.TellIfClaimable();
    }

    private List<TGoal> addGoals<TGoal, TRow>(int pId, string pPath, Func<TRow, TGoal> make) where TGoal : ChallengeData
    {
        var group = addData(new DataGroup(pId));
        // A list apart from the group's children, so that sorting milestones or shuffling quests
        // changes only this list; the goals in both are the same objects.
        var goals = new List<TGoal>();
        ParserUtils.parser<TRow>(pPath, row => goals.Add(group.addData(make(row))));
        return goals;
    }
}
