/*
 * Keeps ids and values in two parallel lists, where the index of an id is also the index of its
 * value. Additions, merges and scaled copies end in setAttribute, which appends an unknown id
 * before it stores the value. That method and resetAllAtt change the lists, and both first refuse
 * the shared set.
 */
namespace Varrow.Rules;

/// <summary>Values by attribute id, summed over the ids that are asked for.</summary>
public sealed partial class BuffData
{
    public const int ID_ATT_ID = 0;
    public const int ID_ATT_VALUE = 1;

    /// <summary>The empty set that everybody shares. Writing to it is refused.</summary>
    public static readonly BuffData ZERO = new(pIsShared: true);

    private readonly IntArrayString mAttributesId = new(ID_ATT_ID, -1);
    private readonly FloatArrayString mAttributesValue = new(ID_ATT_VALUE, 0);
    private readonly bool isShared;

    public BuffData() { }
    private BuffData(bool pIsShared) => isShared = pIsShared;

    public float getAttribute(params ReadOnlySpan<int> pIds)
    {
        // An id given twice is counted twice.
        var sum = 0f;
        foreach (var id in pIds) sum += mAttributesValue.getValueAt(mAttributesId.getIndexOf(id));
        return sum;
    }

    public BuffData setAttribute(int pId, float pValue)
    {
        refuseIfShared();
        // The id goes in first, since its index says where the value is stored.
        if (!hasAtt(pId)) mAttributesId.addValue(pId);
        mAttributesValue.setValueAt(mAttributesId.getIndexOf(pId), pValue);
        return this;
    }

    public bool hasAtt(int pId) => mAttributesId.containValue(pId);
    public BuffData addAttribute(int pId, float pValue) => setAttribute(pId, getAttribute(pId) + pValue);

    /// <summary>
    /// An empty pOther writes nothing, so even the shared set takes it without throwing.
    /// </summary>
    public void addAllAttributes(BuffData pOther)
    {
        for (var i = 0; i < pOther.mAttributesId.getTotalValues(); i++)
            addAttribute(pOther.mAttributesId.getValueAt(i), pOther.mAttributesValue.getValueAt(i));
    }

    /// <param name="pScale">0.5 for half as much again.</param>
    public void copyAttribulte(int pId, BuffData pOther, float pScale) => setAttribute(pId, (pScale + 1) * pOther.getAttribute(pId));

    public void resetAllAtt()
    {
        refuseIfShared();
        // Both lists are emptied together, or ids added later would meet old values.
        mAttributesId.clearValue();
        mAttributesValue.clearValue();
    }

    public List<float> getAttValueList() => mAttributesValue.listValues();

    /// <summary>How many values are above 0.</summary>
    public int getTotalBuffEffect()
    {
        // Penalties and zeros are left out: 5, 0 and -2 give 1.
        var count = 0;
        foreach (var value in getAttValueList())
            if (value > 0) count++;
        return count;
    }

    public bool hasBuffEffect() => getTotalBuffEffect() > 0;

    private void refuseIfShared()
    {
        if (isShared) throw new InvalidOperationException("The empty set of bonuses is shared; make one of your own.");
    }
}
