using System.Numerics;

namespace Varrow.Engine;

/// <summary>
/// Places the children of its object, in their order. It has no phase: the children are arranged when one of them is read
/// after something has changed. Switched off, it leaves them where they are.
/// </summary>
public abstract class LayoutGroup : UiComponent
{
    private readonly List<RectArea> items = [];
    private Margins padding;
    private Align align;
    private bool isOutdated = true;
    private bool isArranging;

    public Margins Padding { get => padding; set => Change(ref padding, value); }

    /// <summary>Where the children stand when there is room left.</summary>
    public Align Align { get => align; set => Change(ref align, value); }

    internal abstract float PreferredWidth { get; }
    internal abstract float PreferredHeight(float width);

    /// <summary>Places the children in a room of this size, padding taken off.</summary>
    private protected abstract void Arrange(List<RectArea> children, Vector2 room);

    internal void Arrange()
    {
        if (!isOutdated || isArranging) return;
        isArranging = true;
        try
        {
            var room = Rect.Size - padding.Sum;
            isOutdated = false;
            Arrange(Collect(), room);
        }
        finally { isArranging = false; }
    }

    /// <summary>The children must be arranged anew.</summary>
    internal void Forget()
    {
        if (isArranging) return;
        isOutdated = true;
        foreach (var child in Object.ChildList) child.MarkResized();
    }

    /// <summary>The same, when the caller tells the children.</summary>
    internal void Expire()
    {
        if (!isArranging) isOutdated = true;
    }

    protected internal override void OnAttach()
    {
        Rect.Group = this;
        Object.ChildrenChanged += OnChanged;
    }

    protected internal override void OnEnable() => OnChanged();

    protected internal override void OnDestroy()
    {
        Object.ChildrenChanged -= OnChanged;
        if (Rect.Group == this) Rect.Group = null;
    }

    /// <summary>The children that take room, in the order in which they stand.</summary>
    private protected List<RectArea> Collect()
    {
        items.Clear();
        foreach (var child in Object.ChildList)
            if (child is { IsActive: true, IsLeaving: false, Rect: { } rect } && rect.Element is not { IsIgnored: true }) items.Add(rect);
        return items;
    }

    private protected void Place(RectArea child, Vector2 corner, Vector2 size) =>
        child.Arrange(new Vector2(padding.Left + corner.X, -padding.Top - corner.Y), size);

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        OnChanged();
    }

    private void OnChanged()
    {
        Forget();
        Rect.ContentChanged();
    }
}
