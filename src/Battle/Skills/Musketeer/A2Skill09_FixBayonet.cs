namespace Varrow.Battle;

/// <summary>Harder attacks, which count for the musketeer by themselves.</summary>
public sealed class A2Skill09_FixBayonet : BasePassiveSkillBehavior;
