/*
 * Carries out the queen's two attacks at the ground place that belongs to the pointer. A normal
 * one lights a fire, which then deals its own damage over time; a special one strikes everybody in
 * reach at once, and its explosion is only the picture of it. Both effects come from pools built
 * in init and hold their pool so that they can return to it.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The queen's fires, and the explosion under the finger.</summary>
public sealed class Tap2Controller : TapTrailController
{
    private const float ExplosionReach = 4, ExplosionSeconds = 2;

    private Pool<Tap2FireController> mTap2FxFirePool = null!;
    private Pool<Tap2UltimateExplosion> mTap2UltimateExplosionPool = null!;

    public Template<Tap2FireController> tap2FxFire { get; set; } = null!;
    public Template<Tap2UltimateExplosion> tap2UltimateExplosion { get; set; } = null!;

    protected override void init()
    {
        base.init();
        mTap2FxFirePool = PoolOf(tap2FxFire, static (fire, pool) => fire.pool = pool);
        mTap2UltimateExplosionPool = PoolOf(tap2UltimateExplosion, static (explosion, pool) => explosion.pool = pool);
        mTapMechanic = new Tap2Mechanic(this);
    }

    public bool dealAttack(Vector2 pPointer, bool pSpecial)
    {
        playAttackAnimation();
        if (pSpecial) Explode(ToGround(pPointer));
        else Light(ToGround(pPointer));
        // True even where nobody is struck, since neither attack needs a target.
        return true;
    }

    /// <summary>Whom an explosion under the finger would strike.</summary>
    public List<GameCharacterController> getStruck(Vector2 pPointer)
    {
        var (place, reach) = (ToGround(pPointer), LogicGeneral.getEllipseRange(ExplosionReach));
        // The figure only has to touch the ellipse, not stand inside it. FindAll gives a new list,
        // empty if nobody is in reach.
        return mTapMechanic!.getTargets().FindAll(enemy => MathUtils.intersectOrOverlapEllipseRectangle(place, reach.X, reach.Y, enemy.getFigureRect(), 0, 360, true));
    }

    private void Light(Vector2 place)
    {
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_QUEEN_FIRE, true, false, place);
        var rate = mTapMechanic!.GetAttributeValue(IDs.ATT_KING_ATTACK_PER_SECOND);
        var fire = mTap2FxFirePool.obtain();
        // A fire from the pool still holds the values of its last use, and playFx does not set
        // these four, so each has to be given anew.
        fire.tapMechanic = mTapMechanic;
        fire.damage = mTapMechanic.calcNormalDamage();
        fire.duration = mTapMechanic.GetAttributeValue(IDs.ATT_KING_EFFECT_LIVE_TIME);
        // Four hits per second give 0.25 seconds between them. Without a rate the fire burns but
        // does not hurt.
        fire.attackSpeed = rate > 0 ? 1 / rate : float.MaxValue;
        fire.playFx(place, ZOrderController.calcZOrder(place.Y - 0.2f));
    }

    private void Explode(Vector2 place)
    {
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_QUEEN_EXPLOSION, true, false, place);
        var explosion = mTap2UltimateExplosionPool.obtain();
        // Mirrored at random, so that explosions do not all look alike.
        explosion.Object.LocalScale = new Vector2(MathUtils.randomBoolean() ? 1 : -1, 1);
        explosion.Object.LocalPosition = new Vector3(place, 0);
        explosion.playFx(ExplosionSeconds);
        // Worked out once, so everybody struck is dealt the same amount.
        var damage = mTapMechanic!.calcUltimateDamage();
        foreach (var enemy in getStruck(place)) mTapMechanic.dealDamage(enemy, damage, IDs.ATT_KING_SPECIAL_BURN_CHANCE);
    }
}
