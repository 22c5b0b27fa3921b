using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>
/// Plays the later kings as the text beside each of them says: holds the button and runs through the enemies, and lets go when the prince
/// has gathered all his energy.
/// </summary>
internal sealed class HeldMouse(Playthrough game)
{
    /// <summary>Pixels from an enemy to both ends of a stroke.</summary>
    private const float Swing = 150;

    private const float SecondsToPressAgain = 0.6f;

    private Vector2 from, to;
    private float untilTurn, untilPress;

    private TapController Taps => game.Battle!.tapController;

    /// <summary>Empty while it is held: the press does not count.</summary>
    private bool IsPrinceDone => game.Mode.getEquippedKingId() == IDs.LEADER_PRINCE && Taps.getTapMechanicController()?.getTapMechanic() is { } prince && (prince.isMaxEnergy() || prince.isOutOfEnergy());

    public void Hold(float seconds, float strokesPerSecond)
    {
        if (game.Battle is not { } battle) return;
        var input = game.World.Input;
        untilPress -= seconds;
        if (!input.IsHeld)
        {
            if (untilPress > 0 || MainPanel.instance!.IsActive) return;
            from = to = input.ScreenSize * new Vector2(0.6f, 0.4f);
            untilTurn = 0;
            input.ReportPress(to);
        }
        else if (Taps.tapPanel!.getFirstTouch() == null || MainPanel.instance!.IsActive || IsPrinceDone)
        {
            untilPress = SecondsToPressAgain;
            input.ReportRelease(input.Pointer);
        }
        else
        {
            untilTurn -= seconds;
            if (untilTurn <= 0)
            {
                untilTurn += 1 / strokesPerSecond;
                (from, to) = (to, FindTurn());
            }
            input.ReportMove(Vector2.Lerp(to, from, untilTurn * strokesPerSecond));
        }
    }

    /// <summary>Behind the enemy who has come furthest.</summary>
    private Vector2 FindTurn()
    {
        if (game.Battle!.getAliveEnemies().Where(static enemy => enemy.canBeTarget(GameCharacterType.ALLIES)).MinBy(static enemy => enemy.Object.Position.X) is not { } enemy) return to;
        var place = Vector2.Transform(enemy.getFigureCenter(), game.World.Cameras.ToScreen(DrawOrder.WorldView));
        return place with { X = place.X + (place.X > to.X ? Swing : -Swing) };
    }
}
