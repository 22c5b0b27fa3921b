/*
 * Adds helpers to scene objects and rectangles: changing one component of position or scale,
 * mirroring, walking and sorting children, and converting points to canvas or window. The setters
 * copy the vector, change one part and assign it back, and the flips build on such setters. The
 * corner helpers name a place by fractions of the rectangle, with 0, 0 at the lower left.
 */
using System.Numerics;

namespace Varrow.Foundation;

public static partial class TransformExtension
{
    public static void SetZ(this SceneObject item, float z) => item.Position = item.Position with { Z = z };

    public static void SetScaleY(this SceneObject item, float y) => item.LocalScale = item.LocalScale with { Y = y };

    /// <summary>
    /// Negates the present scale, so a second call undoes the first.
    /// </summary>
    public static void FlipX(this SceneObject item) => item.SetScaleX(-item.LocalScale.X);

    public static void FlipY(this SceneObject item) => item.SetScaleY(-item.LocalScale.Y);

    public static void FlipY(this SceneObject item, int direction) => item.SetScaleY(Signed(item.LocalScale.Y, direction));

    /// <summary>
    /// A snapshot: later changes to the children do not reach the returned list.
    /// </summary>
    public static List<SceneObject> GetChildren(this SceneObject item) => [.. item.Children];

    public static void Sort<TKey>(this SceneObject item, Func<SceneObject, TKey> key)
    {
        // ToList finishes the ordering before anything moves, since MoveToFront may reorder the
        // children being read. They move in key order, so the highest key is moved last.
        foreach (var child in item.Children.OrderBy(key).ToList()) child.MoveToFront();
    }

    /// <summary>The object itself, then all below it, level by level.</summary>
    public static IEnumerable<SceneObject> GetAllChildren(this SceneObject item)
    {
        // The queue gives the level order: for A with children B and C, and D below B, it yields
        // A, B, C, D. An object's children are read only when the caller asks for the item after
        // it.
        var waiting = new Queue<SceneObject>([item]);
        while (waiting.TryDequeue(out var next))
        {
            yield return next;
            foreach (var child in next.Children) waiting.Enqueue(child);
        }
    }

    /// <summary>The rectangle as measured from its anchor.</summary>
    public static Bounds Bounds(this RectArea rect)
    {
        var corner = rect.BotLeft();
        return new Bounds(corner, corner + rect.Size);
    }

    public static Vector2 TopRight(this RectArea rect) => rect.PointAt(1, 1);

    public static Vector2 BotRight(this RectArea rect) => rect.PointAt(1, 0);

    public static Vector2 Center(this RectArea rect) => rect.PointAt(0.5f, 0.5f);

    /// <summary>Where a place of the battle appears on the canvas, measured from its middle.</summary>
    public static Vector2 WorldToCanvasPoint(this RectArea canvas, Vector2 position) =>
        World.Current.Cameras.Of(0) is { } camera ? (camera.WorldToViewport(position) - new Vector2(0.5f)) * canvas.Size : Vector2.Zero;

    /// <summary>The corners in pixels of the window: lower left, upper left, upper right, lower right.</summary>
    public static List<Vector2> GetCoordinatedScreenOfUIRect(this RectArea rect)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        rect.GetWorldCorners(corners);
        var toScreen = World.Current.Cameras.ToScreen(DrawOrder.InterfaceView);
        for (var i = 0; i < corners.Length; i++) corners[i] = Vector2.Transform(corners[i], toScreen);
        // Copies the corners into a list, because the stack memory ends with the method.
        return [.. corners];
    }
}
