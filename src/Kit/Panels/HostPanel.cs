/*
 * Keeps one dark layer right behind the front popup. Showing or hiding a panel, also one deeper in
 * the stacks, places it anew; a click on it closes the deepest open popup first.
 */
namespace Varrow.Ui;

/// <summary>A screen with popups of its own. They darken it, and a click beside them leads back to it.</summary>
public abstract class HostPanel : MyVarrowBasePanel
{
    private DimView? mBtnBlackLayer;

    public override void OnAnyChildShow(PanelController panel) => ShowBlackLayer();
    public override void OnAnyChildHide(PanelController panel) => ShowBlackLayer();

    protected override void OnDisable()
    {
        base.OnDisable();
        if (mBtnBlackLayer.Exists()) mBtnBlackLayer.HideAtOnce();
    }

    private void ShowBlackLayer()
    {
        mBtnBlackLayer ??= MakeBlackLayer();
        mBtnBlackLayer.IsShown = StackCount > 0;
        if (TopPanel is not { } top) return;
        // The layer goes first and the panel second, which leaves the layer just below it.
        mBtnBlackLayer.Object.MoveToFront();
        top.Object.MoveToFront();
    }

    private DimView MakeBlackLayer()
    {
        var layer = Kit.Dim(Object);
        layer.HideAtOnce();
        layer.Button.Clicked += () =>
        {
            // TopPanel is read at the click, not when the layer is made.
            if (TopPanel is not MyVarrowBasePanel { onlyButtonsClose: true }) TopPanel?.Back();
        };
        return layer;
    }
}
