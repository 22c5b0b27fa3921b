using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A currency and how much there is of it.</summary>
public sealed class ChipView : Component
{
    public Image Icon { get; set; } = null!;
    public Label Value { get; set; } = null!;

    /// <summary>Leads to where more can be bought; null for what money cannot buy.</summary>
    public ExtButton? Plus { get; set; }
}
