/*
 * Shows the skill behind one UpgradeSkillButton and levels it up on request. setData() takes that
 * button, reads its skill and fills the labels; the panel keeps the button, not the skill. A click
 * on btnUpgrade asks the skill to level up, and on success both views show it and setData() runs
 * again, so that the texts and the button state follow the new level.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>What a skill does, what its next level adds, and the button that learns it.</summary>
public sealed class UpgradeSkillDetailPanel : MyVarrowBasePanel
{
    public static readonly PanelTemplate<UpgradeSkillDetailPanel> Template = new("UpgradeSkillDetailPanel", panel => panel.Build());

    private Image icon = null!;
    private ExtButton disc = null!;
    private Label txtStatView = null!, txtName = null!, txtSkillType = null!, txtDescription = null!;
    private UpgradeSkillButton? mSkillButton;

    public ExtButton btnUpgrade { get; private set; } = null!;

    public void setData(UpgradeSkillButton pButton)
    {
        mSkillButton = pButton;
        // A button without a skill is remembered all the same, and the former texts stay; a click
        // then does nothing, as there is nothing to level up.
        if (pButton.getData() is not { } skill) return;
        icon.Sprite = skill.GetIcon();
        // The colour depends on IsUnlockInGame() but the description below on IsUnlock(), so one
        // may change without the other.
        icon.Material = skill.IsUnlockInGame() ? null : GeneralSetting.instance.greyMat;
        txtName.Text = skill.GetName();
        txtSkillType.Text = Localization.Get(skill.isActiveType() ? Localization.SKILL_ACTIVE : Localization.SKILL_PASSIVE).ToUpperInvariant();
        Kit.PaintPill(txtSkillType, skill.isActiveType() ? "orange" : "teal");
        txtDescription.Text = skill.IsUnlock() ? skill.GetBonusDescription(true, true) : skill.GetBonusDescription(1, false);
        UpgradeSkillButton.WriteLevel(txtStatView, skill);
        btnUpgrade.enabledExt = skill.CanUpgrade();
    }

    private void onBtnUpgradeClick()
    {
        // One test covers a missing button, a button without a skill and a refused levelUp(),
        // since null is not true either.
        if (mSkillButton?.getData()?.levelUp() != true) return;
        KitMotion.Jump(disc.Object);
        mSkillButton.ShowLevelUp();
        setData(mSkillButton);
    }

    private void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -10, 800, 640), "");
        var root = window.Object;
        btnBack = window.Close;
        LocalizedLabel.Put(window.Title, Localization.ID.P_TITLE_UPGRADE_SKILL);
        Kit.Field(root, new Spot(0, 142, 700, 186));
        disc = Kit.Disc(root, -246, 142, 156, Color.White, "");
        // The disc only backs the icon and takes no clicks; onBtnUpgradeClick() makes it jump, and
        // the icon below it goes along.
        disc.Interactable = false;
        icon = Kit.Icon(disc.Object, Spot.Fill(), "");
        icon.Enabled = true;
        txtName = Kit.Words(root, new Spot(100, 178, 476, 52), "", 42);
        var pills = Kit.Area(root, new Spot(100, 111, 476, 38), "Pills").Object;
        pills.Add<RowLayout>(l => (l.Spacing, l.Align) = (14, Align.Left));
        txtSkillType = Kit.Pill(pills, 0, 0, "");
        txtStatView = Kit.Pill(pills, 0, 0, "");
        txtDescription = Kit.Paragraph(root, new Spot(0, -55, 668, 170), "", 30, Align.Left);
        btnUpgrade = Kit.Button(root, new Spot(0, -220, 400, 104), "", ButtonColor.Green);
        LocalizedLabel.Put(btnUpgrade.label!, Localization.ID.UPGRADE);
        btnUpgrade.Clicked += onBtnUpgradeClick;
    }
}
