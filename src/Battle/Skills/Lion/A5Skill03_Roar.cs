/*
 * Taunts and shields in one go. hasTarget fills mTargets with the opponents that can be hit within
 * reach; onSkillActived fills it anew, points each of them at the lion, shields him and starts the
 * picture. As all of it happens at activation, onCast has nothing to do.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>All enemies around turn to the lion, whom their blows hurt less for a while.</summary>
public sealed class A5Skill03_Roar : BaseSkillBehavior
{
    /// <summary>The shield outlasts what draws the enemies.</summary>
    private const float MoreSecondsOfShield = 3;

    private readonly List<GameCharacterController> mTargets = [];

    protected override string getSkillAnimation() => "skill3";
    protected override void onCast() { }

    public override bool hasTarget()
    {
        findTarget();
        return mTargets.Count > 0;
    }

    public void findTarget()
    {
        mTargets.Clear();
        var reach = 2 * GetAttributeValue(IDs.ATT_SKILL_TAUNT_AOE);
        foreach (var enemy in mCharacter.getOpponentArmy())
            if (mCharacter.CanHit(enemy) && enemy.IsWithin(place, reach)) mTargets.Add(enemy);
    }

    protected override float onSkillActived()
    {
        // The list left by hasTarget may be out of date by now.
        findTarget();
        foreach (var enemy in mTargets) enemy.getAttackController().setAttractTarget(mCharacter);
        // Runs 3 seconds beyond the skill, so 4 seconds of skill give 7 of shield.
        mCharacter.addEffect(this, ID.EFFECT_SHIELD_PERCENTAGE, getSkillDuration() + MoreSecondsOfShield, GetAttributeValue(IDs.ATT_SKILL_REDUCE_DAMAGE_TAKEN));
        var seconds = base.onSkillActived();
        InGameFxManager.getInstance()?.obtainFx<FxA5Roar>()?.startFx(new Vector3(mCharacter.getFigureCenter(), 0), mCharacter.getCurrentZOrder(), seconds);
        return seconds;
    }
}
