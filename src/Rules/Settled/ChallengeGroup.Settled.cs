/*
 * Reaches achievements and quests by position, where an index outside the list gives null instead
 * of an exception.
 */
namespace Varrow.Rules;

public sealed partial class ChallengeGroup
{
    public AchievementData? GetAchievement(int pIndex) => mAchievements.ElementAtOrDefault(pIndex);

    /// <summary>
    /// False means either that the stage has no milestone or that those it has are finished.
    /// </summary>
    public bool HasMilestoneReward(int pStage) => mMilestones.Exists(milestone => milestone.baseData.stage == pStage && !milestone.finished);

    public QuestData? GetQuest(int pIndex) => mQuests.ElementAtOrDefault(pIndex);

    /// <summary>
    /// The index counts among the activated quests alone, so it need not match the one that
    /// GetQuest takes.
    /// </summary>
    public QuestData? GetActivatedQuest(int pIndex) => GetActivatedQuests().ElementAtOrDefault(pIndex);
}
