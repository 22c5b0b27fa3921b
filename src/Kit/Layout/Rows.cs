namespace Varrow.Ui;

/// <summary>One view for each entry of a list, in its order. Views are made when there are too few, and hidden when there are too many.</summary>
public sealed class Rows<T>(ViewTemplate<T> template, ScrollView list) where T : DataView, new()
{
    private readonly List<T> views = [];

    public ScrollView List => list;

    /// <summary>How many entries are shown.</summary>
    public int Count { get; private set; }

    public IEnumerable<T> Shown => views.Take(Count);

    /// <summary>Scrolls until the view is where the first one was, or until the list ends.</summary>
    public void BringToTop(T view)
    {
        var content = list.Content!;
        var most = Math.Max(0, content.Size.Y - list.Viewport.Size.Y);
        list.StopMovement();
        content.SetY(Math.Clamp(TopOf(views[0]) - TopOf(view), 0, most));
    }

    /// <param name="give">Hands a view its entry and the entry's place in the list.</param>
    public void Show<TEntry>(IEnumerable<TEntry> entries, Action<T, TEntry, int> give)
    {
        var before = Count;
        Count = 0;
        foreach (var entry in entries)
        {
            if (Count == views.Count) views.Add(template.Create(list.Content!.Object));
            var view = views[Count];
            give(view, entry, Count++);
            view.SetActive(true);
        }
        for (var i = Count; i < views.Count; i++) views[i].SetActive(false);
        if (Count != before) list.Get<LeftHorizontalScrollViewSnap>()?.Init([.. list.Content!.Object.Children.Where(child => child.IsActive).Select(child => child.Rect!)]);
    }

    private static float TopOf(T view) => view.Object.Rect!.TopLeft().Y;
}
