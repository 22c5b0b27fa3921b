/*
 * Tells listeners of an artifact roll, with one flag fixed at creation.
 */
namespace Varrow.Game;

public sealed class RollArtifactEvent(bool pIsMyth) : GameEvent
{
    public readonly bool isMyth = pIsMyth;
}
