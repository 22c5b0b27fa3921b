namespace Varrow.Game;

/// <summary>Something that is always on sale.</summary>
public sealed class ShopItemNormalPack : ShopItemPack<NormalPackData>
{
    public static readonly ViewTemplate<ShopItemNormalPack> Template = new("ShopItemNormalPack", Width, Height);

    private Label mTxtNote = null!;

    protected override void Build()
    {
        var places = BuildCard(Width, Height);
        mTxtNote = Kit.Words(Face, places.Last(56), "", 46, Align.Center);
        BuildPicture(places.Rest, 220);
    }

    protected override void ShowData()
    {
        base.ShowData();
        mImgItemIcon.SetIcon(mData!.GetIcon());
        if (mData.GetMainReward() is not { } main) return;
        mTxtNote.Text = main.amount > 1 ? NumberText.Of(main.amount) : "";
        if (RewardText.NeedOf(main) is { Length: > 0 } need) mTxtMissing.Text = need;
    }
}
