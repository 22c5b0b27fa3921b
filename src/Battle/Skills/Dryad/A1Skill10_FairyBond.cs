namespace Varrow.Battle;

/// <summary>Brings fairies for more allies.</summary>
public sealed class A1Skill10_FairyBond : BasePassiveSkillBehavior;
