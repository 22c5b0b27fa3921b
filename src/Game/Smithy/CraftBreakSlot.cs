namespace Varrow.Game;

/// <summary>A place at the anvil: for elements of one rarity, or for copies of one gear piece. A click takes one back.</summary>
public sealed class CraftBreakSlot : DataView
{
    private const int None = -1;
    private const float Side = 156;

    private TileView tile = null!;
    private Image free = null!, minus = null!;
    private Label mTxtQuantity = null!;
    private int mMaxNumber;

    /// <summary>Chosen already, but still in the air.</summary>
    private int flying;

    /// <summary>It lies there with others.</summary>
    public WorkingSlots Bench { get; set; } = null!;

    /// <summary>-1 for none, and for elements.</summary>
    public int gearId { get; private set; } = None;

    /// <summary>-1 while it is empty.</summary>
    public int rarity { get; private set; } = None;
    public int quantity { get; private set; }
    public bool unlocked { get; private set; }

    public ExtButton BtnSelect => tile.Button;

    public Sprite? Icon =>
        rarity == None ? null :
        gearId < 0 ? GeneralSetting.instance.GetElementIcon(rarity) :
        GameData.getInstance().equipmentGroup.GetEquipment(gearId)?.GetIcon(rarity);

    /// <param name="max">Written on it. What limits it is the room that all places share.</param>
    public void Init(bool unlocked, int max) => (this.unlocked, mMaxNumber) = (unlocked, max);

    public void Clear() => (gearId, rarity, quantity, flying) = (None, None, 0, 0);

    public void AddMaterialForCrafting(int rarity) => AddMaterialForBreaking(None, rarity);

    public void AddMaterialForBreaking(int gearId, int rarity)
    {
        (this.gearId, this.rarity) = (gearId, rarity);
        quantity++;
    }

    public void ReturnMaterial()
    {
        if (--quantity == 0) gearId = rarity = None;
    }

    /// <summary>What was added last comes flying, and is shown when it has landed.</summary>
    public void CatchFrom(SceneObject from, SceneObject screen)
    {
        flying++;
        ThrownPiece.Throw(screen, Icon, from, Object, () =>
        {
            flying = Math.Max(flying - 1, 0);
            Refresh();
            KitMotion.Jump(tile.Object);
        });
    }

    protected override void Build()
    {
        free = Kit.Icon(Object, new Spot(0, 0, Side, Side), "slot_empty");
        tile = Kit.Tile(Object, 0, 0, Side, 0, "");
        minus = Kit.Icon(tile.Face.Object, new Spot(Side / 2 - 14, Side / 2 - 14, 44, 44), "minus");
        tile.Button.StateChanged += ShowMinus;
        tile.Button.Clicked += () => Bench.onReturned!(this);
        mTxtQuantity = Kit.Pill(Object, 0, -Side / 2, "");
    }

    protected override void ShowData()
    {
        var seen = Math.Max(quantity - flying, 0);
        free.SetActive(unlocked && seen == 0);
        tile.SetActive(!unlocked || seen > 0);
        tile.IsOwned = unlocked;
        tile.Button.Interactable = unlocked && quantity > 0;
        if (seen > 0) tile.Show(Icon, rarity);
        mTxtQuantity.ShowPlate(unlocked);
        mTxtQuantity.Text = $"{NumberText.Of(seen)}/{NumberText.Of(Bench.GetFreeCapacity() > 0 ? mMaxNumber : quantity)}";
        ShowMinus();
    }

    private void ShowMinus() => minus.SetActive(tile.Button.IsHovered && quantity > 0);
}
