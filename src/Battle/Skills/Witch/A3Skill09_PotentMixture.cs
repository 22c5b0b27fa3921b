namespace Varrow.Battle;

/// <summary>Potions work longer.</summary>
public sealed class A3Skill09_PotentMixture : BasePassiveSkillBehavior;
