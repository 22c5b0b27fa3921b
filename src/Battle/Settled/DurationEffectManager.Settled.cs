namespace Varrow.Battle;

public sealed partial class DurationEffectManager
{
    /// <summary>Adds the running effects of that id to the list, from the last to the first.</summary>
    public void getActiveEffects(int pId, List<DurationEffect> pInto)
    {
        for (var i = mEffectList.Count - 1; i >= 0; i--)
            if (mEffectList[i].effect is { } effect && effect.getId() == pId && effect.isActive()) pInto.Add(effect);
    }
}
