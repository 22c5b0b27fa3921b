using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>
/// Uses the power of the later kings as the text beside each of them says: the button stays down and the mouse runs to and fro through
/// the enemies. The prince is let go whenever his energy is full.
/// </summary>
internal sealed class HeldMouse(Playthrough game)
{
    /// <summary>Pixels a second, and from an enemy to where the mouse turns.</summary>
    private const float Speed = 1000, Swing = 150;

    private Vector2 turn;

    public void Hold(float seconds)
    {
        if (game.Battle?.tapController is not { } power) return;
        var input = game.World.Input;
        if (!input.IsHeld)
        {
            if (MainPanel.instance!.IsActive) return;
            turn = input.ScreenSize * new Vector2(0.6f, 0.4f);
            input.ReportPress(turn);
        }
        else if (MainPanel.instance!.IsActive || power.tapPanel!.getFirstTouch() == null || LetsPrinceGo(power))
            input.ReportRelease(input.Pointer);
        else input.ReportMove(Drag(input.Pointer, Speed * seconds));
    }

    private bool LetsPrinceGo(TapController power) =>
        game.Mode.getEquippedKingId() == IDs.LEADER_PRINCE && power.getTapMechanicController()?.getTapMechanic()?.isMaxEnergy() == true;

    private Vector2 Drag(Vector2 from, float step)
    {
        var way = turn - from;
        if (way.Length() > step) return from + way * (step / way.Length());
        var place = turn;
        // Through the foremost enemy.
        if (game.Battle!.getAliveEnemies().Where(static enemy => enemy.canBeTarget(GameCharacterType.ALLIES)).MinBy(static enemy => enemy.Object.Position.X) is { } next)
        {
            turn = Vector2.Transform(next.getFigureCenter(), game.World.Cameras.ToScreen(DrawOrder.WorldView));
            turn.X += turn.X > place.X ? Swing : -Swing;
        }
        return place;
    }
}
