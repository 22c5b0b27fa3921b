/*
 * Shows how many elements of one rarity are still free to be chosen. Init hands in the stock and
 * the number at the anvil, and ShowData draws the difference and locks the button when nothing is
 * left.
 */
namespace Varrow.Game;

/// <summary>The player's elements of one rarity. A click puts one at the anvil.</summary>
public sealed class MaterialElementSlot : DataView
{
    private TileView tile = null!;
    private Label name = null!;

    public int rarity { get; private set; }
    public int quantity { get; private set; }

    /// <summary>At the anvil.</summary>
    public int usedNumber { get; private set; }

    public ExtButton BtnSelect => tile.Button;

    public void Init(int rarity, int quantity, int used)
    {
        (this.rarity, this.quantity, usedNumber) = (rarity, quantity, used);
        Refresh();
    }

    protected override void Build()
    {
        tile = Kit.Tile(Object, 0, 0, 134, 0, "");
        name = Kit.Words(Object, new Spot(190, 0, 220, 60), "", 30);
    }

    protected override void ShowData()
    {
        // Choosing does not lower the stock, so what lies at the anvil is subtracted here: 5 owned
        // and 2 chosen show x3.
        var available = quantity - usedNumber;
        tile.Show(GeneralSetting.instance.GetElementIcon(rarity), rarity, "x" + NumberText.Of(available));
        tile.IsUsedUp = available <= 0;
        // The panel's Place looks only for room at the anvil, not at the stock, so this lock is
        // what ends the choosing.
        tile.Button.Interactable = available > 0;
        name.Text = GeneralSetting.instance.GetRarityName(rarity, false);
        name.Tint = available > 0 ? KitColors.Text : KitColors.Secondary;
    }
}
