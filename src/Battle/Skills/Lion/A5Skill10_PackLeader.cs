namespace Varrow.Battle;

/// <summary>His whole side strikes harder while the lion lives.</summary>
public sealed class A5Skill10_PackLeader() : LeaderSkillBehavior(ID.EFFECT_BUFF_DAMAGE, IDs.ATT_SKILL_ALLIES_ATTACK);
