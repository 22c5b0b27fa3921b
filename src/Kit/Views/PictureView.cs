namespace Varrow.Ui;

/// <summary>A framed picture. What it shows goes below its object.</summary>
public sealed class PictureView : Component
{
    public Rays Rays { get; set; } = null!;

    /// <summary>Colours the rays.</summary>
    public int Rarity { set => Rays.Rarity = value; }
}
