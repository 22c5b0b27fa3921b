namespace Varrow.Rules;

/// <summary>A row of the sheet "Quests".</summary>
public sealed class QuestDefinition : ChallengeDefinition
{
    public string name { get; init; } = "";
    public string description { get; init; } = "";

    /// <summary>0 is drawn with a difficulty, 1 comes every day.</summary>
    public int type { get; init; }

    /// <summary>What is counted: one of the ids COUNT and REACH.</summary>
    public int countType { get; init; }

    /// <summary>The enemy, building, hero or pet; -1 for any.</summary>
    public int targetId { get; init; } = -1;

    // 0 where a difficulty is not offered.
    public int needEasy { get; init; }
    public int needNormal { get; init; }
    public int needHard { get; init; }

    /// <summary>The stage that the player must have reached once.</summary>
    public int stageUnlock { get; init; }
}
