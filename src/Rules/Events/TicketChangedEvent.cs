/*
 * Reports a change of a mode's tickets as a difference, not a total.
 */
namespace Varrow.Rules;

public sealed class TicketChangedEvent(int mode, int additionalValue) : GameEvent
{
    public readonly int mode = mode;

    /// <summary>Negative for a payment.</summary>
    public readonly int additionalValue = additionalValue;
}
