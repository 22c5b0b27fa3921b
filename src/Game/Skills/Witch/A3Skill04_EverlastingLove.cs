namespace Varrow.Game;

/// <summary>Lengthens the charm.</summary>
public sealed class A3Skill04_EverlastingLove : BasePassiveSkillBehavior;
