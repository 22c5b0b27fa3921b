namespace Varrow.Battle;

/// <summary>Faster attacks, which count for the musketeer by themselves.</summary>
public sealed class A2Skill07_QuickReload : BasePassiveSkillBehavior;
