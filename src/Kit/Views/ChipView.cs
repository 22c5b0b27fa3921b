using System.Numerics;

namespace Varrow.Ui;

/// <summary>A currency and how much there is of it.</summary>
public sealed class ChipView : Component
{
    private const float DrawnHeight = 68;

    public Image Icon { get; set; } = null!;
    public Label Value { get; set; } = null!;

    /// <summary>Leads to where more can be bought; null for what money cannot buy.</summary>
    public ExtButton? Plus { get; set; }

    /// <summary>Places icon and value anew, for another size of the chip.</summary>
    public void Fit()
    {
        var (width, height) = (Object.Rect!.Size.X, Object.Rect.Size.Y);
        var side = height * 1.3f;
        Get<Image>()!.BorderScale = height / DrawnHeight;
        Icon.Rect.Size = new Vector2(side);
        Icon.Rect.AnchoredPosition = new Vector2(-width / 2 + side * 0.34f, 2);
        Value.Rect.Size = new Vector2(width - side * 1.4f, height);
        Value.Rect.AnchoredPosition = new Vector2(side * 0.28f, 1);
        Value.Size = height > 60 ? 42 : width < 200 ? 30 : 34;
    }
}
