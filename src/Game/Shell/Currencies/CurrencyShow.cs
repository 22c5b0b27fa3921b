using System.Numerics;

namespace Varrow.Game;

/// <summary>A chip that shows what the player has of a currency, and lets each gain drift away beside it.</summary>
public sealed partial class CurrencyShow : Component
{
    private const float DriftLength = 34, DriftSeconds = 1, FadesFrom = 0.75f, SecondsOfOneGain = 0.5f;

    /// <summary>From the middle of the value to the gain, beside the value's width.</summary>
    private const float GapOfShortValue = 80, ShortValue = 100;

    /// <summary>For a row of them.</summary>
    public static readonly Template<CurrencyShow> Template = new("Currency", (item, show) => show.Build(Kit.Chip(item, Spot.Fill(), "", ""))) { Size = new Vector2(194, 54) };

    private Label subText = null!;
    private BigNumberAlpha gained;
    private double gainedSince;
    private Image mImgCurrencyIcon = null!;
    private Label mTxtValuePro = null!;
    private bool mCreatedEvent;

    /// <summary>How much further away a gain begins. Where nothing stands beside the chip, it need not lie over its end.</summary>
    public float Gap { get; set; }

    public bool initialized { get; private set; }
    public int currencyType { get; private set; }
    public ChipView Chip { get; private set; } = null!;

    /// <summary>Shows nothing until it is told its currency.</summary>
    public static CurrencyShow Create(SceneObject parent, Spot spot, bool canBuyMore = false)
    {
        var chip = Kit.Chip(parent, spot, "", "", canBuyMore);
        return chip.Object.Add<CurrencyShow>(show => show.Build(chip));
    }

    public void Init(int pCurrencyType)
    {
        (currencyType, initialized) = (pCurrencyType, true);
        mImgCurrencyIcon.SetIcon(GeneralSetting.instance.GetCurrencyIcon(pCurrencyType, true));
        Refresh();
    }

    public void Refresh()
    {
        if (!initialized) return;
        mTxtValuePro.Text = GameData.getInstance().currencyGroup.GetDisplay(currencyType);
        CreateEvents();
    }

    public RectArea GetIconRect() => mImgCurrencyIcon.Rect;

    /// <summary>Losses do not drift. What comes in quick succession drifts as one sum, so that it can be read.</summary>
    public void ShowSubText(BigNumberAlpha pValue)
    {
        if (pValue <= BigNumberAlpha.Zero) return;
        var now = World.Clock.Time;
        if (!subText.IsActive() || now - gainedSince > SecondsOfOneGain) (gained, gainedSince) = (BigNumberAlpha.Zero, now);
        gained += pValue;
        var isBig = GameData.getInstance().currencyGroup.IsBigCurrency(currencyType);
        subText.Text = "+" + (isBig ? gained.GetKKKString() : NumberText.Of(gained.ToInt()));
        if (gained == pValue) Drift();
    }

    private void Drift()
    {
        var width = mTxtValuePro.Rect.Width;
        var start = mTxtValuePro.Rect.AnchoredPosition + new Vector2(width + (width < ShortValue ? GapOfShortValue : Gap), 0);
        World.Tweens.CancelAll(subText.Object);
        subText.SetActive(true);
        World.Tweens.Value(0, 1, DriftSeconds, t =>
        {
            subText.Rect.AnchoredPosition = start + new Vector2(DriftLength * t, 0);
            subText.Alpha = t < FadesFrom ? 1 : (1 - t) / (1 - FadesFrom);
        }, subText.Object).With(Easing.Linear).OnComplete(() => subText.SetActive(false));
    }

    protected override void OnEnable() => Refresh();

    protected override void OnDisable()
    {
        if (subText.Exists()) subText.SetActive(false);
        DestroyEvents();
    }

    private void CreateEvents()
    {
        if (mCreatedEvent || !IsRunning) return;
        mCreatedEvent = true;
        TGame.addListener<CurrencyChangeEvent>(OnValueChanged);
    }

    private void DestroyEvents()
    {
        mCreatedEvent = false;
        TGame.removeListener<CurrencyChangeEvent>(OnValueChanged);
    }

    private void OnValueChanged(CurrencyChangeEvent e)
    {
        if (e.currencyId != currencyType) return;
        Refresh();
        ShowSubText(e.additionalValueBig ?? new BigNumberAlpha(e.additionalValue));
    }

    private void Build(ChipView chip)
    {
        (Chip, mImgCurrencyIcon, mTxtValuePro) = (chip, chip.Icon, chip.Value);
        subText = Kit.Text(chip.Object, new Spot(0, 0, 96, 40), "", 30);
        subText.Tint = KitColors.LightGain;
        // It comes out of this chip, and is gone before it reaches the next one.
        subText.Rect.Pivot = new Vector2(0.68f, 0.5f);
        subText.SetActive(false);
    }
}
