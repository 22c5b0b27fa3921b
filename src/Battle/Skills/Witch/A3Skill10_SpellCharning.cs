/*
 * Adds a damage buff to the caster herself through takeHold, with no set end, and then refreshes
 * her attack speed.
 */
namespace Varrow.Battle;

/// <summary>The witch always strikes harder.</summary>
public sealed class A3Skill10_SpellCharning : LastingSkillBehavior
{
    public void addEffect()
    {
        mCharacter.addEffect(this, ID.EFFECT_BUFF_DAMAGE, UntilRemoved, GetAttributeValue(IDs.ATT_COMMON_ATTACK_PERCENTAGE));
        mCharacter.refreshAtkSpeed(true);
    }

    protected override void takeHold() => addEffect();
}
