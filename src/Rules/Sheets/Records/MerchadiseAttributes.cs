namespace Varrow.Rules;

/// <summary>How a thing is unlocked, when it is on show and how often it can be bought, read from its attribute list.</summary>
public class MerchadiseAttributes
{
    private bool mParsedAttributes;
    private int mUnlockCondition = -1, mUnlockConditionValue, mUnlockConditionValueEvent;
    private int mCurrencyType = -1, mCurrencyTypeEvent = -1, mEventType = -1;
    private int mVisibleCondition = -1, mVisibleConditionValue = -1, mVisibleDuration;
    private int mMaxBuySesson = -1, mMaxBuyTotal = -1;

    public List<AttributeParse> Attributes { get; init; } = [];

    public int UnlockCondition => Parsed(ref mUnlockCondition);

    /// <summary>The rank, the rarity or the normal price.</summary>
    public int UnlockConditionValue => Parsed(ref mUnlockConditionValue);

    /// <summary>The price while the event of the thing runs.</summary>
    public int UnlockConditionValueEvent => Parsed(ref mUnlockConditionValueEvent);
    public int CurrencyType => Parsed(ref mCurrencyType);
    public int CurrencyTypeEvent => Parsed(ref mCurrencyTypeEvent);
    public int EventType => Parsed(ref mEventType);
    public int VisibleCondition => Parsed(ref mVisibleCondition);
    public int VisibleConditionValue => Parsed(ref mVisibleConditionValue);

    /// <summary>Seconds on show from the start of a session; 0 for the whole session.</summary>
    public int VisibleDuration => Parsed(ref mVisibleDuration);

    /// <summary>No limit when 0 or -1, as in <see cref="MaxBuyTotal"/>.</summary>
    public int MaxBuySesson => Parsed(ref mMaxBuySesson);
    public int MaxBuyTotal => Parsed(ref mMaxBuyTotal);

    public bool AvailableForEvent() => VisibleCondition == IDs.VISIBLE_IF_EVENT && EventType != -1;
    public bool AvailableUntilEventEnd() => AvailableForEvent() && VisibleDuration == 0;

    public virtual void ParseAttributes()
    {
        mParsedAttributes = true;
        // A second price and a second currency belong to the event.
        int prices = 0, currencies = 0;
        foreach (var attribute in Attributes)
        {
            var value = (int)attribute.value;
            switch (attribute.id)
            {
                case IDs.ATT_UNLOCK_CONDITION: mUnlockCondition = value; break;
                case IDs.ATT_UNLOCK_CONDITION_VALUE:
                    if (prices == 0) mUnlockConditionValue = value;
                    else if (prices == 1) mUnlockConditionValueEvent = value;
                    prices++;
                    break;
                case IDs.ATT_VISIBLE_CONDITION: mVisibleCondition = value; break;
                case IDs.ATT_VISIBLE_CONDITION_VALUE: mVisibleConditionValue = value; break;
                case IDs.ATT_VISIBLE_DURATION: mVisibleDuration = value; break;
                case IDs.ATT_EVENT_TYPE: mEventType = value; break;
                case IDs.ATT_CURRENCY_TYPE:
                    if (currencies == 0) mCurrencyType = value;
                    else if (currencies == 1) mCurrencyTypeEvent = value;
                    currencies++;
                    break;
                case IDs.ATT_MAX_BUY_SESSION: mMaxBuySesson = value; break;
                case IDs.ATT_MAX_BUY_TOTAL: mMaxBuyTotal = value; break;
            }
        }
    }

    /// <summary>The value of a field, after the list was read once.</summary>
    protected int Parsed(ref int field)
    {
        if (!mParsedAttributes) ParseAttributes();
        return field;
    }
}
