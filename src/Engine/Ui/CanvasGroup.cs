namespace Varrow.Engine;

/// <summary>Acts on everything below its object.</summary>
public sealed class CanvasGroup : UiComponent, IFades
{
    public float Alpha { get; set; } = 1;

    /// <summary>0 keeps the colours, 1 is grey.</summary>
    public float Grey { get; set; }

    /// <summary>Off: the controls do not react. They catch touches and get raw pointer events all the same.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: touches fall through to what lies below.</summary>
    public bool CatchesTouches { get; set => SetForTouches(ref field, value); } = true;

    protected internal override void OnAttach() => Rect.CanvasGroup = this;

    protected internal override void OnDestroy()
    {
        if (Rect.CanvasGroup == this) Rect.CanvasGroup = null;
    }

    internal static bool AllowsControls(SceneObject item)
    {
        for (var at = item; at != null; at = at.Parent)
            if (at.Rect?.CanvasGroup is { IsRunning: true, Interactable: false }) return false;
        return true;
    }
}
