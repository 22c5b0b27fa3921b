namespace Varrow.Battle;

/// <summary>Her whole side has more resistance while the witch lives.</summary>
public sealed class A3Skill05_CounterMagic() : LeaderSkillBehavior(ID.EFFECT_RESISTANCE, IDs.ATT_SKILL_ALLIES_RESISTANCE);
