namespace Varrow.Battle;

/// <summary>What a unit sets against a hit: its record's attributes, and the effects that work on it.</summary>
public sealed class Defence(CharacterData pData, IEffects pEffects)
{
    private const float DefencePerPoint = 0.05f;

    /// <summary>No blow is more than four times as strong: at an armor of -20 it would be divided by nothing, and beyond it would heal.</summary>
    private const float SmallestDefence = 0.25f;

    /// <summary>Percent of a blow that gear stops where no skill says how much.</summary>
    private const float BlockOfGear = 50;

    /// <summary>The order in which a hit is weakened is part of the balance: evade, block, shields, defence.</summary>
    /// <param name="pAttackType">One of the ATK_TYPE_ ids.</param>
    public (HitOutcome Outcome, BigNumberAlpha Damage) takeHit(AttackInfo pInfo, int pAttackType, bool pIgnoreEvasion)
    {
        if (!pIgnoreEvasion && roll(ID.EFFECT_EVASION, IDs.ATT_ITEM_EVASION)) return (HitOutcome.Evaded, BigNumberAlpha.Zero);

        var outcome = HitOutcome.Landed;
        var damage = pInfo.damage;
        if (roll(ID.EFFECT_BLOCK_CHANCE, IDs.ATT_ITEM_BLOCK_CHANCE))
        {
            var stopped = pEffects.getEffectValue(ID.EFFECT_BLOCK_DAMAGE_PERCENTAGE);
            if (stopped == 0 && pData.GetAttributeValue(IDs.ATT_ITEM_BLOCK_CHANCE) > 0) stopped = BlockOfGear;
            if (stopped >= 100) return (HitOutcome.Blocked, BigNumberAlpha.Zero);
            outcome = HitOutcome.Softened;
            damage = LogicGeneral.calcBuffValue(damage, -stopped);
        }

        calcAbsorbDamage(ref damage);
        if (damage.HasValue()) damage /= calcDefence(pInfo, pAttackType);
        return (outcome, damage.HasValue() ? damage : BigNumberAlpha.Zero);
    }

    /// <summary>What the unit sends back; null for nothing.</summary>
    public BigNumberAlpha? calcReflectDamage(BigNumberAlpha pReceivedDamage)
    {
        BigNumberAlpha? reflected = null;
        var percentage = pEffects.getEffectValue(ID.EFFECT_REFLECT_PERCENTAGE);
        if (percentage > 0) reflected = LogicGeneral.calcPercentage(pReceivedDamage, percentage);
        foreach (var entry in pEffects.getEffectList())
            if (entry.effect is EffectReflectDamageQuantity effect && effect.isActive())
                reflected = (reflected ?? BigNumberAlpha.Zero) + effect.getReflectDamage();
        return reflected;
    }

    /// <summary>What makes the unit weaker counts first, then what shields it.</summary>
    public void calcAbsorbDamage(ref BigNumberAlpha pDamage)
    {
        pDamage = calcAbsorbDamage(pDamage, true);
        pDamage = calcAbsorbDamage(pDamage, false);
    }

    public BigNumberAlpha calcAbsorbDamage(BigNumberAlpha pDamage, bool pMoreDamage)
    {
        var effects = pEffects.getEffectList();
        for (var i = effects.Count - 1; i >= 0; i--)
        {
            var effect = effects[i].effect;
            var power = effect.getEffectValue();
            if (effect.getId() == ID.EFFECT_SHIELD_PERCENTAGE && (pMoreDamage ? power < 0 : power > 0)) pDamage = LogicGeneral.calcBuffValue(pDamage, -power);
        }
        if (pMoreDamage) return pDamage;
        for (var i = effects.Count - 1; i >= 0 && pDamage.HasValue(); i--)
            if (effects[i].effect is EffectShieldQuantity shield && shield.isActive()) pDamage = shield.absorbDamage(pDamage);
        return pDamage;
    }

    public float getArmor() => pData.GetAttributeValue(IDs.ATT_BASE_ARMOR) + pEffects.getEffectValue(ID.EFFECT_ARMOR);
    public float getResistance() => pData.GetAttributeValue(IDs.ATT_BASE_RESISTANCE) + pEffects.getEffectValue(ID.EFFECT_RESISTANCE);

    /// <summary>What the damage is divided by.</summary>
    private float calcDefence(AttackInfo info, int attackType)
    {
        var armor = getArmor() - info.GetAttribuleValue(ID.ATK_ATT_ARMOR_BREAK) - pData.GetAttributeValue(IDs.ATT_SKILL_IGNORE_ARMOR);
        var resistance = getResistance() - info.GetAttribuleValue(ID.ATK_ATT_RESISTANCE);
        var defence = attackType switch
        {
            IDs.ATK_TYPE_PHYSIC => armor * DefencePerPoint + 1,
            IDs.ATK_TYPE_TRUE => Math.Min(Math.Min(armor, resistance), 0) + 1,
            _ => resistance * DefencePerPoint + 1,
        };
        return Math.Max(defence, SmallestDefence);
    }

    /// <summary>The chance of the effects and that of the gear are rolled one after another.</summary>
    private bool roll(int effectId, int gearId) =>
        MathUtils.randomChance(pEffects.getEffectValue(effectId), 100) || MathUtils.randomChance(pData.GetAttributeValue(gearId), 100);
}
