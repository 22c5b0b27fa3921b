namespace Varrow.Battle;

/// <summary>More hit points and armour, which count for the dryad by themselves.</summary>
public sealed class A1Skill08_NatureProtection : BasePassiveSkillBehavior;
