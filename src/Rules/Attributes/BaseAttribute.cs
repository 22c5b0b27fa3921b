namespace Varrow.Rules;

/// <summary>An attribute that grows with the level.</summary>
/// <param name="pUnlock">Level from which it counts.</param>
/// <param name="pIncrease">Added per level above that one.</param>
/// <param name="pMax">Cap on the added part; 0 for none.</param>
public partial class BaseAttribute(int pId, float pValue, int pUnlock = 0, float pIncrease = 0, float pMax = 0)
{
    private readonly int mId = pId;
    private readonly int mUnlock = pUnlock;
    private readonly float mIncrease = pIncrease;
    private readonly float mValue = pValue;
    private readonly float mMax = pMax;

    public BaseAttribute() : this(-1, 0) { }

    public int id => mId;
    public int unlock => mUnlock;
    public float increase => mIncrease;
    public float value => mValue;

    public float GetValue(int pLevel)
    {
        var added = mIncrease * (pLevel - Math.Max(mUnlock, 1));
        return mValue + (mMax > 0 ? Math.Min(added, mMax) : added);
    }
}
