/*
 * Copies another buff's attributes one by one, with the same scale for each, and lists the ids
 * held here.
 */
namespace Varrow.Rules;

public sealed partial class BuffData
{
    public void copyAllAttributes(BuffData pOther, float pScale)
    {
        for (var i = 0; i < pOther.mAttributesId.getTotalValues(); i++) copyAttribulte(pOther.mAttributesId.getValueAt(i), pOther, pScale);
    }

    public List<int> getAttIdList() => mAttributesId.listValues();
}
