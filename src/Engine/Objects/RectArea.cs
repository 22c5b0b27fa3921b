using System.Numerics;

namespace Varrow.Engine;

/// <summary>
/// The rectangle of an interface element. Anchors are fractions of the parent's rectangle; the size is the stretch between
/// them plus <see cref="SizeDelta"/>; <see cref="AnchoredPosition"/> leads from the anchor to the pivot. Everything is
/// right whenever it is read, also below layouts and in elements that fit their content.
/// </summary>
public sealed class RectArea(SceneObject item)
{
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), sizeDelta = new(100), anchoredPosition;
    private Vector2 size;
    private bool fitsWidth, fitsHeight;

    public SceneObject Object => item;

    // What hangs on the same object; each enters itself.
    internal LayoutGroup? Group { get; set; }
    internal LayoutElement? Element { get; set; }
    internal ICanvasContent? Content { get; private set; }
    internal Graphic? Graphic => Content as Graphic;
    internal Canvas? Canvas { get; set; }
    internal CanvasGroup? CanvasGroup { get; set; }
    internal ClipArea? Clip { get; set; }

    internal void SetContent(ICanvasContent content)
    {
        if (Content != null) throw new InvalidOperationException($"{item} already shows something; put the {content.GetType().Name} on a child.");
        Content = content;
    }

    internal void RemoveContent(ICanvasContent content)
    {
        if (Content == content) Content = null;
    }

    /// <summary>The pointer was looked for in this area: where it goes, that must be done anew.</summary>
    internal bool IsSought { get; set; }

    internal bool IsResolved { get; private set; }

    internal void Forget()
    {
        IsResolved = false;
        Group?.Expire();
    }

    public Vector2 AnchorMin { get => anchorMin; set => Resize(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Resize(ref anchorMax, value); }

    /// <summary>Changing it moves the rectangle; see <see cref="SetPivotInPlace"/>.</summary>
    public Vector2 Pivot { get => pivot; set => Resize(ref pivot, value); }

    public Vector2 SizeDelta
    {
        get => Size - ParentSize * (anchorMax - anchorMin);
        set => Resize(ref sizeDelta, value);
    }

    public Vector2 AnchoredPosition
    {
        get
        {
            ParentLayout?.Arrange();
            return anchoredPosition;
        }
        set
        {
            if (anchoredPosition == value) return;
            anchoredPosition = value;
            item.MarkMoved();
        }
    }

    /// <summary>As wide as its content: a text, a picture, or what a layout group holds.</summary>
    public bool FitsWidth { get => fitsWidth; set => SetFit(ref fitsWidth, value); }
    public bool FitsHeight { get => fitsHeight; set => SetFit(ref fitsHeight, value); }

    public void Anchor(float x, float y) => (AnchorMin, AnchorMax) = (new Vector2(x, y), new Vector2(x, y));

    /// <summary>Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get
        {
            if (IsResolved) return size;
            ParentLayout?.Arrange();
            size = ParentSize * (anchorMax - anchorMin) + sizeDelta;
            if (fitsWidth) size.X = PreferredWidth;
            if (fitsHeight) size.Y = PreferredHeight(size.X);
            IsResolved = true;
            return size;
        }
        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    public float Width { get => Size.X; set => Size = new Vector2(value, Size.Y); }
    public float Height { get => Size.Y; set => Size = new Vector2(Size.X, value); }

    /// <summary>How wide the content would like to be.</summary>
    public float PreferredWidth => Element?.Width ?? Math.Max(Element?.LeastWidth ?? 0, Layout?.PreferredWidth ?? Graphic?.PreferredWidth ?? 0);

    /// <summary>How high the content would like to be when it gets this width.</summary>
    public float PreferredHeight(float width) =>
        Element?.Height ?? Layout?.PreferredHeight(width) ?? Graphic?.PreferredHeight(width) ?? 0;

    /// <summary>The lower left corner, in the object's own space.</summary>
    public Vector2 Min => -pivot * Size;
    public Vector2 Max => (Vector2.One - pivot) * Size;
    public Vector2 Center => (new Vector2(0.5f) - pivot) * Size;
    public Vector2 WorldCenter => item.ToWorldPoint(Center);
    public Bounds Area => new(Min, Max);

    internal Vector2 LocalPosition
    {
        get => AnchorPoint + AnchoredPosition;
        set => AnchoredPosition = value - AnchorPoint;
    }

    /// <summary>Corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector2> corners)
    {
        Vector2 min = Min, max = Max;
        corners[0] = item.ToWorldPoint(min);
        corners[1] = item.ToWorldPoint(new Vector2(min.X, max.Y));
        corners[2] = item.ToWorldPoint(max);
        corners[3] = item.ToWorldPoint(new Vector2(max.X, min.Y));
    }

    public bool Contains(Vector2 worldPoint) => Area.Contains(item.ToLocal(worldPoint));

    /// <summary>Places the rectangle by its anchor and pivot, both the same fraction of the parent.</summary>
    public void Place(Vector2 anchor, Vector2 position, Vector2 newSize)
    {
        (AnchorMin, AnchorMax, Pivot) = (anchor, anchor, anchor);
        SizeDelta = newSize;
        AnchoredPosition = position;
    }

    /// <summary>Fills the parent, keeping these distances to its edges.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        SizeDelta = new Vector2(-left - right, -bottom - top);
        AnchoredPosition = new Vector2(left * (1 - pivot.X) - right * pivot.X, bottom * (1 - pivot.Y) - top * pivot.Y);
    }

    /// <summary>Changes the pivot while the rectangle stays where it is.</summary>
    public void SetPivotInPlace(Vector2 value)
    {
        var shift = (value - pivot) * Size * item.LocalScale;
        if (item.LocalRotation != 0) shift = Vector2.Transform(shift, Matrix3x2.CreateRotation(item.LocalRotation * (MathF.PI / 180)));
        var at = LocalPosition + shift;
        Pivot = value;
        LocalPosition = at;
    }

    /// <summary>What the content would like to measure has changed: so have those around it that go by it.</summary>
    internal void ContentChanged()
    {
        if (fitsWidth || fitsHeight) item.MarkResized();
        TellLayoutAbove();
    }

    /// <summary>The size that a layout group goes by when it leaves the size to the element.</summary>
    internal float OwnWidth => fitsWidth ? PreferredWidth : sizeDelta.X;
    internal float OwnHeight(float width) => fitsHeight ? PreferredHeight(width) : sizeDelta.Y;

    /// <summary>Placed by the layout group above, which anchors everything to its upper left corner.</summary>
    internal void Arrange(Vector2 corner, Vector2 newSize)
    {
        anchorMin = anchorMax = new Vector2(0, 1);
        sizeDelta = newSize;
        anchoredPosition = new Vector2(corner.X + newSize.X * pivot.X, corner.Y - newSize.Y * (1 - pivot.Y));
        item.MarkResized();
    }

    private RectArea? ParentRect => item.Parent?.Rect;
    private LayoutGroup? Layout => Group is { Enabled: true } ? Group : null;
    private LayoutGroup? ParentLayout => ParentRect?.Layout;
    private Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            if (ParentRect is not { } parent) return Vector2.Zero;
            parent.Layout?.Arrange();
            var anchor = anchorMin + (anchorMax - anchorMin) * pivot;
            return (anchor - parent.pivot) * parent.Size;
        }
    }

    private void SetFit(ref bool field, bool value)
    {
        if (field == value) return;
        field = value;
        item.MarkResized();
        TellLayoutAbove();
    }

    private void Resize(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        item.MarkResized();
        TellLayoutAbove();
    }

    private void TellLayoutAbove()
    {
        if (ParentRect is not { Layout: { } layout } parent) return;
        layout.Forget();
        parent.ContentChanged();
    }
}
