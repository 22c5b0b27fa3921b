using System.Numerics;

namespace Varrow.Ui;

/// <summary>
/// A list with any number of entries and only as many views as can be seen, and two lines more. The views are a ring: an
/// entry is always shown by the view whose number is the remainder of its index.
/// </summary>
public abstract class RecyclingScrollView : Component
{
    private const int SpareLines = 2, FirstViews = 5;

    public ScrollView scrollView = null!;

    /// <summary>Makes a view: an object with an <see cref="OptimizedScrollItem"/>.</summary>
    public Template itemTemplate = null!;

    /// <summary>The number of entries.</summary>
    public int total = 1;

    /// <summary>Kept free between the views, in canvas units.</summary>
    public float spacing;

    private readonly List<OptimizedScrollItem> mListItem = [];

    /// <summary>How many of the views are in use.</summary>
    private int mOptimizedTotal;
    private Vector2 mItemSize;

    public RectArea content => scrollView.Content!;

    protected abstract bool IsVertical { get; }

    /// <summary>Entries side by side.</summary>
    protected virtual int CellsPerLine => 1;

    /// <summary>From one view to the next.</summary>
    protected Vector2 Pitch => mItemSize + new Vector2(spacing);
    protected float LinePitch => Along(Pitch);

    /// <summary>How far the list has moved from its beginning, in canvas units.</summary>
    protected float Scrolled
    {
        get
        {
            var (at, view) = (content.Object.LocalPosition, scrollView.Viewport);
            return IsVertical ? at.Y + content.Max.Y - view.Max.Y : view.Min.X - at.X - content.Min.X;
        }
        set
        {
            var step = value - Scrolled;
            content.AnchoredPosition += IsVertical ? new Vector2(0, step) : new Vector2(-step, 0);
        }
    }

    protected float LargestScroll => Math.Max(0, Along(content.Size) - Along(scrollView.Viewport.Size));

    /// <summary>All views that were ever needed, also hidden ones. Which entry one shows says <see cref="OptimizedScrollItem.GetIndex"/>.</summary>
    public List<OptimizedScrollItem> GetListItem() => mListItem;

    /// <param name="pNormPos">0 to 1 from the lower or left end.</param>
    public virtual void ScrollBarChanged(float pNormPos) =>
        ShowFrom((IsVertical ? 1 - pNormPos : pNormPos) * LargestScroll);

    /// <summary>Puts a view on the place of an entry.</summary>
    public void MoveItemByIndex(RectArea item, int index)
    {
        var (line, cell) = (index / CellsPerLine, index % CellsPerLine);
        var across = (cell - (CellsPerLine - 1) / 2f) * Across(Pitch);
        var along = (line + 0.5f) * LinePitch;      // half a gap at either end
        var center = IsVertical ? new Vector2(content.Center.X + across, content.Max.Y - along) : new Vector2(content.Min.X + along, content.Center.Y - across);
        item.Object.LocalPosition = new Vector3(center - item.Center * item.Object.LocalScale, 0);
    }

    /// <summary>Starts anew from the first entry.</summary>
    protected void Build(int count)
    {
        total = count;
        if (mListItem.Count == 0) mListItem.Prepare(itemTemplate, content.Object, FirstViews);
        else mListItem.Free(content.Object);
        mItemSize = mListItem[0].Object.MakeRect().Size;
        scrollView.StopMovement();

        var view = scrollView.Viewport.Size;
        var length = Math.Max(Along(view), LinePitch * Lines(count));
        var width = Across(Pitch) * CellsPerLine;
        content.Size = IsVertical ? new Vector2(width, length) : new Vector2(length, width);
        Scrolled = 0;

        var seen = (int)MathF.Ceiling(Along(view) / LinePitch) * CellsPerLine;
        mOptimizedTotal = Math.Min(count, seen + SpareLines * CellsPerLine);
        for (var i = 0; i < mOptimizedTotal; i++)
        {
            var item = mListItem.Obtain(itemTemplate, content.Object);
            MoveItemByIndex(item.Object.Rect!, i);
            item.SetActive(true);
            item.UpdateContent(i);
        }
    }

    /// <summary>Brings the views to the entries that are seen at this distance from the start.</summary>
    protected void ShowFrom(float scrolled)
    {
        if (mOptimizedTotal < 1) return;
        var line = (int)(scrolled / LinePitch) - SpareLines / 2;
        var first = Math.Clamp(line * CellsPerLine, 0, total - mOptimizedTotal);
        for (var index = first; index < first + mOptimizedTotal; index++)
        {
            var item = mListItem[index % mOptimizedTotal];
            if (item.GetIndex() == index) continue;
            MoveItemByIndex(item.Object.Rect!, index);
            item.UpdateContent(index);
        }
    }

    protected int Lines(int count) => (count + CellsPerLine - 1) / CellsPerLine;

    protected override void OnStart()
    {
        scrollView.Changed += at => ScrollBarChanged(IsVertical ? at.Y : at.X);
    }

    private float Along(Vector2 size) => IsVertical ? size.Y : size.X;
    private float Across(Vector2 size) => IsVertical ? size.X : size.Y;
}
