/*
 * Clears an artifact slot by resetting its stored values, then brings attributes, bonuses and the
 * save into line with them.
 */
namespace Varrow.Rules;

public sealed partial class ArtifactData
{
    /// <summary>Empties the slot.</summary>
    public void Reset()
    {
        foreach (var value in (FunData[])[mRarity, mRollCount, mQualityPoint, mAttributeIds, mAttributeValues]) value.resetData();
        LeaveRollResult();
        // The loop has reset the rarity too, so a mythical slot must get its own back before the
        // attributes are refreshed.
        if (mIsMyth) mRarity.setValue(IDs.RARITY_MYTHICAL);
        refreshAttributes();
        artifacts.updateBonusInfo();
        save();
    }
}
