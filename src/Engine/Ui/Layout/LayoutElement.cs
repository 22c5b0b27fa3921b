namespace Varrow.Engine;

/// <summary>What its object asks of the layout group above, in place of what its content would like.</summary>
public sealed class LayoutElement : UiComponent
{
    private float? width, height;
    private float weight = 1, leastWidth;
    private bool isIgnored;

    public float? Width { get => width; set => Change(ref width, value); }
    public float? Height { get => height; set => Change(ref height, value); }

    /// <summary>It would like this much even when its content needs less.</summary>
    public float LeastWidth { get => leastWidth; set => Change(ref leastWidth, value); }

    /// <summary>Its part of the spare room where the group hands that out.</summary>
    public float Weight { get => weight; set => Change(ref weight, value); }

    /// <summary>Stands where it wants, and takes no room.</summary>
    public bool IsIgnored { get => isIgnored; set => Change(ref isIgnored, value); }

    protected internal override void OnAttach() => Rect.Element = this;

    protected internal override void OnDestroy()
    {
        if (Rect.Element == this) Rect.Element = null;
        Rect.ContentChanged();
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Rect.ContentChanged();
    }
}
