namespace Varrow.Ui;

/// <summary>A button with a price beside its caption.</summary>
public class BuyButton : ExtButton
{
    public Image? imgCurrencyIcon;
    public Label? txtPrice;

    public override Label? label => FindLabel(txtPrice);

    public override bool enabledExt
    {
        get => base.enabledExt;
        set => SetEnabled(value, false);
    }
}
