namespace Varrow.Game;

/// <summary>A skin's portrait, with a check while it is worn.</summary>
public sealed class SkinSlotDisplay : DataView
{
    public const float Side = 174;

    private TileView tile = null!;
    private Image mImgEquipedMark = null!;
    private SkinData? mSkinData;
    private Action<SkinData>? mSelect;

    public ExtButton BtnSelect => tile.Button;
    public SkinData? Skin => mSkinData;

    protected override bool HasData => mSkinData != null;

    public void setData(SkinData skin, bool isChosen, Action<SkinData> select)
    {
        (mSkinData, mSelect) = (skin, select);
        tile.IsChosen = isChosen;
        Refresh();
    }

    protected override void Build()
    {
        tile = Kit.Portrait(Object, 0, 0, Side, 0, "");
        tile.Button.Clicked += () => mSelect?.Invoke(mSkinData!);
        mImgEquipedMark = Kit.Check(tile.Face.Object, Side / 2 - 14, Side / 2 - 14);
    }

    protected override void ShowData()
    {
        tile.Show(mSkinData!.GetIcon(), mSkinData.baseData.rarity);
        mImgEquipedMark.SetActive(mSkinData.Equiped);
    }
}
