/*
 * Fires a shell and does the rest on impact: onCast only shoots, and the shell calls dealEffect
 * when it hits the ground. There the damage is worked out once and one list of opponents is
 * checked against two circles around the crater. Both radii are read for this skill and
 * A7Skill06_BigBlast together.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A huge shell: who stands near its crater is hit twice, who stands a little further off once, by half.</summary>
public sealed class A7Skill01_BigBangShot : CannonBomb
{
    private const float ShareOfOuterRing = 0.5f;
    private const float FxSeconds = 0.7f, ShakeSeconds = 0.4f, ShakeIntensity = 1.5f;

    private readonly RangeBulletAction mShell;

    /// <summary>
    /// Built in the constructor because a field initializer cannot refer to the instance method
    /// dealEffect. Each cast uses this one action again.
    /// </summary>
    public A7Skill01_BigBangShot() => mShell = new RangeBulletAction(null) { hitGroundAction = dealEffect };

    protected override string getSkillAnimation() => "skill2";
    protected override float getRadius() => sumWithBigBlast(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS);
    protected override void onCast() => mCharacter.ShootShell(mShell);

    public void dealEffect(ProjectileBulletController pBullet)
    {
        var crater = pBullet.Object.Position.AsVector2();
        var damage = calcDamage();
        var targets = listTargets();
        checkTarget(targets, crater, getRadius(), damage);
        // This circle is not cut out in the middle. With a damage of 100, a target near the crater
        // takes 100 and then 50, while one that only the wider circle reaches takes 50.
        checkTarget(targets, crater, sumWithBigBlast(IDs.ATT_COMMON_AOE_HALF_DAMAGE_RADIUS), damage * ShareOfOuterRing);
        InGameFxManager.getInstance()?.obtainFx<FxA7BigBang>()?.startFx(pBullet.Object.Position, ZOrderController.calcZOrder(crater.Y), FxSeconds);
        mCharacter.getGameManager().shakeScreen(ShakeSeconds, ShakeIntensity);
    }

    private void checkTarget(List<GameCharacterController> targets, Vector2 center, float reach, BigNumberAlpha damage)
    {
        foreach (var target in targets)
        {
            // Asked again in each pass, since the first one may have killed somebody who is still
            // in the shared list.
            if (!mCharacter.CanHit(target) || !target.IsWithin(center, reach)) continue;
            // Each hit carries its own stun chance, so a target within both circles faces it
            // twice.
            target.getHit(mCharacter.CreateSkillHit(damage).AddStun(GetAttributeValue(IDs.ATT_SKILL_STUN_CHANCE), getSkillDuration()), false);
        }
    }

    private float sumWithBigBlast(int id) => GetAttributeValue(id, typeof(A7Skill01_BigBangShot), typeof(A7Skill06_BigBlast));
}
