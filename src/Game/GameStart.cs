/*
 * Creates the "Game" object within a scope entered on the given world, which is left on return.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Where the game begins.</summary>
public static class GameStart
{
    public static void Begin(World world)
    {
        using var scope = world.Enter();
        world.Create("Game");
    }
}
