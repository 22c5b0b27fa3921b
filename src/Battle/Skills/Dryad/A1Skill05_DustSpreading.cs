namespace Varrow.Battle;

/// <summary>Lets the fairy dust reach all enemies around the dryad.</summary>
public sealed class A1Skill05_DustSpreading : BasePassiveSkillBehavior;
