/*
 * Tells listeners whether the artifact roll concerns a mythical artifact.
 */
namespace Varrow.Rules;

public sealed class RollArtifactEvent(bool pIsMyth) : GameEvent
{
    public readonly bool isMyth = pIsMyth;
}
