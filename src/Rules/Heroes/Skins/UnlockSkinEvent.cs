/*
 * Tells listeners which skin SkinData.Unlock has just opened, by id and type.
 */
namespace Varrow.Rules;

public sealed class UnlockSkinEvent(int pId, SkinType pSkinType) : GameEvent
{
    public readonly int id = pId;
    public readonly SkinType skinType = pSkinType;
}
