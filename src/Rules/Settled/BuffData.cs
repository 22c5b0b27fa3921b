/*
 * Works on a buff's two stored lists, ids and values: it copies another buff's attributes by
 * walking that buff's ids, hands out both lists and counts over the values.
 */
namespace Varrow.Rules;

public sealed partial class BuffData
{
    public void copyAllAttributes(BuffData pOther, float pScale)
    {
        for (var i = 0; i < pOther.mAttributesId.getTotalValues(); i++) copyAttribulte(pOther.mAttributesId.getValueAt(i), pOther, pScale);
    }

    public List<int> getAttIdList() => mAttributesId.listValues();

    public List<float> getAttValueList() => mAttributesValue.listValues();

    /// <summary>How many values are above 0.</summary>
    public int getTotalBuffEffect()
    {
        var count = 0;
        // Values of 2.5, 0 and -1 give a count of 1.
        foreach (var value in getAttValueList())
            if (value > 0) count++;
        return count;
    }
}
