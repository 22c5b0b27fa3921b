namespace Varrow.Rules;

/// <summary>A bonus that takes points in steps, up to a cap.</summary>
public class BonusData
{
    private int mId;
    private long mStart;
    private float mStep;
    private long mValuePerStep;
    private float mMaximum;
    private float mCurrentAlloc;
    private bool mAddToBase = true;
    private int mTextID;

    /// <param name="pStep">Units that one step gives.</param>
    /// <param name="pValuePerStep">Points that one step takes.</param>
    /// <param name="pMaximum">Cap on the units; below 0 for none.</param>
    public void init(int pId, int pStart, float pStep, int pValuePerStep, int pMaximum, int pTextId)
    {
        mId = pId;
        mStart = pStart;
        mStep = pStep;
        mValuePerStep = pValuePerStep;
        mMaximum = pMaximum;
        mTextID = pTextId;
    }

    public int getId() => mId;
    public long getStart() => mStart;
    public float getStep() => mStep;
    public long getValuePerStep() => mValuePerStep;
    public float getMaximum() => mMaximum;
    public float getCurrentAlloc() => mCurrentAlloc;
    public bool isAddToBase() => mAddToBase;
    public int getTextId() => mTextID;
    public void setCurrentAlloc(float pValue) => mCurrentAlloc = pValue;

    public BonusData setAddToBase(bool pAddToBase)
    {
        mAddToBase = pAddToBase;
        return this;
    }

    public bool hasMaxValue() => mMaximum >= 0;
    public bool isLimitReached() => hasMaxValue() && mMaximum <= mCurrentAlloc;

    /// <summary>Takes whole units and answers the points that are left.</summary>
    public float fillPowerPoint(float pPoints)
    {
        if (isLimitReached() || mStep == 0 || mValuePerStep == 0) return pPoints;
        var units = MathF.Truncate(mStep * (pPoints / mValuePerStep));
        if (units < 1) return pPoints;
        var over = mCurrentAlloc + units - mMaximum;
        if (hasMaxValue() && over > 0)
        {
            mCurrentAlloc = mMaximum;
            return MathF.Truncate(over * mValuePerStep / mStep);
        }
        mCurrentAlloc += units;
        return 0;
    }
}
