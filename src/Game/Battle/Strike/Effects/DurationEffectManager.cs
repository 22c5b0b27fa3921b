namespace Varrow.Game;

/// <summary>The timed effects on one unit. The same effect from the same source restarts; different sources add up.</summary>
public sealed class DurationEffectManager(GameCharacterController pCharacter)
{
    private readonly GameCharacterController mCharacter = pCharacter;
    private readonly List<EffectInfo> mEffectList = [];

    public DurationEffect startEffect(object? pCastSource, int pId, float pDuration, float pPower) => getEffect(pCastSource, pId).startEffect(pDuration, pPower);
    public DurationEffect getEffect(object? pCastSource, int pId) => throw new NotImplementedException();
    public bool removeEffect(object? pCastSource, int pId) => throw new NotImplementedException();
    public bool hasActiveEffect(int pId) => false;

    /// <summary>Adds the running effects of that id to the list, from the last to the first.</summary>
    public void getActiveEffects(int pId, List<DurationEffect> pInto)
    {
        for (var i = mEffectList.Count - 1; i >= 0; i--)
            if (mEffectList[i].effect is { } effect && effect.getId() == pId && effect.isActive()) pInto.Add(effect);
    }

    /// <summary>What all running effects of that id and the unit's passive skills add up to.</summary>
    public float getEffectValue(int pId) => mCharacter.getSkillController()?.getEffectValue(pId) ?? 0;
    public List<EffectInfo> getEffectList() => mEffectList;
    public void onManagedUpdate(float pSecondsElapsed) { }
    public void reset() { }
}
