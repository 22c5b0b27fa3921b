/*
 * Shows one skill's icon, name, kind and description in a popup, for reading only. setData must be
 * given the skill, which it keeps before it refreshes; Build lays out the empty window and
 * ShowData fills it.
 */
namespace Varrow.Game;

/// <summary>Tells what a skill does. It is levelled elsewhere.</summary>
public sealed class SkillDetailPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<SkillDetailPopup> Template = new("SkillDetailPopup");

    private Image mImgImcon = null!;
    private Label mTxtName = null!, mTxtType = null!, mTxtDescription = null!;
    private SkillData? mSkill;

    /// <summary>
    /// ShowData uses mSkill unchecked and relies on this being false until a skill is set.
    /// </summary>
    protected override bool HasData => mSkill != null;

    public void setData(SkillData skill)
    {
        mSkill = skill;
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -20, 800, 480)).Says(Localization.ID.P_TITLE_SKILL_INFO);
        var root = window.Object;
        var disc = Kit.Disc(root, -240, -16, 156, Color.White, "");
        // The disc is only a frame for the icon, so it must not answer to presses.
        disc.Interactable = false;
        mImgImcon = Kit.Icon(disc.Object, Spot.Fill(), "");
        mTxtName = Kit.Words(root, new Spot(115, 115, 450, 52), "", 42);
        mTxtType = Kit.Pill(Kit.Line(root, new Spot(115, 61, 450, 38), 0), 0, 0, "");
        Kit.Round(root, new Spot(115, 27, 450, 5), KitColors.Tan, 2);
        mTxtDescription = Kit.Paragraph(root, new Spot(115, -90, 450, 200), "", 27, Align.Left);
    }

    protected override void ShowData()
    {
        mImgImcon.SetIcon(mSkill!.GetIcon());
        mTxtName.Text = mSkill.GetName().ToUpperInvariant();
        mTxtType.ShowKind(mSkill);
        mTxtDescription.Text = mSkill.GetBonusDescription(true, true);
    }
}
