/*
 * Tells which tab the panel holds in mCurrentTab.
 */
namespace Varrow.Game;

public sealed partial class ChallengePanel
{
    public ChallengeType GetCurrentTab() => mCurrentTab;
}
