namespace Varrow.Ui;

/// <summary>A tile of the kit and its states.</summary>
public sealed class TileView : Component
{
    private int rarity;
    private bool isOwned = true, isUsedUp;

    public ExtButton Button { get; set; } = null!;
    public RectArea Face { get; set; } = null!;
    public Image Frame { get; set; } = null!;
    public Image Icon { get; set; } = null!;

    /// <summary>Behind and over the head of a portrait; null on other tiles.</summary>
    public Image? Back { get; set; }
    public Image? Front { get; set; }
    public Image Lock { get; set; } = null!;
    public Label Amount { get; set; } = null!;
    public SceneObject Ring { get; set; } = null!;

    /// <summary>From common, 0, to mythical, 5; 6 has no rarity.</summary>
    public int Rarity
    {
        get => rarity;
        set
        {
            rarity = value;
            Show();
        }
    }

    /// <summary>Wears the yellow ring.</summary>
    public bool IsChosen { get => Ring.IsActive; set => Ring.SetActive(value); }

    /// <summary>Plum inside, with a lock.</summary>
    public bool IsOwned
    {
        get => isOwned;
        set
        {
            isOwned = value;
            Show();
        }
    }

    /// <summary>Grey, its object half clear.</summary>
    public bool IsUsedUp
    {
        get => isUsedUp;
        set
        {
            isUsedUp = value;
            Show();
        }
    }

    public void Show(Sprite? icon, int rarity, string amount = "")
    {
        Icon.SetIcon(icon);
        Amount.Text = amount;
        Rarity = rarity;
    }

    protected override void OnCreate() => Show();

    private void Show()
    {
        if (Frame == null) return;
        Frame.Sprite = Kit.FindSprite($"iconItemBase0{(isOwned ? Math.Clamp(rarity, 0, 6) : 0)}");
        if (Front != null && Back != null)
        {
            Front.Sprite = Kit.FindSprite($"portraitFrame_{(isOwned ? Math.Clamp(rarity, 0, 5) : 0)}");
            Back.Tint = KitColors.RarityLight(rarity);
        }
        Button.LooksEnabled = !isUsedUp;
        Icon.Alpha = isUsedUp ? 0.5f : 1;
        Icon.Object.SetActive(isOwned);
        Lock.Object.SetActive(!isOwned);
        Amount.Object.SetActive(isOwned);
    }
}
