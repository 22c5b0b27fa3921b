/*
 * Shows one bonus of a pet as a line of text on a tinted plate, with a lock beside it while the
 * bonus is closed. Show stores the finished text and the state and then asks for a refresh;
 * ShowData paints from those two fields and nothing else. Build prepares two places for the text,
 * and ShowData picks between them each time, so one row can go from locked to open and back.
 */
namespace Varrow.Game;

/// <summary>A bonus of a pet, and the rank that opens it.</summary>
public sealed class PetProperty : DataView
{
    private const float Width = 600, Height = 58;

    private static readonly Color Free = Color.Rgb(0xFFEBC6), Locked = Color.Rgb(0xEAE4EA), LockedText = Color.Rgb(0x746886);

    public static readonly ViewTemplate<PetProperty> Template = new("PetProperty", Width, Height);

    private Image mImgFrame = null!, mImgLocked = null!;
    private Label mTxtInfo = null!;
    private Spot whole, besideLock;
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
        whole = new Spot(0, 0, Width, Height).Inset(22, 0);
        var parts = new Row(whole, 8);
        mImgLocked = Kit.Icon(Object, parts.Last(40), "icon_lock");
        // The row without the 40 units that the lock takes at its end. An open bonus has no lock,
        // so its text may use the whole width.
        besideLock = parts.Rest;
        mTxtInfo = Kit.Words(Object, whole, "", 27);
    }

    protected override void ShowData()
    {
        mTxtInfo.Text = info;
        mTxtInfo.Tint = isUnlocked ? KitColors.Text : LockedText;
        (isUnlocked ? whole : besideLock).ApplyTo(mTxtInfo.Rect);
        mImgFrame.Tint = isUnlocked ? Free : Locked;
        mImgLocked.SetActive(!isUnlocked);
    }
}
