namespace Varrow.Battle;

/// <summary>A longer reach, which counts for the musketeer by itself.</summary>
public sealed class A2Skill10_LongBarrel : BasePassiveSkillBehavior
{
    public override void onSkillUpgraded() => mCharacter.refreshAttackRange();
}
