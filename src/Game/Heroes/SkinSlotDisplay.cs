namespace Varrow.Game;

/// <summary>A skin's portrait, with a check while it is worn.</summary>
public sealed class SkinSlotDisplay : PortraitSlot<SkinData>
{
    private Image mImgEquipedMark = null!;

    protected override void Build()
    {
        base.Build();
        mImgEquipedMark = Kit.Check(tile.Face.Object, Side / 2 - 14, Side / 2 - 14);
    }

    protected override void ShowData()
    {
        tile.Show(data!.GetIcon(), data.baseData.rarity);
        mImgEquipedMark.SetActive(data.Equiped);
    }
}
