/*
 * Shows one reward as a tile, or as a portrait when it is a hero that the hero group can find.
 * Build makes both views once, when the template creates the object. Each Init then picks one,
 * hides the other and fills it, so a display from a pool can be given a new reward.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>A tile with a reward: picture, frame and amount. Who joins looks out of a portrait.</summary>
public sealed partial class RewardDisplay : Component
{
    private TileView thing = null!, head = null!, tile = null!;

    public Image imgIcon => tile.Icon;
    public Label txtQuantity => tile.Amount;

    public static Template<RewardDisplay> Template(float side) => new("Reward", (item, display) => display.Build(side)) { Size = new Vector2(side) };

    public void Init(RewardInfo reward)
    {
        reward.useDefaultIcon = false;
        var hero = reward.type == IDs.REWARD_TYPE_HERO ? GameData.getInstance().heroesGroup.getHero(reward.id) : null;
        tile = hero == null ? thing : head;
        thing.SetActive(tile == thing);
        head.SetActive(tile == head);
        tile.Show(reward.icon, reward.frameRarity, "x" + (reward.bigAmount is { } big ? big.GetKKKString() : NumberText.Of(reward.amount)));
    }

    private void Build(float side)
    {
        Object.Add<LayoutElement>(e => e.Width = side);
        thing = Kit.Tile(Object, 0, 0, side, 0, "");
        head = Kit.Portrait(Object, 0, 0, side, 0, "");
        thing.Button.Interactable = head.Button.Interactable = false;
        // Points to a view from the start, so that imgIcon and txtQuantity can be read before the
        // first Init.
        tile = thing;
    }
}
