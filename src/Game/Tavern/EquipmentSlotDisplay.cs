namespace Varrow.Game;

/// <summary>A gear slot of a hero: what is worn there, and the ways to something better.</summary>
public sealed class EquipmentSlotDisplay : DataView
{
    private const float Side = 156;

    private TileView tile = null!;
    private Label craftBadge = null!;

    public ExtButton BtnSelect => tile.Button;

    /// <summary>Leads to the forge.</summary>
    public ExtButton BtnCraft { get; private set; } = null!;

    /// <summary>Puts on the best that the hero may wear.</summary>
    public ExtButton BtnEquipHigher { get; private set; } = null!;

    /// <summary>Null for a slot without gear.</summary>
    public EquipmentData? data { get; private set; }

    /// <summary>It has something to show.</summary>
    public bool displayable => data != null && data.HasItem() && data.IsUnlocked() && data.GetCurrentRarity() != IDs.RARITY_NULL;

    /// <summary>Nothing but the common piece that everybody has.</summary>
    public bool IsEmpty => !displayable || data!.GetCurrentRarity() == IDs.RARITY_COMMON;

    public void setData(EquipmentData? gear, bool isChosen)
    {
        data = gear;
        tile.IsChosen = isChosen;
        Refresh();
    }

    protected override void Build()
    {
        tile = Kit.Tile(Object, 0, 0, Side, 0, "");
        BtnCraft = Kit.SquareButton(Object, new Spot(0, -93, 84, 62), "icon_hammer");
        craftBadge = Kit.Badge(BtnCraft.Object, 38, 26);
        BtnEquipHigher = Kit.PictureButton(Object, new Spot(71, 65, 76, 76), "can_improve");
        BtnEquipHigher.Object.Add<Hop>();
    }

    protected override void ShowData()
    {
        tile.IsOwned = displayable;
        tile.Button.enabledExt = displayable;
        tile.IsUsedUp = IsEmpty;
        if (displayable) tile.Show(data!.GetIcon(), data.GetCurrentRarity());
        BtnCraft.SetActive(displayable && data!.CanCraftAtleastOne());
        craftBadge.ShowPlate(displayable && data!.CanCraftBetter());
        BtnEquipHigher.SetActive(displayable && data!.CanUpToNextRarity());
    }
}
