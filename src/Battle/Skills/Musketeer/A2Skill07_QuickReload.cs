namespace Varrow.Battle;

/// <summary>Faster attacks, which count for the musketeer by themselves.</summary>
public sealed class A2Skill07_QuickReload : BasePassiveSkillBehavior
{
    public override void onSkillUpgraded() => dealEffect();
    public void dealEffect() => mCharacter.refreshAtkSpeed(true);
}
