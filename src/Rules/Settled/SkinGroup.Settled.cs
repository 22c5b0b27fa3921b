/*
 * Finds a skin by its id among those of one king or one pet.
 */
namespace Varrow.Rules;

public sealed partial class SkinGroup
{
    public SkinData? GetLeaderSkin(int pKingId, int pSkinId) => GetLeaderSkins(pKingId)?.Find(skin => skin.getId() == pSkinId);

    public SkinData? GetPetSkin(int pPetId, int pSkinId) => GetPetsSkins(pPetId)?.Find(skin => skin.getId() == pSkinId);
}
