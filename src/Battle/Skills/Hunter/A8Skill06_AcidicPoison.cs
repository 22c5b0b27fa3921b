/*
 * Run by A8Skill02_PoisonArrow on a hit; the reduction is negated, so an attribute of 20 enters as
 * -20.
 */
namespace Varrow.Battle;

/// <summary>The poison arrow also eats armour.</summary>
public sealed class A8Skill06_AcidicPoison : BasePassiveSkillBehavior
{
    public void dealEffect(GameCharacterController pTarget)
    {
        if (isEnable()) pTarget.addEffect(this, ID.EFFECT_ARMOR, getSkillDuration(), -GetAttributeValue(IDs.ATT_SKILL_ARMOR_REDUCTION));
    }
}
