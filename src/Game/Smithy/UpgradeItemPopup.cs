namespace Varrow.Game;

/// <summary>Crafts a gear piece of the next rarity. Nothing is forged in it yet.</summary>
public sealed class UpgradeItemPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<UpgradeItemPopup> Template = new("UpgradeItemPopup");

    private EquipmentData? mGear;

    protected override bool HasData => mGear != null;

    public void setData(EquipmentData gear)
    {
        mGear = gear;
        Refresh();
    }
}
