/*
 * Hands out the slots themselves, typed as a read-only list.
 */
namespace Varrow.Game;

public sealed partial class WorkingSlots
{
    public IReadOnlyList<CraftBreakSlot> Slots => slots;
}
