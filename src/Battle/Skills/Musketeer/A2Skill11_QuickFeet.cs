/*
 * Gives evasion that lasts until removed, with the dodge chance as it stands when the effect is
 * added.
 */
namespace Varrow.Battle;

/// <summary>The musketeer always dodges some blows.</summary>
public sealed class A2Skill11_QuickFeet : LastingSkillBehavior
{
    public void dealEffect() => mCharacter.addEffect(this, ID.EFFECT_EVASION, UntilRemoved, GetAttributeValue(IDs.ATT_COMMON_DODGE_CHANCE));

    protected override void takeHold() => dealEffect();
}
