namespace Varrow.Engine;

/// <summary>How something is drawn: its place in the order, and what happens to its colours.</summary>
public struct DrawStyle(DrawOrder order)
{
    public DrawOrder Order = order;
    public Color Tint = Color.White;

    /// <summary>0 keeps the colours, 1 is grey.</summary>
    public float Grey;

    /// <summary>The colour to mix in, and how much of it: 0 none, 1 nothing else.</summary>
    public Color Fill;
    public float FillStrength;

    public Blend Blend;

    /// <summary>A number that <see cref="DrawList.AddClip"/> gave; 0 is the whole window.</summary>
    public int Clip;
}
