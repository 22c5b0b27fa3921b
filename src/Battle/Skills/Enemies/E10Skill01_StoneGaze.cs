/*
 * Strikes the opponents inside a cone that opens from a point ahead of the caster. The current
 * enemy decides whether to cast, but the cast then tests the whole opposing side, tower included.
 */
namespace Varrow.Battle;

/// <summary>Madame Cobra lowers her sunglasses: who stands before her may turn to stone for a moment.</summary>
public sealed class E10Skill01_StoneGaze : EnemySkill
{
    private const float SKILL_DAMAGE_CENTER_X = 6;

    /// <summary>
    /// Half the cone's length: at length 8 the enemy must be within 4, while the hit reaches 8.
    /// </summary>
    public override bool hasTarget() => isEnemyWithin(placeAhead(SKILL_DAMAGE_CENTER_X), GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_LENGTH) / 2);

    protected override void onCast()
    {
        var center = placeAhead(SKILL_DAMAGE_CENTER_X);
        var reach = GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_LENGTH);
        var halfAngle = GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_ANGLE) / 2;
        var damage = calcDamage(IDs.ATT_COMMON_CONE_ATTACK_DAMAGE);
        mCharacter.TakeOpponents(mTargetList, withTower: true);
        foreach (var target in mTargetList)
            if (mCharacter.CanHit(target) && target.IsWithin(center, reach, -halfAngle, halfAngle, !mCharacter.isFaceToLeft()))
                target.getHit(createStunningHit(damage, IDs.ATT_SKILL_PETRIFIED_CHANCE), false);
    }
}
