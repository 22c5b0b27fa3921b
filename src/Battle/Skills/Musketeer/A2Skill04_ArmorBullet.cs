namespace Varrow.Battle;

/// <summary>Worse critical hits, which count for the musketeer by themselves.</summary>
public sealed class A2Skill04_ArmorBullet : BasePassiveSkillBehavior;
