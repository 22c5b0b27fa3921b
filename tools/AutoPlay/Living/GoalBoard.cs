/*
 * Claims achievements until none is left, then active quests and the daily check-in. Each goes
 * through Take, which adds the number of things received to visit.Collected.
 */
namespace Varrow.AutoPlay;

/// <summary>Rewards for what the player has reached, and for coming.</summary>
public sealed class GoalBoard(Ledger ledger) : Place(ledger)
{
    public override void Look(Visit visit)
    {
        foreach (var achievement in Data.challengeGroup.GetAchievements())
            while (achievement.CanClaim()) Take("achievements", achievement.Claim, visit);
        // The quests are copied to an array, so that a claim may change the list during the loop.
        if (Data.challengeGroup.UnlockedDailyQuest)
            foreach (var quest in Data.challengeGroup.GetActivatedQuests().ToArray())
                if (quest.CanClaim()) Take("quests", quest.Claim, visit);
        if (Data.checkinGroup is { Unlocked: true, ClaimedRewardToday: false }) Take("check-in", _ => Data.checkinGroup.ClaimTodayReward(), visit);
    }

    private void Take(string name, Func<int, RewardInfo?> claim, Visit visit) =>
        visit.Collected += Ledger.Receive(name, () => claim(-1) is { } reward ? [reward] : null).Count;
}
