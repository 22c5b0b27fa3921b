namespace Varrow.Ui;

public sealed class CardView : Component
{
    public ExtButton Button { get; set; } = null!;

    /// <summary>What the card shows goes below this.</summary>
    public RectArea Face { get; set; } = null!;
    public Label Title { get; set; } = null!;
    public Image Frame { get; set; } = null!;

    /// <summary>The frame's lower edge.</summary>
    public Image Lip { get; set; } = null!;
    public SceneObject Ring { get; set; } = null!;

    /// <summary>Colours the frame.</summary>
    public int Rarity { set => (Frame.Tint, Lip.Tint) = (KitColors.Rarity(value), KitColors.RarityShade(value)); }

    /// <summary>Free now: it wears the yellow ring.</summary>
    public bool IsFree { get => Ring.IsActive; set => Ring.SetActive(value); }
}
