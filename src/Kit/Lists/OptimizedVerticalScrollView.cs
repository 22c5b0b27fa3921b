namespace Varrow.Ui;

/// <summary>A recycling list or grid that scrolls up and down. Its owner says how many entries there are.</summary>
public class OptimizedVerticalScrollView : RecyclingScrollView
{
    /// <summary>Canvas units each second, and the shortest and longest time for any way.</summary>
    private const float Speed = 5000, Shortest = 0.04f, Longest = 0.4f;

    public int totalCellOnRow = 1;

    protected override bool IsVertical => true;
    protected override int CellsPerLine => totalCellOnRow;

    /// <param name="pForce">Builds the list anew also when the number is the old one.</param>
    public virtual void Initialize(int pTotalItems, bool pForce)
    {
        if (pForce || pTotalItems != total || GetListItem().Count == 0) Build(pTotalItems);
    }

    /// <summary>For a list that changes while it is read: it stays where it is, as far as it reaches.</summary>
    public void Renew(int pTotalItems)
    {
        var (before, at) = (total, Scrolled);
        Initialize(pTotalItems, false);
        if (total != before) MoveTo(Math.Clamp(at, 0, LargestScroll));
        RefreshVisible();
    }

    /// <summary>Draws the entries anew. Hidden views are told as well, with -1 when they stand for no entry any more.</summary>
    public void RefreshVisible()
    {
        foreach (var item in GetListItem()) item.UpdateContent(item.GetIndex() < total ? item.GetIndex() : -1);
    }

    /// <summary>Brings an entry to the top of the view, as far as the list reaches.</summary>
    public void MoveToTargetIndex(int pIndex, bool pTween)
    {
        scrollView.StopMovement();
        World.Tweens.CancelAll(Object);
        var target = Math.Clamp(pIndex / totalCellOnRow * LinePitch, 0, LargestScroll);
        var seconds = MathF.Abs(target - Scrolled) / Speed;
        if (pTween && seconds > 0) World.Tweens.Value(Scrolled, target, Math.Clamp(seconds, Shortest, Longest), MoveTo, Object).Unscaled();
        else MoveTo(target);
    }

    private void MoveTo(float scrolled)
    {
        Scrolled = scrolled;
        ShowFrom(scrolled);
    }
}
