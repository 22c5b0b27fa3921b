/*
 * Gives the hero's default rarity and critical chance, lowers its rarity by one, and describes how
 * damage changes at the next rank.
 */
namespace Varrow.Rules;

public sealed partial class HeroData
{
    public int defaulRarity => mDefaultRarity;

    /// <summary>
    /// At rarity 0 or below nothing changes and nothing is raised; otherwise the value drops before
    /// listeners are told.
    /// </summary>
    public void Degenerate()
    {
        if (rarity <= 0) return;
        mRarity.addValue(-1);
        onRarityChanged.Raise();
    }

    /// <summary>Percent.</summary>
    public float getCritChance() =>
        LogicGeneral.calcBuffValue(GetAttributeValue(IDs.ATT_BASE_CRITICAL_CHANCE, true), getArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_HERO_CRIT_CHANCE));

    public string getBaseRankUpDMGInfo() => rankUpInfo(getDamage(true), getDamage(true, rank + 1));
}
