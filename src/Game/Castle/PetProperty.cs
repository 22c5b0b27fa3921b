namespace Varrow.Game;

/// <summary>A bonus of a pet, and the rank that opens it.</summary>
public sealed class PetProperty : DataView
{
    private const float Width = 600, Height = 58;

    private static readonly Color Free = Color.Rgb(0xFFEBC6), Locked = Color.Rgb(0xEAE4EA), LockedText = Color.Rgb(0x746886);

    public static readonly ViewTemplate<PetProperty> Template = new("PetProperty", Width, Height);

    private Image mImgFrame = null!, mImgLocked = null!;
    private Label mTxtInfo = null!;
    private string info = "";
    private bool isUnlocked;

    public void Show(string pInfo, bool pUnlocked, int pRequiredRank)
    {
        (info, isUnlocked) = (Utils.formatString(Localization.Get(Localization.ID.NAME_RANK), pInfo, pRequiredRank), pUnlocked);
        Refresh();
    }

    protected override void Build()
    {
        mImgFrame = Kit.Round(Object, Spot.Fill(), Free, 18);
        var parts = new Row(new Spot(0, 0, Width, Height).Inset(22, 0), 8);
        mImgLocked = Kit.Icon(Object, parts.Last(40), "icon_lock");
        mTxtInfo = Kit.Words(Object, parts.Rest, "", 27);
    }

    protected override void ShowData()
    {
        mTxtInfo.Text = info;
        mTxtInfo.Tint = isUnlocked ? KitColors.Text : LockedText;
        mImgFrame.Tint = isUnlocked ? Free : Locked;
        mImgLocked.SetActive(!isUnlocked);
    }
}
