namespace Varrow.Battle;

/// <summary>Every hit charges the lion. While he rages, the charge makes him strike harder and faster.</summary>
public sealed class A5Skill01_Rage : BaseSkillBehavior
{
    private int mAttackCharge;

    /// <summary>Stays with him, also after his death, and never grows beyond what he has learnt.</summary>
    public int attackCharge
    {
        get => mAttackCharge;
        private set => mAttackCharge = Math.Min(value, (int)GetAttributeValue(IDs.ATT_SKILL_MAXIMUM_CHARGE, typeof(A5Skill01_Rage), typeof(A5Skill08_SelfControl)));
    }

    protected override string getSkillAnimation() => "skill1";
    protected override void onCast() { }
    public override bool hasTarget() => mCharacter.IsFighting();

    public override void onGetHit(AttackInfo pInfo, bool pBlocked)
    {
        attackCharge++;
        var seconds = getRemainActiveSeconds();
        if (seconds <= 0 || attackCharge < 1) return;
        mCharacter.addEffect(this, ID.EFFECT_BUFF_DAMAGE, seconds, GetAttributeValue(IDs.ATT_SKILL_ATTACK_PER_CHARGE) * attackCharge);
        mCharacter.addEffect(this, ID.EFFECT_ATTACK_SPEED, seconds, -GetAttributeValue(IDs.ATT_SKILL_ATTACK_SPD_PER_CHARGE) * attackCharge);
        mCharacter.getSkillController()!.getSkill<A5Skill09_Resilence>()?.dealEffect(attackCharge, seconds);
    }
}
