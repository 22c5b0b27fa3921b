/*
 * Carries an arrow from cast to hit: onCast shoots it with mArrow, and the bullet calls dealEffect
 * when it strikes. One mArrow serves all shots of the skill, so it must hold nothing that belongs
 * to a single shot.
 */
namespace Varrow.Battle;

/// <summary>What the hunter's two active skills share.</summary>
public abstract class HunterArrow : SingleShotSkill
{
    private readonly RangeBulletAction mArrow;

    protected HunterArrow() => mArrow = new RangeBulletAction(null) { hitTargetAction = dealEffect };

    /// <summary>Which of his arrows.</summary>
    protected abstract int kind { get; }

    /// <summary>What the arrow does besides its damage, and before it.</summary>
    protected abstract void addEffects(GameCharacterController pTarget, BigNumberAlpha pDamage);

    public override float getSkillCooldown()
    {
        var seconds = base.getSkillCooldown();
        // Without the passive the base cooldown stands.
        return mCharacter.getSkillController()!.getSkill<A8Skill10_WellPrepared>()?.dealEffect(seconds) ?? seconds;
    }

    public void dealEffect(ProjectileBulletController pBullet, GameCharacterController pTarget)
    {
        // The target may have changed during the flight, so it is checked again.
        if (!mCharacter.CanHit(pTarget)) return;
        // Worked out once, so effects and hit use the same amount.
        var damage = calcDamage();
        addEffects(pTarget, damage);
        mCharacter.HitWithSkill(pTarget, damage);
        pBullet.showHitFx(pTarget, false);
    }

    protected override void onCast() => mCharacter.ShootAt(findTarget(), kind, mArrow);
}
