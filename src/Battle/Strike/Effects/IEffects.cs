namespace Varrow.Battle;

/// <summary>What works on a unit at the moment.</summary>
public interface IEffects
{
    /// <summary>What all running effects of that id and the unit's passive skills add up to.</summary>
    float getEffectValue(int pId);

    List<EffectInfo> getEffectList();
}
