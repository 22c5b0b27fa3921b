namespace Varrow.Engine;

/// <summary>What happens to the colours of everything that wears it. A change shows on all of them.</summary>
public sealed class Material
{
    /// <summary>0 keeps the colours, 1 is grey.</summary>
    public float Grey { get; set; }
    public Color FillColor { get; set; } = Color.White;

    /// <summary>How much of the fill colour covers the others, 0 to 1.</summary>
    public float FillPhase { get; set; }
}
