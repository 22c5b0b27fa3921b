/*
 * Lays a recycling list along the axis that Direction picks.
 */
namespace Varrow.Ui;

/// <summary>A recycling list in one line.</summary>
public class OptimizedScrollView : RecyclingScrollView
{
    public enum ScrollDirection { Horizontal = 0, Vertical = 1 }

    public ScrollDirection Direction;

    protected override bool IsVertical => Direction == ScrollDirection.Vertical;

    public void Initialize(int pTotalItems)
    {
        // The same total builds again only while the list has no items.
        if (pTotalItems != total || GetListItem().Count == 0) Build(pTotalItems);
    }
}
