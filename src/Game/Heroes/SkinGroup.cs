namespace Varrow.Game;

/// <summary>Holds no skin yet.</summary>
public sealed class SkinGroup(int id) : DataGroup(id)
{
    /// <param name="pSkinType">0 for heroes, 1 for kings, 2 for pets.</param>
    public SkinData? GetSkin(int pId, int pSkinType) => null;
}

public abstract class SkinData(int id) : DataGroup(id)
{
    public abstract SkinDefinition baseData { get; }
    public abstract void Unlock();
}
