/*
 * Hits all opponents in a cone whose size takes in the values of this skill and of
 * A2Skill05_SpreadFire. hasTarget asks only for an enemy within its length, whatever the angle, so
 * a cast can find the cone empty; it then ends after the muzzle flash.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A shot that hits everyone in a cone before the musketeer.</summary>
public sealed class A2Skill02_Buckshot : BaseSkillBehavior
{
    private readonly List<GameCharacterController> mTargetList = [];

    protected override string getSkillAnimation() => "skill2";
    public override bool hasTarget() => mCharacter.CanHitEnemyWithin(getShootArea().X);

    /// <summary>How far it reaches, and the degrees of the cone.</summary>
    public Vector2 getShootArea() => new(2 * sum(IDs.ATT_COMMON_CONE_ATTACK_LENGTH), sum(IDs.ATT_COMMON_CONE_ATTACK_ANGLE));

    protected override void onCast()
    {
        mCharacter.ShowMuzzleFlash();
        mCharacter.TakeOpponentsInCone(mTargetList, getShootArea());
        if (mTargetList.Count == 0) return;
        // Rolled once for the whole cone: a blow of 200 at 50 percent takes 100 from each.
        var damage = LogicGeneral.calcPercentage(mCharacter.CalcBlow(), GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_DAMAGE));
        foreach (var target in mTargetList)
        {
            target.ShowBulletHit();
            mCharacter.HitWithSkill(target, damage);
        }
    }

    private float sum(int attribute) => GetAttributeValue(attribute, typeof(A2Skill02_Buckshot), typeof(A2Skill05_SpreadFire));
}
