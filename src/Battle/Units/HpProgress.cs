using System.Numerics;

namespace Varrow.Battle;

/// <summary>A bar of two sprites; its fill shrinks towards the left end.</summary>
public sealed class HpProgress : Component
{
    private Vector3 mHpProgressOriginPosition;
    private Vector2 mHpProgressMaxSize;

    public SpriteRenderer? hpFrame { get; set; }
    public SpriteRenderer? hpProgress { get; set; }

    /// <summary>Light on the fill, which keeps its own colour; below the fill's object, and as wide.</summary>
    public SpriteRenderer? hpShine { get; set; }

    protected override void OnCreate()
    {
        if (hpProgress != null) setConfig(hpFrame, hpProgress);
    }

    /// <summary>Takes the fill as it is for the full bar.</summary>
    public HpProgress setConfig(SpriteRenderer? pHpFrame, SpriteRenderer pHpProgress)
    {
        hpFrame = pHpFrame;
        hpProgress = pHpProgress;
        mHpProgressOriginPosition = pHpProgress.Object.LocalPosition;
        mHpProgressMaxSize = pHpProgress.LocalBounds.Size;
        return this;
    }

    /// <summary>0 to 100.</summary>
    public void setPercentage(float pPercentage)
    {
        if (hpProgress == null) return;
        var part = pPercentage / 100;
        if (hpProgress.SlicedSize != null)
        {
            hpProgress.SlicedSize = mHpProgressMaxSize with { X = part * mHpProgressMaxSize.X };
            if (hpShine != null) hpShine.SlicedSize = hpProgress.SlicedSize;
        }
        else hpProgress.Object.LocalScale = new Vector2(part, 1);
        hpProgress.Object.LocalPosition = mHpProgressOriginPosition with { X = mHpProgressOriginPosition.X - (1 - part) * mHpProgressMaxSize.X / 2 };
    }

    /// <summary>The fill alone.</summary>
    public void setProgressVisible(bool pVisible) => UIHelper.setVisible(hpProgress, pVisible);
    public bool isProgressVisible() => UIHelper.isVisible(hpProgress);

    public void setHpProgressColor(Color pColor)
    {
        if (hpProgress != null) hpProgress.Tint = pColor;
    }

    public void setZOrder(int pOrder)
    {
        if (hpFrame != null) hpFrame.Order = pOrder - 1;
        if (hpProgress != null) hpProgress.Order = pOrder;
        if (hpShine != null) hpShine.Order = pOrder;
    }
}
