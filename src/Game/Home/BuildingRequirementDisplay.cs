/*
 * Shows one requirement as a plate with the building's picture, its name and needed rank, and a
 * sign for met or missing. BuildingInfoPanel makes the plates once and calls Show again at each
 * refresh of the next rank.
 */
namespace Varrow.Game;

/// <summary>Another building that must have a rank first.</summary>
public sealed class BuildingRequirementDisplay : DataView
{
    private Image mImgIcon = null!, check = null!, missing = null!;
    private Label mTxtDescription = null!;

    /// <param name="required">Null for none: nothing is shown.</param>
    public void Show(BuildingRequirement? required)
    {
        Object.SetActive(required != null);
        if (required == null) return;
        mImgIcon.SetIcon(required.building.GetThumbnail());
        mTxtDescription.Text = Utils.formatString(Localization.Get(Localization.ID.NAME_LEVEL_SHORT), required.building.GetName(), required.levelRequired);
        // Colour and both signs are set on each call, since the same plate may have shown a
        // requirement in the other state before.
        mTxtDescription.Tint = required.IsMet ? Color.White : GeneralSetting.instance.unavailableTextColor;
        check.SetActive(required.IsMet);
        missing.SetActive(!required.IsMet);
    }

    protected override void Build()
    {
        var plate = Kit.PlumPlate(Object, Spot.Fill()).Object;
        mImgIcon = Kit.Icon(plate, new Spot(-122, 0, 50, 50), null);
        mTxtDescription = Kit.Text(plate, new Spot(30, 0, 236, 44), "", 26, Align.Left);
        // Both signs share one spot, and Show leaves exactly one of them active.
        check = Kit.Icon(plate, new Spot(152, 26, 40, 40), "check");
        missing = Kit.Icon(plate, new Spot(152, 26, 40, 40), "missing");
    }
}
