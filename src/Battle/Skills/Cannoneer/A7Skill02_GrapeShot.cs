/*
 * Hits everybody in a cone at the moment of the cast. The grapes are only for show: mGrape has no
 * hit action, and the damage comes from the list that TakeOpponentsInCone fills. getShootArea
 * supplies the reach and angle for both, so the picture and the hits cover the same cone.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Many small bullets for everybody in front of the muzzle.</summary>
public sealed class A7Skill02_GrapeShot : BaseSkillBehavior
{
    private const int Grape = 1, Grapes = 9;

    private readonly List<GameCharacterController> mTargetList = [];
    private readonly RangeBulletAction mGrape = new(null);

    protected override string getSkillAnimation() => "skill2";
    /// <summary>
    /// Asks for the reach only and not for the angle, so a cast may still find nobody in the cone.
    /// </summary>
    public override bool hasTarget() => mCharacter.CanHitEnemyWithin(getShootArea().X);

    /// <summary>How far the cone reaches, and its angle in degrees.</summary>
    public Vector2 getShootArea() => new(2 * GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_LENGTH), GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_ANGLE));

    protected override void onCast()
    {
        // Comes before the search for targets, so the grapes fly even if nobody is hit.
        showGrapes();
        mCharacter.TakeOpponentsInCone(mTargetList, getShootArea());
        if (mTargetList.Count == 0) return;
        // Calculated once per cast, so the same damage goes out to each target.
        var damage = LogicGeneral.calcPercentage(mCharacter.CalcBlow(), GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_DAMAGE));
        var armorBreak = mCharacter.getSkillController()!.getSkill<A7Skill11_ArmorBreak>();
        foreach (var target in mTargetList)
        {
            mCharacter.HitWithSkill(target, damage);
            // Those who died from the hit are left out; without the armour skill nothing happens
            // here.
            if (target.getCharacterState().isAlive()) armorBreak?.dealEffect(target);
        }
    }

    /// <summary>They only lie there later: who stands in the cone is hit at once.</summary>
    private void showGrapes()
    {
        var (reach, angle) = (getShootArea().X, getShootArea().Y);
        for (var i = 0; i < Grapes; i++)
        {
            // Spread evenly to both sides: an angle of 60 gives directions from -30 to 30 degrees.
            var direction = MathUtils.random(-angle / 2, angle / 2);
            // A grape goes at least half the way: a reach of 4 gives 2 to 4 before getEllipseRange
            // is applied. Facing turns only the x part, as the spread is the same upwards and
            // downwards.
            var way = LogicGeneral.getEllipseRange(reach * MathUtils.random(0.5f, 1)) * new Vector2(facing * MathUtils.cosDeg(direction), MathUtils.sinDeg(direction));
            mCharacter.ShootAtGround(mCharacter.Object.Position + new Vector3(way, 0), Vector2.Zero, Grape, mGrape);
        }
    }
}
