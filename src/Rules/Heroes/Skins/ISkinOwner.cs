namespace Varrow.Rules;

/// <summary>A hero, a king or a pet: each wears one of its skins.</summary>
public interface ISkinOwner
{
    SkinData? GetEquipedSkin();
    void EquipSkin(int pSkinId);
}
