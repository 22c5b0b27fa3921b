/*
 * Drops smoke on the current enemy and weakens the shooters around that point, without dealing
 * damage itself. onCast picks the point and shows the cloud, then dealEffect goes through the
 * opponents listed by CannonBomb. Each one weakened is also passed to A7Skill09_TearGas, which may
 * slow him.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Smoke in the eyes of those who shoot: their shots hurt less for a while.</summary>
public sealed class A7Skill03_SmokeBomb : CannonBomb
{
    private const float FxSeconds = 0.5f, SmokeSeconds = 2;

    protected override string getSkillAnimation() => "skill3";
    protected override float getRadius() => GetAttributeValue(IDs.ATT_COMMON_AOE_FULL_DAMAGE_RADIUS);

    /// <summary>
    /// Without a current enemy the chain gives null and the answer is false. Only for an enemy who
    /// shoots is the distance check of CannonBomb made.
    /// </summary>
    public override bool hasTarget() => mCharacter.getAttackController().getCurrentEnemy()?.getData().getRangeAttack() != null && base.hasTarget();

    protected override void onCast()
    {
        // A cast without a current enemy still needs a place, so the smoke then goes to the point
        // ahead.
        var point = mCharacter.getAttackController().getCurrentEnemy()?.Object.Position ?? mCharacter.GetPointAhead();
        InGameFxManager.getInstance()?.obtainFx<FxA7Smoke>()?.startFx(point, ZOrderController.calcZOrder(point.Y), SmokeSeconds);
        dealEffect(point.AsVector2());
    }

    public void dealEffect(Vector2 pPoint)
    {
        var (reach, seconds, weakening) = (getRadius(), getSkillDuration(), GetAttributeValue(IDs.ATT_SKILL_ENEMY_RANGED_DAMAGE_DOWN));
        var tearGas = mCharacter.getSkillController()!.getSkill<A7Skill09_TearGas>();
        foreach (var target in listTargets())
        {
            // Fighters without a ranged attack are skipped altogether, so the tear gas does not
            // reach them either.
            if (!mCharacter.CanHit(target) || target.getData().getRangeAttack() == null || !target.IsWithin(pPoint, reach)) continue;
            // The attribute is turned negative for the damage buff: 30 is passed on as -30.
            target.addEffect(this, ID.EFFECT_BUFF_DAMAGE, seconds, -weakening);
            tearGas?.dealEffect(target);
            InGameFxManager.getInstance()?.obtainFx<FxA3PotionBrewHitDeBuff>()?.startFx(new Vector3(target.getFigureCenter(), 0), target.getCurrentZOrder(), FxSeconds);
        }
    }
}
