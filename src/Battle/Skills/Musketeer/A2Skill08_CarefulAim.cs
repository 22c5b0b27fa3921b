namespace Varrow.Battle;

/// <summary>More critical hits, which count for the musketeer by themselves.</summary>
public sealed class A2Skill08_CarefulAim : BasePassiveSkillBehavior;
