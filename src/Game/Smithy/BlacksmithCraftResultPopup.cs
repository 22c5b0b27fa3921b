/*
 * Shows the gear that a craft has brought, with its rarity, owner and bonuses. The caller hands
 * the result to setData, which stores it and asks for a refresh; ShowData then fills the widgets
 * that Build made. The jump and the stars follow in AfterShowing.
 */
namespace Varrow.Game;

/// <summary>What came out of the fire. The player has it already.</summary>
public sealed class BlacksmithCraftResultPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<BlacksmithCraftResultPopup> Template = new("BlacksmithCraftResultPopup");

    private PictureView picture = null!;
    private TileView tile = null!;
    private Label mTxtName = null!, mTxtRarity = null!, mTxtBonus = null!;
    private BuildingBlacksmithData.CraftResult? result;

    /// <summary>
    /// ShowData reads the result without a null check and relies on this being false until setData
    /// has been called.
    /// </summary>
    protected override bool HasData => result != null;

    public void setData(BuildingBlacksmithData.CraftResult result)
    {
        this.result = result;
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -18, 840, 720)).Says(Localization.ID.P_TITLE_CRAFTING_RESULT);
        var root = window.Object;
        picture = Kit.Picture(root, new Spot(0, 104, 736, 300), 0);
        tile = Kit.Tile(root, 0, 104, 220, 0, "");
        // The tile only displays the gear here and takes no clicks.
        tile.Button.Interactable = false;
        mTxtName = Kit.Words(root, new Spot(0, -91, 736, 46), "", 42, Align.Center);
        mTxtRarity = Kit.Pill(Kit.Line(root, new Spot(0, -145, 736, 38), 0, Align.Center), 0, 0, "");
        var field = Kit.Field(root, new Spot(0, -258, 736, 144)).Object;
        mTxtBonus = Kit.Words(field, new Spot(0, 0, 700, 124), "", 28, Align.Center);
        mTxtBonus.Tint = KitColors.Gain;
    }

    protected override void ShowData()
    {
        // The gear id must be known to the equipment group, since the lookup is not checked for
        // null.
        var (gear, rarity) = (GameData.getInstance().equipmentGroup.GetEquipment(result!.gearId)!, result.rarity);
        picture.Rarity = rarity;
        tile.Show(gear.GetIcon(rarity), rarity);
        mTxtName.Text = GearTexts.NameWithOwner(gear);
        mTxtRarity.ShowRarity(rarity);
        // Line breaks at the end are cut off so that no empty line is laid out below the bonuses.
        mTxtBonus.Text = gear.GetBonusInfos(rarity).TrimEnd('\n');
    }

    protected override void AfterShowing()
    {
        base.AfterShowing();
        KitMotion.Jump(tile.Object);
        // Without an effects manager the stars are left out and the popup still works.
        UIFXManager.instance?.PlayStarFX(tile.Object);
    }
}
