/*
 * Describes the tickets of one battle mode by a maximum, a countdown and a start value. The three
 * are taken from the constructor and have no setter, so they stay fixed for the object's life, and
 * other limits need a new object.
 */
namespace Varrow.Game;

/// <summary>Tickets of one battle mode; they come back by themselves.</summary>
public sealed class TicketData(int id, int pMax, int pCountdown, int pStart) : DataGroup(id)
{
    public int mMaxTicket { get; } = pMax;
    public int mRevCountdown { get; } = pCountdown;
    public int mStart { get; } = pStart;

    public int Quantity => throw new NotImplementedException();
    public long RemainTime => throw new NotImplementedException();
    public bool UnlocUed => throw new NotImplementedException();

    public void Add(int pAmount) => throw new NotImplementedException();
    public bool Pay(int pAmount) => throw new NotImplementedException();
    public bool CanPay(int pAmount) => throw new NotImplementedException();
    public TicketData Unlock() => throw new NotImplementedException();
}
