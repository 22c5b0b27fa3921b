namespace Varrow.Battle;

/// <summary>She sees blows coming: her whole side dodges some of them while the witch lives.</summary>
public sealed class A3Skill11_Prophecy() : LeaderSkillBehavior(ID.EFFECT_EVASION, IDs.ATT_SKILL_ALLIES_DODGE);
