namespace Varrow.Battle;

/// <summary>The charge of his rage strengthens the lion a little at all times.</summary>
public sealed class A5Skill07_Anger : BasePassiveSkillBehavior
{
    public override void onGetHit(AttackInfo pInfo, bool pBlocked)
    {
        if (mCharacter.getSkillController()!.getSkill<A5Skill01_Rage>() is { } rage && rage.isEnable())
            mCharacter.addEffect(this, ID.EFFECT_BUFF_DAMAGE, UntilRemoved, GetAttributeValue(IDs.ATT_SKILL_ATTACK_PER_CHARGE) * rage.attackCharge);
    }
}
