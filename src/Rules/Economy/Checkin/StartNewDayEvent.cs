namespace Varrow.Rules;

/// <summary>A day of the game begins.</summary>
public sealed class StartNewDayEvent(int pTotalDay, bool pBreakChain) : GameEvent
{
    /// <summary>Days begun so far, with this one.</summary>
    public readonly int totalDay = pTotalDay;

    /// <summary>A whole day went by without the player.</summary>
    public readonly bool breakChain = pBreakChain;
}
