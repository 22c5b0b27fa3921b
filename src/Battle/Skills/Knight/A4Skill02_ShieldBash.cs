/*
 * Strikes only the enemy being fought. The hit is built here instead of through HitWithSkill,
 * because the stun has to travel inside it.
 */
namespace Varrow.Battle;

/// <summary>A blow with the shield that may stun.</summary>
public sealed class A4Skill02_ShieldBash : KnightBlow
{
    protected override string getSkillAnimation() => "skill2";

    protected override void onCast()
    {
        if (mCharacter.getAttackController().getCurrentEnemy() is not { } target || !mCharacter.CanHit(target)) return;
        target.getHit(mCharacter.CreateSkillHit(calcBlow()).AddStun(GetAttributeValue(IDs.ATT_SKILL_STUN_CHANCE), getSkillDuration()), false);
    }
}
