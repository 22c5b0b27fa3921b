/*
 * Places scene objects and rectangles by replacing single coordinates and keeping the others.
 * Scene objects are moved through Position but reset through their local values, while rectangles
 * are moved through AnchoredPosition. The corner methods share PointAt, and FlipX relies on
 * Signed.
 */
using System.Numerics;

namespace Varrow.Foundation;

/// <summary>Short ways to place objects and rectangles.</summary>
public static partial class TransformExtension
{
    public static void SetX(this SceneObject item, float x) => item.Position = item.Position with { X = x };
    public static void SetY(this SceneObject item, float y) => item.Position = item.Position with { Y = y };
    public static void SetScaleX(this SceneObject item, float x) => item.LocalScale = item.LocalScale with { X = x };

    /// <summary>Mirrored for a direction below 1.</summary>
    public static void FlipX(this SceneObject item, int direction) => item.SetScaleX(Signed(item.LocalScale.X, direction));

    public static void Reset(this SceneObject item)
    {
        item.LocalPosition = Vector3.Zero;
        item.LocalScale = Vector2.One;
        item.LocalRotation = 0;
    }

    public static void SetX(this RectArea rect, float x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
    public static void SetY(this RectArea rect, float y) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };

    public static Vector2 TopLeft(this RectArea rect) => rect.PointAt(0, 1);
    public static Vector2 BotLeft(this RectArea rect) => rect.PointAt(0, 0);

    /// <summary>
    /// Offsets the anchored position by the distance from pivot to corner: at (10, 0) with pivot
    /// (0.5, 0.5) and size (100, 40), the top left is (-40, 20).
    /// </summary>
    private static Vector2 PointAt(this RectArea rect, float x, float y) => rect.AnchoredPosition + (new Vector2(x, y) - rect.Pivot) * rect.Size;

    /// <summary>
    /// Taking the absolute value first makes repeated calls harmless: -2 with direction 1 gives 2,
    /// and with 0 stays -2.
    /// </summary>
    private static float Signed(float scale, int direction) => direction < 1 ? -Math.Abs(scale) : Math.Abs(scale);
}
