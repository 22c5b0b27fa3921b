using System.Numerics;

namespace Varrow.Ui;

/// <summary>A text that scrolls when it is longer than its place.</summary>
public sealed class TextView : Component
{
    public ScrollView List { get; set; } = null!;
    public Label Label { get; set; } = null!;

    /// <summary>Shows the text from its beginning, in the place that the list has now.</summary>
    public void Show(string text)
    {
        Label.Text = text;
        var view = List.Viewport.Size;
        Label.Rect.Size = new Vector2(view.X, Math.Max(view.Y, Label.Rect.PreferredHeight(view.X)));
        List.StopMovement();
        List.NormalizedPosition = Vector2.One;
    }
}
