namespace Varrow.Rules;

/// <summary>A row of the sheets "SkillTree" and "EnemySkills".</summary>
public sealed class SkillDefinition
{
    public int id { get; init; }
    public string name { get; init; } = "";

    /// <summary>Owner: a hero, or in the sheet of enemy skills an enemy.</summary>
    public int heroId { get; init; }

    /// <summary>Place in the tree of the hero, 0 to 10.</summary>
    public int skillSlot { get; init; }
    public int maxLevel { get; init; }
    public int rankRequirement { get; set; }

    /// <summary>The skill to learn first; -1 leaves it to the slot.</summary>
    public int skillRequirement { get; set; } = -1;

    /// <summary>True for active skills; follows from the order of the rows.</summary>
    public bool activeOrPassive { get; set; }
    public bool isUltimate { get; set; }
    public string description { get; init; } = "";

    /// <summary>In the order of the placeholders of the description.</summary>
    public List<AttributeParse> Attributes { get; init; } = [];
}
