using System.Globalization;

namespace Varrow.Ui;

/// <summary>Shows a value against a total, and perhaps a rank. -1 means that nobody has set it.</summary>
public class ProgressBar : Component
{
    public Image imgBackground = null!, imgProgressValue = null!;
    public Label txtProgessValue = null!;
    public Label? txtRank;

    /// <summary>The hexagon below the rank.</summary>
    public Image? imgRank;

    /// <summary>The bar of the kit that this one moves; without it the image is filled.</summary>
    public ProgressView? view;

    /// <summary>The least that is shown, also for nothing.</summary>
    public float minFill;

    /// <summary>How much of the image is filled when the bar is full.</summary>
    public float totalFill = 1;

    private float mValue = -1, mTotal = -1;
    private int mRank = -1;

    /// <summary>0 to 1.</summary>
    public virtual float fillAmount
    {
        get => ShownFill / totalFill;
        set => ShownFill = Math.Max(minFill, totalFill * value);
    }

    public virtual float value
    {
        get => mValue;
        set
        {
            if (mValue == value) return;
            mValue = value;
            Refresh();
        }
    }

    public virtual float total
    {
        get => mTotal;
        set
        {
            if (mTotal == value) return;
            mTotal = value;
            Refresh();
        }
    }

    public virtual int rank
    {
        get => mRank;
        set
        {
            if (mRank != value)
            {
                mRank = value;
                SetRankDisplay();
            }
            if (txtRank != null) txtRank.Enabled = mRank >= 0;
        }
    }

    /// <summary>Colours the hexagon.</summary>
    public int rarity
    {
        set
        {
            if (imgRank != null) imgRank.Sprite = Kit.FindSprite($"rarityHex_{Math.Clamp(value, 0, 5)}");
        }
    }

    /// <summary>Of a white fill.</summary>
    public Color fillColor { set => imgProgressValue.Tint = value; }

    protected virtual float ShownFill
    {
        get => view?.Value ?? imgProgressValue.FillAmount;
        set
        {
            if (view != null) view.Value = value;
            else imgProgressValue.FillAmount = value;
        }
    }

    public virtual void Active(bool pValue)
    {
        imgBackground.SetActive(pValue);
        imgProgressValue.SetActive(pValue);
        txtProgessValue.SetActive(pValue);
        txtRank?.SetActive(pValue);
    }

    public virtual void SetProgressDisplay()
    {
        txtProgessValue.Enabled = mTotal >= 0;
        if (mTotal > 0) txtProgessValue.Text = string.Create(CultureInfo.InvariantCulture, $"{mValue}/{mTotal}");
    }

    public virtual void SetRankDisplay()
    {
        if (txtRank != null) txtRank.Text = NumberText.Of(mRank);
    }

    private void Refresh()
    {
        if (mTotal > 0) fillAmount = mValue / mTotal;
        SetProgressDisplay();
    }
}
