/*
 * Stores one roll result as plain saved values and builds it again on demand. Set writes a result,
 * or closes the roll when given null, and Get reads it back. The flag alone decides whether a roll
 * is open.
 */
namespace Varrow.Rules;

/// <summary>A roll that is paid for and waits for the player to take or leave it, also while the game is closed.</summary>
public sealed class OpenRollData : DataGroup
{
    private readonly BoolData mIsOpen;
    private readonly IntegerData mRarity;
    private readonly FloatData mQualityPoint;
    private readonly IntArrayString mAttributeIds;
    private readonly FloatArrayString mAttributeValues;

    public OpenRollData(int pId) : base(pId)
    {
        mIsOpen = addData(new BoolData(0));
        mRarity = addData(new IntegerData(1));
        mQualityPoint = addData(new FloatData(2));
        mAttributeIds = addData(new IntArrayString(3, -1));
        mAttributeValues = addData(new FloatArrayString(4, 0));
    }

    /// <summary>Null when there is nothing to choose.</summary>
    public ArtifactData.RollResult? Get()
    {
        if (!mIsOpen.getValue()) return null;
        // Ids and values belong together by position: the second id takes the second value. Both
        // lists must therefore keep the same length and order.
        var attributes = mAttributeIds.listValues().Select((id, i) => new Attribute(id, mAttributeValues.getValueAt(i)));
        return new ArtifactData.RollResult(mRarity.getValue(), mQualityPoint.getValue(), [.. attributes]);
    }

    public void Set(ArtifactData.RollResult? pResult)
    {
        mIsOpen.setValue(pResult != null);
        mRarity.setValue(pResult?.newRarity ?? IDs.RARITY_COMMON);
        mQualityPoint.setValue(pResult?.newQP ?? 0);
        // Both lists are emptied first, or the attributes of the previous roll would stay in front
        // of the new ones.
        mAttributeIds.clearValue();
        mAttributeValues.clearValue();
        foreach (var attribute in pResult?.newAttributes ?? [])
        {
            mAttributeIds.addValue(attribute.id);
            mAttributeValues.addValue(attribute.value);
        }
    }
}
