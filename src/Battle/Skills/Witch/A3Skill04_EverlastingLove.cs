namespace Varrow.Battle;

/// <summary>Lengthens the charm.</summary>
public sealed class A3Skill04_EverlastingLove : BasePassiveSkillBehavior;
