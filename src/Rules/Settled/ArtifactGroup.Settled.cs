/*
 * Derives the free slots of one kind, mythical or not: 5 available and 3 used leave 2.
 */
namespace Varrow.Rules;

public sealed partial class ArtifactGroup
{
    public int CountUnusedSlots(bool pIsMyth) => CountAvailableSlots(pIsMyth) - CountUsedSlot(pIsMyth);
}
