namespace Varrow.Ui;

public sealed class CardView : Component
{
    internal static readonly Color White = Color.Rgb(0xFFFBF0);

    private static readonly Color Grey = Color.Rgb(0xE5DBD9);

    public ExtButton Button { get; set; } = null!;

    /// <summary>What the card shows goes below this.</summary>
    public RectArea Face { get; set; } = null!;
    public Label Title { get; set; } = null!;
    public Image Frame { get; set; } = null!;

    /// <summary>The frame's lower edge.</summary>
    public Image Lip { get; set; } = null!;
    public SceneObject Ring { get; set; } = null!;

    /// <summary>What the card is written on, in two parts.</summary>
    public Image[] Sheet { get; set; } = null!;

    /// <summary>Colours the frame.</summary>
    public int Rarity { set => (Frame.Tint, Lip.Tint) = (KitColors.Rarity(value), KitColors.RarityShade(value)); }

    /// <summary>Steps back behind those that can be used.</summary>
    public bool IsLocked
    {
        set
        {
            foreach (var part in Sheet) part.Tint = value ? Grey : White;
        }
    }

    /// <summary>Free now: it wears the yellow ring.</summary>
    public bool IsFree { get => Ring.IsActive; set => Ring.SetActive(value); }
}
