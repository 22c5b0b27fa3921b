/*
 * Drops a volley of bullets on an ellipse ahead of the hunter. hasTarget and onCast measure from
 * the same center, so the check and the rain stay on one spot. All arrows share a single
 * RangeBulletDamage, whose damage is worked out once per cast.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Arrows fall on a place ahead of the hunter, one after the other.</summary>
public sealed class A8Skill01_RainArrow : BaseSkillBehavior
{
    private const float SKILL_DAMAGE_CENTER_X = 5;
    private const int Arrows = 15;

    /// <summary>Each arrow starts one unit higher than the one before.</summary>
    private const float LowestStart = 8;
    private const float Speed = 40, Gravity = 60;

    protected override string getSkillAnimation() => "skill1";

    /// <summary>
    /// Tests half the radius, so the enemy must stand nearer the middle than the arrows can spread.
    /// </summary>
    public override bool hasTarget() =>
        mCharacter.getAttackController().getCurrentEnemy() is { } enemy && mCharacter.CanHit(enemy) && enemy.IsWithin(center, GetAttributeValue(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS) / 2);

    protected override void onCast()
    {
        if (mCharacter.getAttackController() is not ProjectileBulletAttackController bow) return;
        var arrow = new RangeBulletDamage(mCharacter.CreateSkillHit(calcDamage()));
        var radius = GetAttributeValue(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS);
        // The first arrow lands on the rim at a random angle; later ones get a random distance
        // from 1 up to the radius.
        var (angle, distance) = (MathUtils.random(0, 360), radius);
        for (var i = 0; i < Arrows; i++)
        {
            var aim = center + LogicGeneral.getEllipseRange(distance) * new Vector2(MathUtils.cosDeg(angle), MathUtils.sinDeg(angle));
            var ground = new Vector3(aim, mCharacter.Object.Position.Z);
            // Heights run from 8 to 22 above the caster; at equal speed the higher arrows land
            // later.
            var start = ground with { Y = place.Y + LowestStart + i };
            bow.fireBullet(bow.obtainDefaultBullet(), mCharacter, start, ground, Vector2.Zero, ground.Y, null, arrow, pUseSkill: true, pBulletSpeed: Speed, pGravity: Gravity);
            angle += MathUtils.random(0, 360);
            distance = MathUtils.random(1, radius);
        }
    }

    private Vector2 center => place + new Vector2(facing * SKILL_DAMAGE_CENTER_X, 0);
}
