/*
 * Picks its target when the shot falls, not before, and takes a percentage of that one's full hit
 * points, read from one attribute for bosses and from another for the rest.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>One bullet that takes a share of the enemy's full hit points.</summary>
public sealed class A2Skill01_Sniper : SingleShotSkill
{
    private const float SecondsOfHit = 0.5f;

    protected override string getSkillAnimation() => "skill1";

    protected override void onCast()
    {
        mCharacter.ShowMuzzleFlash();
        if (findTarget() is not { } target) return;
        var data = target.getData();
        var percentage = GetAttributeValue(data.isBoss() ? IDs.ATT_SKILL_BOSS_HP_DAMAGE_PERCENTAGE : IDs.ATT_SKILL_INSTANT_KILL_MINION_CHANCE);
        // Place and order are read before the hit, which may change the target.
        var place = new Vector3(target.getFigureCenter(), 0);
        var order = target.getCurrentZOrder();
        mCharacter.HitWithSkill(target, LogicGeneral.calcPercentage(data.getHp(), percentage));
        InGameFxManager.getInstance()?.obtainFx<FxA2SniperHit>()?.startFx(place, order, SecondsOfHit);
    }
}
