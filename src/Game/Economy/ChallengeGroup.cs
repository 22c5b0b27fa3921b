namespace Varrow.Game;

/// <summary>Sets no goals yet.</summary>
public sealed class ChallengeGroup(int id) : DataGroup(id)
{
    public void UnlockDailyQuest() { }
}
