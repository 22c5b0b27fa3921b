/*
 * Explains one skill in a popup and lets the player level it up there. UpgradeSkillButton opens it
 * when a tap did not level the skill up, and setData takes that button as the source of the skill.
 * ShowData then fills the widgets made in Build, and WhatIsMissing gives the reason when the
 * button is grey. A successful click shows its effect both here and on the button in the tree.
 */
namespace Varrow.Game;

/// <summary>What a skill does, what its next level adds, and the button that learns it.</summary>
public sealed class UpgradeSkillDetailPanel : MyVarrowBasePanel
{
    public static readonly PanelTemplate<UpgradeSkillDetailPanel> Template = new("UpgradeSkillDetailPanel");

    private Image icon = null!;
    private ExtButton disc = null!;
    private Label txtStatView = null!, txtName = null!, txtSkillType = null!, txtDescription = null!, txtMissing = null!;
    /// <summary>
    /// The button is kept rather than its skill, so each read gets the skill that the button holds
    /// at that moment.
    /// </summary>
    private UpgradeSkillButton? mSkillButton;

    public ExtButton btnUpgrade { get; private set; } = null!;

    protected override bool HasData => mSkillButton?.getData() != null;

    public void setData(UpgradeSkillButton pButton)
    {
        mSkillButton = pButton;
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -10, 800, 696)).Says(Localization.ID.P_TITLE_UPGRADE_SKILL);
        var root = window.Object;
        var places = new Column(window.Content.Inset(4, 10), 20);
        var head = places.Next(186);
        Kit.Field(root, head);
        var parts = new Row(head.Inset(26, 15), 30);
        disc = Kit.Disc(root, parts.Next(156), Color.White, "");
        disc.Interactable = false;
        icon = Kit.Icon(disc.Object, Spot.Fill(), "");
        var words = new Column(parts.Rest.Inset(0, 16), 15);
        txtName = Kit.Words(root, words.Next(52), "", 42);
        var pills = Kit.Line(root, words.Next(38), 14);
        txtSkillType = Kit.Pill(pills, 0, 0, "");
        txtStatView = Kit.Pill(pills, 0, 0, "");

        txtDescription = Kit.Paragraph(root, places.Next(170).Inset(16, 0), "", 30, Align.Left);
        // Not a BuyButtonTMP, whose constructor sets the rest and Costs by itself, so both are set
        // here: 0.3 seconds from a click to the next press keep a double click from paying twice.
        btnUpgrade = Kit.Button(root, places.Last(104) with { Width = 400 }, color: ButtonColor.Green).Says(Localization.ID.UPGRADE);
        (btnUpgrade.RestSeconds, btnUpgrade.Costs) = (BuyButtonTMP.SecondsBetweenPurchases, true);      // a star
        btnUpgrade.Clicked += onBtnUpgradeClick;
        txtMissing = Kit.Words(root, places.Rest, "", 26, Align.Center);
        txtMissing.Tint = KitColors.Secondary;
        Watch<CharacterSkillUpgrade>();
    }

    protected override void ShowData()
    {
        var skill = mSkillButton!.getData()!;
        icon.SetIcon(skill.GetIcon());
        // Unlike in the tree, a skill at level 0 has its colours here as soon as it can be learnt.
        icon.Material = skill.IsUnlockInGame() ? null : GeneralSetting.instance.greyMat;
        txtName.Text = skill.GetName();
        txtSkillType.ShowKind(skill);
        txtDescription.Text = skill.GetBonusDescription(true, true);
        UpgradeSkillButton.WriteLevel(txtStatView, skill);
        btnUpgrade.enabledExt = skill.CanUpgrade();
        txtMissing.Text = WhatIsMissing(skill);
    }

    /// <summary>What a grey button waits for.</summary>
    private static string WhatIsMissing(SkillData skill)
    {
        // The order of the tests decides the text. Rank comes before the required skill, and stars
        // are named only when both are met: a skill at level 2 of 5 that is open but cannot be
        // upgraded gets the text about stars.
        if (skill.CanUpgrade() || skill.IsMaxLevel()) return "";
        if (!skill.IsUnlock()) return Utils.formatString(Localization.Get(Localization.ID.SKILL_NEEDS_RANK), skill.baseData.rankRequirement, skill.GetOwner()!.rank);
        return skill.IsUnlockInGame() ? Localization.Get(Localization.ID.SKILL_STARS)
            : Utils.formatString(Localization.Get(Localization.ID.SKILL_NEEDS_SKILL), skill.getRequiredSkill()!.GetName());
    }

    private void onBtnUpgradeClick()
    {
        // Comparing with true covers a missing button, a missing skill and a refused level-up in
        // one test.
        if (mSkillButton?.getData()?.levelUp() != true) return;
        KitMotion.Jump(disc.Object);
        mSkillButton.ShowLevelUp();
    }
}
