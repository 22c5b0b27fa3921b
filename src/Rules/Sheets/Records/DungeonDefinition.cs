namespace Varrow.Rules;

/// <summary>A row of the sheet "DungeonLevels".</summary>
public sealed class DungeonDefinition : BattleDefinition
{
    /// <summary>Step n stands for level 10 n - 9.</summary>
    public int startingKingLevel { get; init; }

    /// <summary>Step n stands for level 10 n - 9.</summary>
    public int startingHeroLevel { get; init; }
    public int numberOfHeroes { get; init; }
    public int startingEnemyLevel { get; init; }
    public int numberOfStage { get; init; }

    /// <summary>Enemy levels added per stage.</summary>
    public int levelPerStage { get; init; }

    /// <summary>Enemies of each kind in every wave; the last number counts on boss waves only.</summary>
    public int[] enemyComposition { get; init; } = [];

    /// <summary>Seconds for the whole level.</summary>
    public int time { get; init; }

    /// <summary>Ids of the rules in force.</summary>
    public int[] rules { get; init; } = [];
}
