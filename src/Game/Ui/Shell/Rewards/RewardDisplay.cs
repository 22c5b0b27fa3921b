/*
 * Fills a tile that cannot be pressed with a reward's icon, rarity and amount; Template builds the
 * tile, and Init can then be called for each reward.
 */
using System.Globalization;
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A tile with a reward: picture, frame and amount.</summary>
public sealed class RewardDisplay : Component
{
    private TileView tile = null!;

    public Image imgIcon => tile.Icon;
    public Image imgBox => tile.Frame;
    public Label txtQuantity => tile.Amount;

    public static Template<RewardDisplay> Template(float side) => new("Reward", (item, display) => display.Build(side)) { Size = new Vector2(side) };

    public void Init(RewardInfo reward)
    {
        // Set before icon is read. It changes the caller's reward too.
        reward.useDefaultIcon = false;
        imgIcon.Sprite = reward.icon;
        imgIcon.Enabled = imgIcon.Sprite != null;
        // A negative rarity becomes the value just above RARITY_MYTHICAL.
        tile.Rarity = reward.rarity < 0 ? IDs.RARITY_MYTHICAL + 1 : reward.rarity;
        txtQuantity.Text = "x" + (reward.bigAmount is { } big ? big.GetKKKString() : reward.amount.ToString(CultureInfo.InvariantCulture));
    }

    private void Build(float side)
    {
        tile = Kit.Tile(Object, 0, 0, side, 0, "");
        tile.Button.Interactable = false;
    }
}
