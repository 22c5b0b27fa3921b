/*
 * Attaches a bleed roll to the owner's outgoing hits through their struck-target callback.
 */
namespace Varrow.Battle;

/// <summary>Who is struck by the duelist may bleed.</summary>
public sealed class A6Skill08_ChinArmor : BasePassiveSkillBehavior
{
    /// <summary>
    /// One delegate is kept and reused, so that no hit has to create its own.
    /// </summary>
    private readonly Action<GameCharacterController> mOnStruck;

    public A6Skill08_ChinArmor() => mOnStruck = onStruck;

    public override bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        pInfo.hitTargetAction += mOnStruck;
        // False lets the hit go its normal way, and lets the skills after this one see it.
        return false;
    }

    private void onStruck(GameCharacterController target)
    {
        if (MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_BLEEDING_CHANCE), 100))
            mCharacter.Drain(target, this, ID.EFFECT_HP_BLEED_QUANTITY, getSkillDuration(), mCharacter.getMainDamage());
    }
}
