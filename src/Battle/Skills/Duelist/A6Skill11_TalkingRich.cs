namespace Varrow.Battle;

/// <summary>More gold monsters, and richer ones: both count through the duelist himself.</summary>
public sealed class A6Skill11_TalkingRich : BasePassiveSkillBehavior;
