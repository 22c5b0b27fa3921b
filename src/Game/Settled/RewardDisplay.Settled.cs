/*
 * Hands out the frame of the tile as the box image.
 */
namespace Varrow.Game;

public sealed partial class RewardDisplay
{
    public Image imgBox => tile.Frame;
}
