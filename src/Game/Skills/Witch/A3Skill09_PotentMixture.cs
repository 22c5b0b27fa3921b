namespace Varrow.Game;

/// <summary>Potions work longer.</summary>
public sealed class A3Skill09_PotentMixture : BasePassiveSkillBehavior;
