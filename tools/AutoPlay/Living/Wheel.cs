/*
 * Spins the wheel at most once a visit, and counts the spin only when it was booked.
 */
namespace Varrow.AutoPlay;

/// <summary>One turn a day for whoever has gems to spare.</summary>
public sealed class Wheel(Ledger ledger) : Place(ledger)
{
    private const int Spare = 100;

    private int lastDay;

    public override void Look(Visit visit)
    {
        var wheel = Data.casinoGroup;
        var day = Data.checkinGroup.DailyCheckinCount;
        // Once unlocked, a ticket is enough; without one he needs a new day, 100 gems and
        // IsCloseToSlot false.
        if (!wheel.Unlocked || wheel.CasinoTicket == 0 && (day == lastDay || Purse.GetNumberValue(IDs.CURRENCY_GEM) < Spare || IsCloseToSlot)) return;
        lastDay = day;
        if (Ledger.Book("roulette", wheel.Roll) == null) return;
        Ledger.Receive("roulette", wheel.CollectWon);
        visit.Started++;
    }
}
