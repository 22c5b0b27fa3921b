namespace Varrow.Engine;

/// <summary>Something to be seen whose colours can be changed.</summary>
public abstract class ColoredComponent : Component
{
    public Color Tint { get; set; } = Color.White;

    /// <summary>0 is unseen, 1 is full.</summary>
    public float Alpha { get => Tint.A / 255f; set => Tint = Tint.WithAlpha(value); }

    /// <summary>0 keeps the colours, 1 is grey.</summary>
    public float Grey { get; set; }
    public Color FillColor { get; set; } = Color.White;

    /// <summary>How much of the fill colour covers the own ones, 0 to 1.</summary>
    public float FillPhase { get; set; }

    /// <summary>Decides over grey and fill in place of the component's own settings.</summary>
    public Material? Material { get; set; }

    /// <summary>Adds the component's colours to those around it.</summary>
    private protected void AddColors(ref DrawStyle style)
    {
        style.Tint *= Tint;
        style.Grey = Math.Max(style.Grey, Material?.Grey ?? Grey);
        style.Fill = Material?.FillColor ?? FillColor;
        style.FillStrength = Material?.FillPhase ?? FillPhase;
    }
}
