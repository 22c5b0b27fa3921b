using Varrow.Engine;

namespace Varrow.Game;

/// <summary>What a skill does, what its next level adds, and the button that learns it.</summary>
public sealed class UpgradeSkillDetailPanel : MyVarrowBasePanel
{
    private static readonly Color Active = Color.Rgb(0xFFB25A), Passive = Color.Rgb(0x6FE0D2);

    public static readonly PanelTemplate<UpgradeSkillDetailPanel> Template = new("UpgradeSkillDetailPanel", panel => panel.Build());

    private Image icon = null!;
    private ExtButton disc = null!;
    private Label txtStatView = null!, txtName = null!, txtSkillType = null!, txtDescription = null!;
    private UpgradeSkillButton? mSkillButton;

    public ExtButton btnUpgrade { get; private set; } = null!;

    public void setData(UpgradeSkillButton pButton)
    {
        mSkillButton = pButton;
        if (pButton.getData() is not { } skill) return;
        icon.Sprite = skill.GetIcon();
        icon.Material = skill.IsUnlockInGame() ? null : GeneralSetting.instance.greyMat;
        txtName.Text = skill.GetName();
        txtSkillType.Text = Localization.Get(skill.isActiveType() ? Localization.SKILL_ACTIVE : Localization.SKILL_PASSIVE).ToUpperInvariant();
        txtSkillType.Tint = skill.isActiveType() ? Active : Passive;
        txtDescription.Text = skill.IsUnlock() ? skill.GetBonusDescription(true, true) : skill.GetBonusDescription(1, false);
        txtStatView.Text = skill.IsMaxLevel() ? "MAX" : $"{SaveText.Of(skill.getLevel())}/{SaveText.Of(skill.getMaxLevel())}";
        txtStatView.Tint = skill.IsMaxLevel() ? KitColors.Yellow : Color.White;
        btnUpgrade.enabledExt = skill.CanUpgrade();
    }

    private void onBtnUpgradeClick()
    {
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
        disc = Kit.Disc(root, -246, 152, 156, Color.White, "");
        disc.Interactable = false;
        icon = Kit.Icon(disc.Object, Spot.Fill(), "");
        icon.Enabled = true;
        txtName = Kit.Words(root, new Spot(82, 188, 440, 52), "", 42);
        txtSkillType = Kit.Pill(root, -68, 121, "");
        txtStatView = Kit.Pill(root, 71, 121, "");
        Kit.Field(root, new Spot(0, -43, 708, 190));
        txtDescription = Kit.Paragraph(root, new Spot(0, -43, 668, 160), "", 30, Align.Center);
        btnUpgrade = Kit.Button(root, new Spot(0, -210, 400, 104), "", ButtonColor.Green);
        LocalizedLabel.Put(btnUpgrade.label!, Localization.ID.UPGRADE);
        btnUpgrade.Clicked += onBtnUpgradeClick;
    }
}
