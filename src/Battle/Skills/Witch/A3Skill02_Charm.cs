/*
 * Puts a timed change of side on an opponent whose hit points lie under a limit drawn from the
 * caster's own damage. hasTarget and onCast use the same search, but each runs it anew, so the
 * unit seen by the check need not be the one that is charmed.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A weak enemy falls in love, and fights for her side.</summary>
public sealed class A3Skill02_Charm : BaseSkillBehavior
{
    private const float SecondsOfHit = 0.5f, UntilRemoved = -1;

    protected override string getSkillAnimation() => "skill2";
    public override bool hasTarget() => findTarget() != null;

    /// <summary>The last of the enemies whom she reaches and who has few hit points left. Bosses are not that easy.</summary>
    public GameCharacterController? findTarget()
    {
        // The limit rises with the caster's damage; a unit whose hit points equal it is not taken.
        var limit = LogicGeneral.calcPercentage(mCharacter.getDamage(false, false), GetAttributeValue(IDs.ATT_SKILL_CHARM_HP_LIMIT));
        var enemies = mCharacter.getOpponentArmy();
        for (var i = enemies.Count - 1; i >= 0; i--)
            if (!enemies[i].getData().isBoss() && enemies[i].getHealthController().getHp() < limit && mCharacter.CanBewitch(enemies[i])) return enemies[i];
        return null;
    }

    protected override void onCast()
    {
        if (findTarget() is not { } target) return;
        // Both skill types are named here; this is how A3Skill04_EverlastingLove, which has no
        // body of its own, enters the duration.
        var seconds = GetAttributeValue(IDs.ATT_COMMON_BUFF_DURATION, typeof(A3Skill02_Charm), typeof(A3Skill04_EverlastingLove));
        if (target.addEffect(this, ID.EFFECT_CHANGE_SIDE, seconds, 1) is { } charm && InGameFxManager.getInstance() is { } effects)
        {
            charm.setFx(effects.obtainFx<FxA3Charm>()?.startFxAtTargetPosition(target, target.getCurrentZOrder(), UntilRemoved, true, 1));
            effects.obtainFx<FxA3CharmHit>()?.startFx(new Vector3(target.getFigureCenter(), 0), target.getCurrentZOrder(), SecondsOfHit);
        }
        mCharacter.getSkillController()!.getSkill<A3Skill06_PowerOfLove>()?.dealEffect(target, getRemainActiveSeconds());
    }
}
