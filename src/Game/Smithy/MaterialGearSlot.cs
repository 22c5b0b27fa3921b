/*
 * A list item that is filled anew for whatever index it is given. OnCreate finds the panel above
 * it, UpdateContent fetches the copy for the index from there, and a click hands the item back to
 * the panel if a piece can be spared. How many are in use is asked of the panel each time, not
 * stored here.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>The copies of a gear piece that can be broken up. A click puts one at the anvil.</summary>
public sealed class MaterialGearSlot : OptimizedScrollItem
{
    private const float Side = 174;

    public static readonly Template<MaterialGearSlot> Template = new("MaterialGearSlot", (_, slot) => slot.Build()) { Size = new Vector2(Side), StartsInactive = true };

    private TileView tile = null!;
    private Image mImgEquipped = null!;
    private BlacksmithPanel panel = null!;

    public EquipmentRarityCopy? CopyData { get; private set; }
    public int GearId => CopyData?.gearId ?? -1;
    public int Rarity => CopyData?.rarity ?? IDs.RARITY_NULL;
    public ExtButton BtnSelect => tile.Button;

    /// <summary>At the anvil.</summary>
    public int UsedNumber => panel.GetUsageOfGear(GearId, Rarity);

    /// <summary>What a hero wears stays on him.</summary>
    public bool CanSelect => Available > (CopyData?.equipped == true ? 1 : 0);

    private int Available => (CopyData?.stock ?? 0) - UsedNumber;

    public override void UpdateContent(int pIndex)
    {
        base.UpdateContent(pIndex);
        CopyData = panel.GetEquipmenCopytData(pIndex);
        // An index past the end of the list has no copy: the tile is hidden and the rest is
        // skipped.
        tile.SetActive(CopyData != null);
        if (CopyData is not { } copy) return;
        var icon = GameData.getInstance().equipmentGroup.GetEquipment(copy.gearId)?.GetIcon(copy.rarity);
        tile.Show(icon, copy.rarity, "x" + NumberText.Of(Available));
        tile.IsUsedUp = Available <= 0;
        // This is looser than CanSelect. With 3 in stock, one of them worn, and 2 at the anvil, 1
        // is left: the button still takes the click, and Select answers with a shake.
        tile.Button.Interactable = Available > 0;
        mImgEquipped.SetActive(copy.equipped);
        // The content can change under a resting mouse without a change of the button's state, so
        // the heading is renewed from here too.
        if (BtnSelect.IsHovered) panel.ShowWhoseGear();
    }

    protected override void OnCreate() => panel = Object.GetAbove<BlacksmithPanel>()!;

    private void Build()
    {
        tile = Kit.Tile(Object, 0, 0, Side, 0, "");
        mImgEquipped = Kit.Icon(tile.Face.Object, new Spot(-Side / 2 + 26, Side / 2 - 24, 48, 48), "icon_worn");
        tile.Button.StateChanged += () => panel.ShowWhoseGear();
        tile.Button.Clicked += Select;
    }

    private void Select()
    {
        if (CanSelect) panel.SelectMaterialToBreak(this);
        else KitMotion.Shake(tile.Face);
    }
}
