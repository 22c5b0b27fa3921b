/*
 * Shows a share of hit points as a fill sprite within a frame, on a scale of 0 to 100, unlike the
 * wave's bar, which takes 0 to 1.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A bar of two sprites; its fill shrinks towards the left end.</summary>
public sealed class HpProgress : Component
{
    public SpriteRenderer? hpFrame { get; set; }
    public SpriteRenderer? hpProgress { get; set; }

    /// <summary>
    /// The frame may be null, but the fill may not: a bar can do without a border.
    /// </summary>
    public HpProgress setConfig(SpriteRenderer? pHpFrame, SpriteRenderer pHpProgress) => throw new NotImplementedException();

    /// <summary>0 to 100.</summary>
    public void setPercentage(float pPercentage) => throw new NotImplementedException();
    public void setProgressVisible(bool pVisible) => throw new NotImplementedException();
    public bool isProgressVisible() => throw new NotImplementedException();
    public void setHpProgressColor(Color pColor) => throw new NotImplementedException();
    public void setZOrder(int pOrder) => throw new NotImplementedException();
}
