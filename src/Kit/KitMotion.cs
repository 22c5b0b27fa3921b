using System.Numerics;

namespace Varrow.Ui;

/// <summary>How the interface moves. All of it runs on while the game's time stands.</summary>
public static class KitMotion
{
    private const float WindowStart = 0.85f, WindowSeconds = 0.25f, LeaveSeconds = 0.12f;
    private const float JumpScale = 1.15f, JumpSeconds = 0.2f, CountSeconds = 0.4f, ShakeSeconds = 0.4f, ShakeWidth = 16;

    public static Tween Grow(SceneObject item) => Scale(item, WindowStart, 1, WindowSeconds).With(Easing.OutBack);
    public static Tween Shrink(SceneObject item) => Scale(item, item.LocalScale.X, WindowStart, LeaveSeconds).With(Easing.InQuad);

    /// <summary>Boards unfold downwards from their upper edge.</summary>
    public static Tween Unfold(RectArea board)
    {
        board.SetPivotInPlace(new Vector2(board.Pivot.X, 1));
        return Run(board.Object, LeaveSeconds, t => board.Object.LocalScale = new Vector2(1, t));
    }

    /// <summary>What was claimed, bought or upgraded jumps.</summary>
    public static Tween Jump(SceneObject item) =>
        Run(item, JumpSeconds, t => item.LocalScale = new Vector2(1 + (JumpScale - 1) * MathF.Sin(t * MathF.PI))).With(Easing.Linear);

    /// <summary>A button that refuses a click shakes its head. Clicked again meanwhile, it shakes on.</summary>
    public static void Shake(RectArea rect)
    {
        if (rect.Object.World.Tweens.IsMoving(rect.Object)) return;
        var shift = 0f;
        Run(rect.Object, ShakeSeconds, t =>
        {
            var next = ShakeWidth * (1 - t) * MathF.Sin(t * MathF.PI * 6);
            rect.AnchoredPosition += new Vector2(next - shift, 0);
            shift = next;
        }).With(Easing.Linear);
    }

    /// <summary>Light that lies over a widget shines up and fades.</summary>
    public static void Flash(Image light, Color color, float strength, float seconds)
    {
        light.SetActive(true);
        Run(light.Object, seconds, t => light.Tint = color.WithAlpha(strength * (1 - t))).OnComplete(() => light.SetActive(false));
    }

    /// <summary>A number counts up to its new value.</summary>
    public static Tween Count(Label label, BigNumberAlpha from, BigNumberAlpha to, string before = "", float seconds = CountSeconds) =>
        Run(label.Object, seconds, t => label.Text = before + (from + (to - from) * t).GetKKKString());

    private static Tween Scale(SceneObject item, float from, float to, float seconds) =>
        Run(item, seconds, t => item.LocalScale = new Vector2(from + (to - from) * t));

    private static Tween Run(SceneObject item, float seconds, Action<float> apply)
    {
        item.World.Tweens.CancelAll(item);
        apply(0);
        return item.World.Tweens.Value(0, 1, seconds, apply, item).Unscaled();
    }
}
