/*
 * Heals living allies in the order given by SortAlliesByHealth. Each patient may get a heal at
 * once and, if the skill has a duration, a regeneration with a fairy attached.
 * A1Skill09_FairyTrick and A1Skill06_FairyBlessing are then called for the same patient and the
 * same seconds.
 */
namespace Varrow.Battle;

/// <summary>Fairies heal the weakest allies at once, and stay with them for a while.</summary>
public sealed class A1Skill01_HealingFairy : BaseSkillBehavior
{
    protected override string getSkillAnimation() => "skill1";

    public override bool hasTarget()
    {
        foreach (var ally in mCharacter.getMySideArmy())
            if (ally.getHealthController().isLostHp()) return true;
        return false;
    }

    protected override void onCast()
    {
        // One patient is certain and the fairy bond adds the rest: an attribute of 2 gives three.
        var patients = 1 + (int)GetAttributeValue(IDs.ATT_SKILL_MAXIMUM_TARGET, typeof(A1Skill10_FairyBond));
        foreach (var ally in mCharacter.SortAlliesByHealth())
        {
            if (!ally.getCharacterState().isAlive()) continue;      // fallen in this very frame
            // Counted after the check for life, so the fallen do not use up a place.
            if (patients-- <= 0) return;
            heal(ally);
        }
    }

    private void heal(GameCharacterController ally)
    {
        var attack = mCharacter.getMainDamage();
        var atOnce = GetAttributeValue(IDs.ATT_SKILL_HEALING_ATTACK_PERCENTAGE);
        // The dryad's attack is the base, not the ally's health: an attack of 200 at 30 percent
        // heals 60.
        if (atOnce > 0) ally.getHealthController().healQuantity(LogicGeneral.calcPercentage(attack, atOnce));

        var seconds = getSkillDuration();
        // What follows lasts for a time, so without a duration the two linked skills are left out
        // as well.
        if (seconds <= 0) return;
        var later = GetAttributeValue(IDs.ATT_SKILL_REGEN_ATTACK_PERCENTAGE);
        // Amount and fairy are set only if the effect that comes back is an EffectHpQuantity.
        if (later > 0 && ally.addEffect(this, ID.EFFECT_HP_REGEN_QUANTITY, seconds, 1) is EffectHpQuantity healing)
        {
            healing.addEffect(mCharacter, LogicGeneral.calcPercentage(attack, later));
            if (InGameFxManager.getInstance()?.obtainFx<FxA1Fairy>() is { } fairy) healing.setFx(fairy.startFx(mCharacter, ally));
        }
        var skills = mCharacter.getSkillController()!;
        skills.getSkill<A1Skill09_FairyTrick>()?.dealEffect(ally, seconds);
        skills.getSkill<A1Skill06_FairyBlessing>()?.dealEffect(ally, seconds, attack);
    }
}
