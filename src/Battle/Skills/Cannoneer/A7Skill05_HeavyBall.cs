namespace Varrow.Battle;

/// <summary>Every shot goes on through those it hits, and loses force at each.</summary>
public sealed class A7Skill05_HeavyBall : BasePassiveSkillBehavior
{
    private const float LeastForce = 1;

    public override bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        if (pAttackTactics.weapon.isMelee() || mCharacter.getAttackController() is not ProjectileBulletAttackController weapon || weapon.getCurrentEnemy() is not { } enemy) return false;
        var damage = pInfo.damage;          // each ball has its own
        var ball = new RangeBulletAction(null) { hitTargetAction = (bullet, target) => dealEffect(bullet, target, ref damage) };
        weapon.fireBullet(weapon.obtainDefaultBullet().setMaxTargetHit((int)GetAttributeValue(IDs.ATT_SKILL_MAXIMUM_TARGET)), enemy, ball, pUseSkill: true);
        return true;
    }

    /// <param name="pDamage">What the ball still carries. The first one hit already takes less than all of it.</param>
    public void dealEffect(ProjectileBulletController pBullet, GameCharacterController pTarget, ref BigNumberAlpha pDamage)
    {
        pDamage = LogicGeneral.calcPercentage(pDamage, Math.Max(100 - GetAttributeValue(IDs.ATT_SKILL_PIERCE_DAMAGE_REDUCTION), LeastForce));
        mCharacter.HitWithSkill(pTarget, pDamage);
        mCharacter.getSkillController()!.getSkill<A7Skill10_BurningOil>()?.dealEffect(pTarget);
        pBullet.showHitFx(pTarget, false);
    }
}
