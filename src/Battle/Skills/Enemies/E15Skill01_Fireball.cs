using System.Numerics;

namespace Varrow.Battle;

/// <summary>Baron Yawn's fireball: full damage where it lands, half of it further out, and it may set on fire.</summary>
public sealed class E15Skill01_Fireball : EnemySkill
{
    private const float BurnPower = -10;

    public override bool hasTarget() =>
        isEnemyWithin(mCharacter.getCollisionRect().Center, 2 * GetAttributeValue(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS));

    /// <summary>The fireball falls; without a picture of it the damage is there at once.</summary>
    protected override void onCast()
    {
        if (InGameFxManager.getInstance()?.obtainFx<FxE15SkillBullet>() is { } bullet) bullet.startFx(mCharacter, onHitGround);
        else onHitGround(FxE15SkillBullet.getLandingPlace(mCharacter));
    }

    private void onHitGround(Vector3 pPosition)
    {
        var center = pPosition.AsVector2();
        var damage = calcDamage();
        mCharacter.TakeOpponents(mTargetList, withTower: true);
        checkTarget(center, 2 * GetAttributeValue(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS), damage);
        checkTarget(center, 2 * GetAttributeValue(IDs.ATT_COMMON_AOE_HALF_DAMAGE_RADIUS), damage * 0.5f);
    }

    /// <summary>Who was hit leaves the list, so that the outer ring spares him.</summary>
    private void checkTarget(Vector2 center, float reach, BigNumberAlpha damage)
    {
        for (var i = mTargetList.Count - 1; i >= 0; i--)
        {
            var target = mTargetList[i];
            if (!mCharacter.CanHit(target) || !target.IsWithin(center, reach)) continue;
            mCharacter.HitWithSkill(target, damage);
            if (MathUtils.randomChance(GetAttributeValue(IDs.ATT_BURN_CHANCE), 100)) target.addEffect(this, ID.EFFECT_HP_BURN_PERCENTAGE, getSkillDuration(), BurnPower);
            mTargetList.RemoveAt(i);
        }
    }
}
