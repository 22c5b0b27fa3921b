/*
 * Shows one pet as a square tile that can be pressed, with a mark for being equipped and another
 * for being ready to improve. setData keeps the pet together with the handler for a press, then
 * refreshes; ShowData reads the state of the pet anew. A press hands the current pet to the
 * current handler, so both can be exchanged without subscribing again.
 */
namespace Varrow.Game;

/// <summary>A whole pet in its frame. One that is still missing has a grey frame and all its colours: it should be wanted.</summary>
public sealed class PetSlotDisplay : DataView
{
    private const float Side = 268, MarkSide = 76;

    public static readonly ViewTemplate<PetSlotDisplay> Template = new("PetSlotDisplay", Side, Side);

    private TileView tile = null!;
    private Image mImgEquippedMark = null!, mImgUpgradeableMark = null!;
    private Action<PetData>? mSelect;

    public ExtButton BtnSelect => tile.Button;
    public PetData? petData { get; private set; }

    /// <summary>
    /// Without a pet there is nothing to draw: ShowData takes petData as present.
    /// </summary>
    protected override bool HasData => petData != null;

    public void setData(PetData pet, Action<PetData> select)
    {
        (petData, mSelect) = (pet, select);
        Refresh();
    }

    protected override void Build()
    {
        tile = Kit.Tile(Object, 0, 0, Side, 0, "");
        new Spot(0, 4, 252, 252).ApplyTo(tile.Icon.Rect);
        tile.Button.Clicked += () => mSelect?.Invoke(petData!);
        // The marks sit 268 / 2 - 22 = 112 units from the middle of the tile, one at 112 and its
        // mirror at -112.
        const float corner = Side / 2 - 22;
        mImgEquippedMark = Kit.Check(tile.Face.Object, corner, corner, MarkSide);
        mImgUpgradeableMark = Kit.CanImprove(tile.Face.Object, -corner, corner, MarkSide);
        mImgUpgradeableMark.Object.Add<Hop>();
    }

    protected override void ShowData()
    {
        var pet = petData!;
        tile.Show(pet.GetIcon(), pet.IsUnlocked() ? pet.rarity : IDs.RARITY_COMMON);
        mImgUpgradeableMark.SetActive(pet.CanImprove());
        mImgEquippedMark.SetActive(pet.equiped);
    }
}
