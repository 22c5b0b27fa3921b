namespace Varrow.Battle;

/// <summary>Makes the cone of the buckshot longer and wider.</summary>
public sealed class A2Skill05_SpreadFire : BasePassiveSkillBehavior;
