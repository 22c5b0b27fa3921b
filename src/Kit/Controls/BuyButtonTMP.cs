namespace Varrow.Ui;

/// <summary>
/// A price button that can do without its currency icon; the price then moves closer, and nothing is paid. A double click pays once,
/// and so does hammering: nobody has seen yet what the first click bought.
/// </summary>
public class BuyButtonTMP : ExtButton
{
    /// <summary>The least, from a click to the next press: whoever clicks twice a second means each click.</summary>
    public const float SecondsBetweenPurchases = 0.3f;

    public Image? imgCurrencyIcon;
    public Label? txtPrice;

    /// <summary>The letters' size at which a label leaves room for the price.</summary>
    internal Func<string, float>? SizeFor;

    private Margins mOriginalPadding;
    private bool mCheckedPadding;
    private bool mResizeLater;

    public BuyButtonTMP() => (RestSeconds, Costs) = (SecondsBetweenPurchases, true);

    public override Label? label => FindLabel(txtPrice);

    /// <param name="icon">Null keeps the one that is there.</param>
    public void SetPrice(string price, bool canPay, Sprite? icon = null)
    {
        txtPrice!.Text = price;
        if (icon != null) imgCurrencyIcon!.Sprite = icon;
        enabledExt = canPay;
        if (SizeFor != null) label!.Size = txtPrice.Size = SizeFor(label.Text);
    }

    public void ActiveIcon(bool pValue)
    {
        Costs = pValue;
        if (imgCurrencyIcon == null || imgCurrencyIcon.Object.IsActive == pValue) return;
        mResizeLater = !IsRunning;
        imgCurrencyIcon.SetActive(pValue);
        if (IsRunning) Resize();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (mResizeLater) Resize();
    }

    private void Resize()
    {
        if (txtPrice?.Object.GetAbove<RowLayout>() is not { } row) return;
        if (!mCheckedPadding) mOriginalPadding = row.Padding;
        mCheckedPadding = true;
        row.Padding = imgCurrencyIcon!.Object.IsActive ? mOriginalPadding : mOriginalPadding with { Left = 0, Right = 0 };
    }
}
