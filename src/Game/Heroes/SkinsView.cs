namespace Varrow.Game;

/// <summary>The skins of a hero, a king or a pet, row by row. Below the row of the chosen one a board opens; a second click closes it.</summary>
public sealed class SkinsView : DataView
{
    private Rows<SkinsRow> mSkinRows = null!;
    private SkinInfoBoard mRectInfoBoard = null!;
    private ISkinOwner? mOwner;
    private List<SkinData> mSkins = [];
    private SkinData? mSelectedSkin;

    /// <summary>Another skin is looked at, or none any more.</summary>
    public Action? onTriedOn { get; set; }

    protected override bool HasData => mOwner != null;

    /// <param name="figure">Skins that it lacks are left out.</param>
    public void setData(ISkinOwner owner, List<SkinData>? skins, SkeletonData? figure)
    {
        if (owner != mOwner) mSelectedSkin = null;
        mOwner = owner;
        mSkins = skins?.FindAll(skin => figure?.HasSkin(skin.baseData.skinId) == true) ?? [];
        Refresh();
    }

    /// <summary>The skin in which the player looks at an owner: the chosen one, else the one that is worn.</summary>
    public SkinData? GetShownSkin(ISkinOwner owner) => owner == mOwner && mSelectedSkin != null ? mSelectedSkin : owner.GetEquipedSkin();

    public void ShowSkinInfo(SkinData skin)
    {
        mSelectedSkin = skin == mSelectedSkin ? null : skin;
        onTriedOn?.Invoke();
        Refresh();
    }

    protected override void Build()
    {
        var page = Object.Rect!.Size;
        mSkinRows = Kit.Rows(Object, new Spot(0, 0, page.X - 32, page.Y - 12), SkinsRow.Template, 16, new Margins(0, 18, 0, 4));
        mRectInfoBoard = Kit.Part<SkinInfoBoard>(mSkinRows.List.Content!.Object, new Spot(0, 0, 0, 0));
    }

    protected override void ShowData()
    {
        mSkinRows.Show(mSkins.Chunk(SkinsRow.Capacity), (row, skins, _) => row.setData(skins, mSelectedSkin, ShowSkinInfo));
        foreach (var row in mSkinRows.Shown)
        {
            if (row.PlaceOf(mSelectedSkin) is not { } place) continue;
            mRectInfoBoard.setData(mOwner!, mSelectedSkin!);
            mRectInfoBoard.OpenBelow(row.Object, place);
            return;
        }
        mRectInfoBoard.Close();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (mSelectedSkin != null) ShowSkinInfo(mSelectedSkin);
    }
}
