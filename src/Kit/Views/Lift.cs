/*
 * Listens to the button on its own object and slides Face to Height while the button shines, and
 * back to 0 otherwise. Without a button at creation it does nothing.
 */
using System.Numerics;

namespace Varrow.Ui;

/// <summary>Tiles and cards rise a little under the pointer.</summary>
public sealed class Lift : Component
{
    private Tween? tween;

    public float Height { get; set; } = 4;
    public RectArea Face { get; set; } = null!;

    protected override void OnCreate()
    {
        if (Get<ExtButton>() is { } button) button.StateChanged += () => MoveTo(button.Shines ? Height : 0);
    }

    private void MoveTo(float y)
    {
        // Cancelled even when Face is already at y, or the old tween would carry it away again.
        tween?.Cancel();
        if (Face.AnchoredPosition.Y == y) return;
        tween = World.Tweens.Value(Face.AnchoredPosition.Y, y, ExtButton.HOVER_SECONDS, at => Face.AnchoredPosition = new Vector2(Face.AnchoredPosition.X, at), Object).Unscaled();
    }
}
