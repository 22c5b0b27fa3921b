/*
 * Keeps a chip in step with one currency. Create and Template both end in Build, which only takes
 * over the chip's parts; nothing is shown until Init names the currency. Refresh writes the value
 * and starts listening, and OnValueChanged then refreshes again and sends a gain to ShowSubText.
 * Disabling ends the listening, and enabling takes it up again through Refresh.
 */
using System.Globalization;
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A chip that shows what the player has of a currency, and lets each gain drift away beside it.</summary>
public sealed class CurrencyShow : Component
{
    public const string GainColor = "C8F06A";

    private const int MostSubTexts = 5;
    private const float Drift = 60, DriftSeconds = 1, FadesFrom = 0.75f;

    /// <summary>From the middle of the value to the gain, beside the value's width.</summary>
    private const float Gap = 40, GapOfShortValue = 80, ShortValue = 100;

    /// <summary>For a row of them.</summary>
    public static readonly Template<CurrencyShow> Template = new("Currency", (item, show) => show.Build(Kit.Chip(item, Spot.Fill(), "", ""))) { Size = new Vector2(194, 54) };

    private static readonly Template<Label> GainTemplate = new("Gain", (item, gain) =>
    {
        (gain.Size, gain.Outline, gain.OutlineColor, gain.Tint) = (30, 0.105f, KitColors.Ink, ColorHelper.HexToColor(GainColor));
        gain.Align = Align.Center;
    }) { Size = new Vector2(90, 40), StartsInactive = true };

    private readonly List<Label> mSubTexts = [];
    private Image mImgCurrencyIcon = null!;
    private Label mTxtValuePro = null!;
    private bool mCreatedEvent;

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
        mImgCurrencyIcon.Sprite = GeneralSetting.instance.GetCurrencyIcon(pCurrencyType, true);
        mImgCurrencyIcon.Enabled = mImgCurrencyIcon.Sprite != null;
        Refresh();
    }

    public void Refresh()
    {
        // OnEnable can come before Init, when there is no currency to ask for yet.
        if (!initialized) return;
        mTxtValuePro.Text = GameData.getInstance().currencyGroup.GetDisplay(currencyType);
        CreateEvents();
    }

    public RectArea GetIconRect() => mImgCurrencyIcon.Rect;
    public RectArea GetValueRect() => mTxtValuePro.Rect;

    /// <summary>Losses do not drift.</summary>
    public void ShowSubText(BigNumberAlpha pValue)
    {
        if (pValue > BigNumberAlpha.Zero) ShowSubText("+" + pValue.GetKKKString());
    }

    public void ShowSubText(long pValue)
    {
        if (pValue > 0) ShowSubText("+" + pValue.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Shows the text as it is, without the check for gains that the numeric overloads make. The
    /// labels are prepared at the first use and then used again.
    /// </summary>
    public void ShowSubText(string pText)
    {
        if (mSubTexts.Count == 0) mSubTexts.Prepare(GainTemplate, Object, 1);
        var label = mSubTexts.Obtain(Object, MostSubTexts);
        // A label used again may still be drifting. Its older tween would go on moving it and
        // would hide it too early.
        World.Tweens.CancelAll(label.Object);
        label.Object.MoveToFront();
        // The world position is set first, so that AnchoredPosition can then be read in the
        // label's own parent.
        label.Object.Position = mTxtValuePro.Object.Position;
        var width = mTxtValuePro.Rect.Width;
        // A short value gets the wider gap: a width of 80 starts the gain at 160, and so does a
        // width of 120 with the narrow gap.
        var start = label.Rect.AnchoredPosition + new Vector2(width + (width < ShortValue ? GapOfShortValue : Gap), 0);
        label.Text = pText;
        label.SetActive(true);
        World.Tweens.Value(0, 1, DriftSeconds, t =>
        {
            label.Rect.AnchoredPosition = start + new Vector2(Drift * t, 0);
            // Opaque for the first three quarters, then fading evenly: at t = 0.9 alpha is 0.1 /
            // 0.25 = 0.4.
            label.Alpha = t < FadesFrom ? 1 : (1 - t) / (1 - FadesFrom);
        }, label.Object).OnComplete(() => label.SetActive(false));
    }

    protected override void OnEnable() => Refresh();

    protected override void OnDisable()
    {
        // The labels are given back only while this still exists; the listener is dropped in
        // either case.
        if (this.Exists()) mSubTexts.Free();
        DestroyEvents();
    }

    private void CreateEvents()
    {
        // Refresh calls this each time, so the flag keeps the listener from being added twice.
        // While not running nothing is added, and a later Refresh tries again.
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
        // The big amount, when there is one, goes before the plain one.
        if (e.additionalValueBig is { } big) ShowSubText(big);
        else ShowSubText(e.additionalValue);
    }

    private void Build(ChipView chip) => (Chip, mImgCurrencyIcon, mTxtValuePro) = (chip, chip.Icon, chip.Value);
}
