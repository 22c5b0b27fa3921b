namespace Varrow.Ui;

/// <summary>A recycling list that scrolls sideways and is there from the start.</summary>
public class OptimizedHorizontalScrollView : RecyclingScrollView
{
    private bool mInitialized;

    protected override bool IsVertical => false;

    public void Initialize(int pTotalItems)
    {
        if (mInitialized && pTotalItems == total) return;
        mInitialized = true;
        Build(pTotalItems);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (!mInitialized) Initialize(total);
    }
}
