namespace Varrow.Game;

/// <summary>Sets no goals yet.</summary>
public sealed class ChallengeGroup(int id) : DataGroup(id)
{
    public void UnlockDailyQuest() { }

    /// <summary>The first one to be seen beyond a stage.</summary>
    public MilestoneData? GetNextVisibleMilestone2(int pStage) => null;
}

public sealed class MilestoneData(int id, int pStage) : DataGroup(id)
{
    public int stage { get; } = pStage;
}
