namespace Varrow.Battle;

/// <summary>Widens the crater of the big bang shot.</summary>
public sealed class A7Skill06_BigBlast : BasePassiveSkillBehavior;
