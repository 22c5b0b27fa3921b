/*
 * Lets callers reach the castle view that the panel holds.
 */
namespace Varrow.Game;

public sealed partial class BuildingPanel
{
    public CastleView GetCastleView => mCastleView;
}
