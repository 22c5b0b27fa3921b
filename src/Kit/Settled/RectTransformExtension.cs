namespace Varrow.Ui;

public static class RectTransformExtension
{
    public static RectArea? parentRect(this RectArea r) => r.Object.Parent?.Rect;

    /// <summary>Of the canvas on which the element lies.</summary>
    public static CanvasScaler? getCanvasScaler(this SceneObject item) => item.GetAbove<CanvasScaler>();
    public static CanvasScaler? getCanvasScaler(this RectArea r) => r.Object.getCanvasScaler();

    /// <param name="exclude">Names of those that stay.</param>
    public static void ClearChildren(this RectArea? r, params string[] exclude)
    {
        foreach (var child in r?.Object.Children ?? [])
            if (!exclude.Contains(child.Name)) child.Destroy();
    }
}
