/*
 * Ties a prize tile to one slot bone of the drum's skeleton, so that the tile travels and shrinks
 * with the animation, and fills it with a reward or a lock.
 */
namespace Varrow.Game;

/// <summary>A prize on the drum. Round the back it has no height.</summary>
public sealed class RouletteBoneFollower : BoneFollower
{
    private const float Side = 174;

    public TileView Tile { get; private set; } = null!;

    public static RouletteBoneFollower Make(SceneObject parent, SkeletonGraphic drum, int slot) => Kit.Area(parent, new Spot(0, 0, 0, 0), "Slot").Object.Add<RouletteBoneFollower>(item =>
    {
        item.Skeleton = drum;
        // Slots count from 1: the controller passes 1 to 8, which gives the bones slot1 to slot8.
        item.Bone = "slot" + NumberText.Of(slot);
        item.FollowsScale = true;
        item.Tile = Kit.Tile(item.Object, 0, 0, Side, 0, "");
        item.Tile.Button.Interactable = false;
    });

    /// <param name="pReward">Null for a locked drum.</param>
    public void Init(CasinoRewardDefinition? pReward)
    {
        if (pReward == null) Tile.Show(GeneralSetting.instance.GetCommonIcon(GeneralSetting.ICON_LOCK), IDs.RARITY_MYTHICAL + 1);
        else
        {
            var reward = pReward.GetReward();
            // An amount of zero or less leaves the caption empty instead of writing x0.
            Tile.Show(reward.icon, pReward.GetFrame(), reward.amount > 0 ? "x" + NumberText.Of(reward.amount) : "");
        }
    }
}
