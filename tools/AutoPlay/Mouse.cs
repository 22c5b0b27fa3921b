using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>All that a player can do: point, press and let go. Nothing is clicked that lies under something else.</summary>
public sealed class Mouse(Playthrough game)
{
    public const float Step = 1 / 30f;

    private World World => game.World;

    public Vector2 PlaceOf(Control control) =>
        Vector2.Transform(control.Rect.WorldCenter, World.Cameras.ToScreen(DrawOrder.InterfaceView));

    public SceneObject? Under(Vector2 pixel) => PointerEvents.Of(World).HitAt(pixel);

    /// <summary>Whether a click on its middle would reach it now.</summary>
    public bool CanClick(Button button) => button.Exists() && button.IsUsable && Under(PlaceOf(button))?.GetAbove<Button>() == button;

    public void Click(Vector2 pixel, float holdSeconds = Step)
    {
        World.Input.ReportPointer(pixel);
        World.Input.ReportPress(pixel);
        game.Run(holdSeconds, Step);
        World.Input.ReportRelease(pixel);
        game.Frame(Step);
    }

    /// <summary>What a button is called, and why it cannot be clicked.</summary>
    public string Describe(Button button) => !button.Exists() ? "a button that is gone"
        : $"{PathOf(button.Object)} (usable: {button.IsUsable}, on top: {(Under(PlaceOf(button)) is { } hit ? PathOf(hit) : "nothing")})";

    public static string PathOf(SceneObject item) => item.Parent is { } parent ? $"{PathOf(parent)}/{item.Name}" : item.Name;
}
