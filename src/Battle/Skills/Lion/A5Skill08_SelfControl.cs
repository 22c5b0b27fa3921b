namespace Varrow.Battle;

/// <summary>Raises the limit of the rage's charge.</summary>
public sealed class A5Skill08_SelfControl : BasePassiveSkillBehavior;
