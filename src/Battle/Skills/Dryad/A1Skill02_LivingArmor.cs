/*
 * Gives armour and resistance for the same seconds to the first living ally in the order of
 * SortAlliesByHealth, then lets A1Skill04_Thorns add its reflection. hasTarget only decides
 * whether to cast: the ally who meets its condition need not be the one protected.
 */
namespace Varrow.Battle;

/// <summary>Bark protects the weakest ally, once somebody is hurt in a fight.</summary>
public sealed class A1Skill02_LivingArmor : BaseSkillBehavior
{
    private const float SecondsToGrow = 1.4f;
    private const int OrderAboveTarget = 10;

    protected override string getSkillAnimation() => "skill2";

    public override bool hasTarget()
    {
        foreach (var ally in mCharacter.getMySideArmy())
            if (ally.getHealthController().isLostHp() && ally.getCharacterState().isState(CHARACTER_STATE.ATTACK)) return true;
        return false;
    }

    protected override void onCast()
    {
        var target = mCharacter.SortAlliesByHealth().Find(static ally => ally.getCharacterState().isAlive());
        // Nobody alive is left, so the cast ends without an effect.
        if (target == null) return;
        var seconds = getSkillDuration();
        target.addEffect(this, ID.EFFECT_ARMOR, seconds, GetAttributeValue(IDs.ATT_BASE_ARMOR));
        InGameFxManager.getInstance()?.obtainFx<FxA1LivingArmor>()?.startFxAtTargetPosition(target, target.getCurrentZOrder() + OrderAboveTarget, SecondsToGrow, true, OrderAboveTarget);
        target.addEffect(this, ID.EFFECT_RESISTANCE, seconds, GetAttributeValue(IDs.ATT_BASE_RESISTANCE));
        // Takes the main damage of the dryad, not of the wearer, as the base for the reflection.
        mCharacter.getSkillController()!.getSkill<A1Skill04_Thorns>()?.dealEffect(target, seconds, mCharacter.getMainDamage());
    }
}
