namespace Varrow.Battle;

/// <summary>Lengthens the piercing strike.</summary>
public sealed class A4Skill09_PowerfullLunge : BasePassiveSkillBehavior;
