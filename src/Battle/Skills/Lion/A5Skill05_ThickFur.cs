namespace Varrow.Battle;

/// <summary>More hit points and armour, which count for the lion by themselves.</summary>
public sealed class A5Skill05_ThickFur : BasePassiveSkillBehavior;
