/*
 * Counts the entries in mStatLines at the moment of the call.
 */
namespace Varrow.Game;

public sealed partial class LeaderPanelStat
{
    public int TotalLines => mStatLines.Count;
}
