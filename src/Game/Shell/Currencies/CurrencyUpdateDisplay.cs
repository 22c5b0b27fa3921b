using System.Numerics;

namespace Varrow.Game;

/// <summary>A small plate that slides in when a currency changes, counts the change up, and leaves some seconds after the last one.</summary>
public sealed class CurrencyUpdateDisplay : Component
{
    private const float SlideSeconds = 0.25f, PauseBetweenChanges = 0.5f;

    /// <summary>Seconds for a count from one leading digit to the next.</summary>
    private const float SecondsPerDigit = 0.01f;

    public const float Width = 156, Height = 54;

    /// <summary>Hangs on the left edge of the window, and slides out of sight there.</summary>
    public static readonly Template<CurrencyUpdateDisplay> Template = new("CurrencyUpdate", (item, display) => display.Build()) { Size = new Vector2(Width, Height), StartsInactive = true };

    /// <summary>Writes what the player has; else what has changed.</summary>
    public bool showTotalOnly;

    /// <summary>Losses are shown too.</summary>
    public bool disableNegative;
    public bool enableTextFX;

    /// <summary>Seconds after the last change.</summary>
    public float mDisplayTime = 3;

    private RectArea mContent = null!;
    private readonly Vector2 mPositionStartAnimation = new(-Width - 10, 0), mPositionEndAnimation = Vector2.Zero;
    private Label mTxtAmount = null!;
    private Image mImgCurrencyIcon = null!;

    /// <summary>Of all changes since it came.</summary>
    private BigNumberAlpha mTotalValueBig;

    /// <summary>What is still flying here.</summary>
    private BigNumberAlpha mTotalOffset;

    public int currencyType { get; private set; }

    public void Init(int pCurrencyType)
    {
        currencyType = pCurrencyType;
        mImgCurrencyIcon.SetIcon(GeneralSetting.instance.GetCurrencyIcon(pCurrencyType, false));
    }

    public void Show() => SlideTo(mPositionEndAnimation);
    public void Hide() => SlideTo(mPositionStartAnimation).OnComplete(() => Object.SetActive(false));

    public void DisplayChange(BigNumberAlpha pValue)
    {
        if (pValue < BigNumberAlpha.Zero && !disableNegative) return;
        Object.SetActive(true);
        Show();         // it may be on its way out
        AddValue(pValue);
        WaitUtilNoChange();
    }

    public void WaitUtilNoChange() => World.Delayed.After(mDisplayTime, Hide, Object.Id, owner: Object);

    public void AddValue(BigNumberAlpha pValue)
    {
        var previous = mTotalValueBig;
        mTotalValueBig += pValue;
        World.Tweens.CancelAll(mTxtAmount.Object);
        if (showTotalOnly) WriteTotal();
        else if (enableTextFX) CountUp(previous);
        else mTxtAmount.Text = Signed(mTotalValueBig);
    }

    /// <summary>What flies here is not counted before it lands.</summary>
    public void AddOffset(BigNumberAlpha pOffsetAmount)
    {
        mTotalOffset += pOffsetAmount;
        if (showTotalOnly) WriteTotal();
    }

    protected override void OnEnable()
    {
        mTotalValueBig = mTotalOffset = BigNumberAlpha.Zero;
        mContent.AnchoredPosition = mPositionStartAnimation;
    }

    private void WriteTotal() => mTxtAmount.Text = (GameData.getInstance().currencyGroup.GetValue(currencyType) - mTotalOffset).GetKKKString();

    /// <summary>In the unit of the new total, however many digits it has more.</summary>
    private void CountUp(BigNumberAlpha previous)
    {
        var power = mTotalValueBig.pow;
        var from = (float)(previous.readableValue * Math.Pow(10, previous.pow - power));
        var to = mTotalValueBig.readableValue;
        var seconds = Math.Min(Math.Abs(to - from) * SecondsPerDigit, mDisplayTime / 2);
        var isFirst = previous == BigNumberAlpha.Zero;
        if (!isFirst) mTxtAmount.Text = Signed(previous);
        World.Tweens.Value(from, to, seconds, value => mTxtAmount.Text = Signed(new BigNumberAlpha(value, power)), mTxtAmount.Object).After(isFirst ? 0 : PauseBetweenChanges);
    }

    private Tween SlideTo(Vector2 to)
    {
        World.Tweens.CancelAll(mContent.Object);
        return World.Tweens.Value(mContent.AnchoredPosition, to, SlideSeconds, at => mContent.AnchoredPosition = at, mContent.Object);
    }

    private void Build()
    {
        enableTextFX = true;
        // Its left end lies beyond the edge.
        mContent = Kit.Area(Object, Spot.Fill(), "Content");
        Kit.PlumPlate(mContent.Object, new Spot(-12, 0, Width + 24, Height));
        mTxtAmount = Kit.Text(mContent.Object, new Spot(20, 1, 96, 40), "", 30);
        mTxtAmount.Tint = KitColors.LightGain;
        mImgCurrencyIcon = Kit.Icon(mContent.Object, new Spot(-46, 0, 44, 44), "");
    }

    /// <summary>Empty while the first piece is still on its way.</summary>
    private static string Signed(BigNumberAlpha value) => value == BigNumberAlpha.Zero ? "" : (value < BigNumberAlpha.Zero ? "" : "+") + value.GetKKKString();
}
