/*
 * Strikes the opponents, tower included, in a circle whose centre lies ahead of the caster, each
 * with a hit that may stun.
 */
namespace Varrow.Battle;

/// <summary>The Ogre Cook spins and hits everyone around his ladle.</summary>
public sealed class E5Skill01_Teetotum : EnemySkill
{
    private const float SKILL_DAMAGE_CENTER_X = 5;
    private const float ShakeSeconds = 0.9f, ShakeIntensity = 2.75f;

    /// <summary>
    /// The cast waits for half the reach of the blow: with a radius of 3 it starts within 3 and
    /// hits within 6.
    /// </summary>
    public override bool hasTarget() => isEnemyWithin(placeAhead(SKILL_DAMAGE_CENTER_X), GetAttributeValue(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS));

    protected override void onCast()
    {
        var center = placeAhead(SKILL_DAMAGE_CENTER_X);
        var reach = 2 * GetAttributeValue(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS);
        var damage = calcDamage();
        mCharacter.TakeOpponents(mTargetList, withTower: true);
        foreach (var target in mTargetList)
            if (mCharacter.CanHit(target) && target.IsWithin(center, reach)) target.getHit(createStunningHit(damage, IDs.ATT_SKILL_STUN_CHANCE), false);
        // Stands outside the loop, so the screen shakes once per cast, even when nobody was hit.
        mCharacter.getGameManager().shakeScreen(ShakeSeconds, ShakeIntensity);
    }
}
