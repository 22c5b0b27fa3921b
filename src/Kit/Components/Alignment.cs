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
}
