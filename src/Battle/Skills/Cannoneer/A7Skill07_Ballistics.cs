namespace Varrow.Battle;

/// <summary>More attack, which counts for the cannoneer by itself.</summary>
public sealed class A7Skill07_Ballistics : BasePassiveSkillBehavior;
