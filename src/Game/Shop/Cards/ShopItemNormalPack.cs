/*
 * Shows a pack with a large picture and, under it, the amount of its main reward; the base class
 * does the rest, including the purchase.
 */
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
        // An amount of 1 is left out, and the text is cleared in case an earlier pack had set it.
        mTxtNote.Text = mData.GetMainReward() is { amount: > 1 } main ? NumberText.Of(main.amount) : "";
        ShowNeed();
    }
}
