using System.Numerics;

namespace Varrow.Ui;

/// <summary>On which side of its target something lies.</summary>
public enum Alignment { TopLeft = 0, Top = 1, TopRight = 2, Left = 3, Center = 4, Right = 5, BotLeft = 6, Bot = 7, BotRight = 8 }

public static class Alignments
{
    /// <summary>From the middle of the target towards that side: -1, 0 or 1 each way.</summary>
    public static Vector2 Direction(this Alignment side) => side switch
    {
        Alignment.TopLeft => new Vector2(-1, 1),
        Alignment.Top => new Vector2(0, 1),
        Alignment.TopRight => new Vector2(1, 1),
        Alignment.Left => new Vector2(-1, 0),
        Alignment.Right => new Vector2(1, 0),
        Alignment.BotLeft => new Vector2(-1, -1),
        Alignment.Bot => new Vector2(0, -1),
        Alignment.BotRight => new Vector2(1, -1),
        _ => Vector2.Zero,
    };

    /// <summary>The same side, or the one across where something beside the target would leave the canvas.</summary>
    /// <param name="center">Of the target, from the middle of the canvas.</param>
    /// <param name="reach">From there to the far edge of what lies beside it.</param>
    public static Alignment KeepInside(this Alignment side, Vector2 center, Vector2 reach, Vector2 canvas)
    {
        var direction = side.Direction();
        var far = Vector2.Abs(center + direction * reach);
        var (row, column) = ((int)side / 3, (int)side % 3);
        if (direction.X * center.X > 0 && far.X > canvas.X / 2) column = 2 - column;
        if (direction.Y * center.Y > 0 && far.Y > canvas.Y / 2) row = 2 - row;
        return (Alignment)(3 * row + column);
    }
}
