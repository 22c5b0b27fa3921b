/*
 * Counts the candidates, and equips a skin on the selected hero; without one, only the refresh
 * happens.
 */
namespace Varrow.Game;

public sealed partial class SelectCharacterPanel
{
    public int GetHeroCount() => Candidates.Count();

    public void EquipSkin(SkinData pSkin)
    {
        selectedHero?.EquipSkin(pSkin.baseData.id);
        Refresh();
    }
}
