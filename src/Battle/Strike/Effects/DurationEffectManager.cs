namespace Varrow.Battle;

/// <summary>The timed effects on one unit. The same effect from the same source restarts; different sources add up.</summary>
public sealed partial class DurationEffectManager(GameCharacterController pCharacter) : IEffects
{
    private readonly GameCharacterController mCharacter = pCharacter;
    private readonly List<EffectInfo> mEffectList = [];

    /// <param name="pCastSource">Compared by identity.</param>
    public DurationEffect startEffect(object? pCastSource, int pId, float pDuration, float pPower) => getEffect(pCastSource, pId).startEffect(pDuration, pPower);

    /// <summary>Made when the unit has none of that id from that source.</summary>
    public DurationEffect getEffect(object? pCastSource, int pId)
    {
        if (find(pCastSource, pId) is { } found) return found.effect;
        var effect = createEffect(pId);
        mEffectList.Add(new EffectInfo(pCastSource, effect));
        return effect;
    }

    public DurationEffect createEffect(int pId) => pId switch
    {
        ID.EFFECT_TRANSFORM => new EffectTransform(pId, mCharacter),
        ID.EFFECT_HP_REGEN_PERCENTAGE or ID.EFFECT_HP_BURN_PERCENTAGE or ID.EFFECT_HP_POISON_PERCENTAGE => new EffectHPPercentage(pId, mCharacter),
        ID.EFFECT_HP_REGEN_QUANTITY or ID.EFFECT_HP_BURN_QUANTITY or ID.EFFECT_HP_POISON_QUANTITY or ID.EFFECT_HP_BLEED_QUANTITY => new EffectHpQuantity(pId, mCharacter),
        ID.EFFECT_MOVE_SPEED => new EffectMove(pId, mCharacter),
        ID.EFFECT_REFLECT_QUANTITY => new EffectReflectDamageQuantity(pId),
        ID.EFFECT_CHANGE_SIDE => new EffectCharm(pId, mCharacter),
        ID.EFFECT_SHIELD_QUANTITY => new EffectShieldQuantity(pId),
        ID.EFFECT_STUN or ID.EFFECT_SLEEP => new EffectStun(pId, mCharacter),
        _ => new DurationEffect(pId),
    };

    /// <summary>False when there is none.</summary>
    public bool removeEffect(object? pCastSource, int pId)
    {
        if (find(pCastSource, pId) is not { } found) return false;
        mEffectList.Remove(found);
        found.effect.stopEffect();
        return true;
    }

    public bool hasActiveEffect(int pId)
    {
        foreach (var entry in mEffectList)
            if (entry.effect.getId() == pId && entry.effect.isActive()) return true;
        return false;
    }

    public float getEffectValue(int pId)
    {
        var sum = mCharacter.getSkillController()?.getEffectValue(pId) ?? 0;
        foreach (var entry in mEffectList)
            if (entry.effect.getId() == pId) sum += entry.effect.getEffectValue();
        return sum;
    }

    public List<EffectInfo> getEffectList() => mEffectList;

    /// <summary>An effect may end others, and send the unit to its pool.</summary>
    public void onManagedUpdate(float pSecondsElapsed)
    {
        for (var i = mEffectList.Count - 1; i >= 0; i--)
        {
            if (i >= mEffectList.Count) continue;
            var entry = mEffectList[i];
            entry.effect.onManagedUpdate(pSecondsElapsed);
            if (entry.effect.isActive()) entry.effect.mark(mCharacter);
            else if (mEffectList.Remove(entry)) mCharacter.onEffectChange(entry.effect.getId());
        }
    }

    /// <summary>Ends all. Each leaves the list before it stops: a charm that stops sends the unit home, which leads here again.</summary>
    public void reset()
    {
        while (mEffectList.Count > 0)
        {
            var effect = mEffectList[^1].effect;
            mEffectList.RemoveAt(mEffectList.Count - 1);
            effect.stopEffect();
        }
    }

    private EffectInfo? find(object? castSource, int id)
    {
        for (var i = mEffectList.Count - 1; i >= 0; i--)
            if (mEffectList[i].castSource == castSource && mEffectList[i].effect.getId() == id) return mEffectList[i];
        return null;
    }
}
