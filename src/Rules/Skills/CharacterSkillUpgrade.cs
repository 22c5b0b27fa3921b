namespace Varrow.Rules;

/// <summary>A skill was levelled up.</summary>
public sealed class CharacterSkillUpgrade(SkillData skill) : GameEvent
{
    public SkillData skill { get; } = skill;
}
