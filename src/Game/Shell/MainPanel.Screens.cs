/*
 * Opens the screens and finds them again. An opener pushes the panel of a template on the stack
 * and then hands it its data, so a panel is already on the stack when its content is set. The
 * properties look a panel up by the same template and give null when there is none, so callers
 * must check. The hint is no part of the stack: it has its own field, is made when first needed
 * and is used again after HideHint.
 */
namespace Varrow.Game;

// One function opens each screen, and a property finds it while it lives.
public sealed partial class MainPanel
{
    private HintWidget? mHintWidget;

    public MessagesPopup? MessagesPopup => GetCachedPanel(Game.MessagesPopup.Template);
    public RewardsPopup? RewardsPopup => GetCachedPanel(Game.RewardsPopup.Template);
    public SelectCharacterPanel? SelectCharacterPanel => GetCachedPanel(Game.SelectCharacterPanel.Template);
    public UpgradeSkillPanel? UpgradeSkillPanel => GetCachedPanel(Game.UpgradeSkillPanel.Template);
    public UpgradeSkillDetailPanel? UpgradeSkillDetailPanel => GetCachedPanel(Game.UpgradeSkillDetailPanel.Template);
    public GoHomePanel? GoHomePanel => GetCachedPanel(Game.GoHomePanel.Template);
    public OfflinePopup? OfflinePopup => GetCachedPanel(Game.OfflinePopup.Template);
    public MilestonePopup? MileStonePopup => GetCachedPanel(MilestonePopup.Template);
    /// <summary>
    /// The field can outlast the widget. A dead one counts as null here, so that ShowHint makes a
    /// new one.
    /// </summary>
    public HintWidget? HintWidget => mHintWidget.Exists() ? mHintWidget : null;

    public void ShowMessagePopup(MessagesPopup.Message message) => PushPanelToTop(Game.MessagesPopup.Template).InitMessage(message);
    public void ShowRewardsPopup(List<RewardInfo> rewards) => PushPanelToTop(Game.RewardsPopup.Template).SetRewards(rewards);
    /// <summary>
    /// Wraps the single reward in a list, so both overloads fill the popup in the same way.
    /// </summary>
    public void ShowRewardsPopup(RewardInfo reward) => ShowRewardsPopup([reward]);

    /// <summary>For whoever clicks something locked.</summary>
    /// <param name="milestone">What opens it; nothing is said when there is none.</param>
    public void ShowWhatOpens(MilestoneData? milestone)
    {
        if (milestone != null) ShowMessagePopup(Game.MessagesPopup.CreateNotice(Captions.OpensAt(milestone)));
    }

    public void ShowSelectHeroPanel() => ShowSelectCharacterPanel(false);
    public void ShowSelectKingPanel() => ShowSelectCharacterPanel(true);

    /// <param name="king">Otherwise a hero for a free place.</param>
    public void ShowSelectCharacterPanel(bool king) => PushPanelToTop(Game.SelectCharacterPanel.Template).SetCurrentMode(king);

    /// <summary>
    /// This tab is for no particular hero, hence null; the skill tab below gets the hero whose
    /// skills it shows.
    /// </summary>
    public void showUpgradePanel() => PushPanelToTop(Game.UpgradeSkillPanel.Template).ChangeTab(Game.UpgradeSkillPanel.UpgradeSkillTab.Upgrade, null);
    public void showUpgradeSkillPanel(HeroData hero) => PushPanelToTop(Game.UpgradeSkillPanel.Template).ChangeTab(Game.UpgradeSkillPanel.UpgradeSkillTab.Skill, hero);
    public void showUpgradeSkillDetailPanel(UpgradeSkillButton button) => PushPanelToTop(Game.UpgradeSkillDetailPanel.Template).setData(button);

    public void showGoHomePanel() => PushPanelToTop(Game.GoHomePanel.Template);

    /// <param name="pTarget">Null: in the middle of the screen.</param>
    /// <param name="pBlockInput">Nothing else can be pressed meanwhile.</param>
    public void ShowHint(string pMessage, RectArea? pTarget, Alignment pAlignToTarget, bool pBlockInput)
    {
        var hint = HintWidget ?? Game.HintWidget.Template.Create(Object);
        mHintWidget = hint;
        hint.Show(pMessage, pTarget, pAlignToTarget, pBlockInput);
        hint.SetActive(true);
        hint.Object.MoveToFront();
        hint.Canvas.HasOwnOrder = true;
        // Reckoned once per call, from the front panel or, with none open, from this root. A front
        // panel at order 11 puts the hint at 21.
        hint.Canvas.Order = (TopPanel ?? this).CanvasOrder + OrdersPerPanel;
    }

    /// <summary>
    /// Only switches it off; the widget stays for the next ShowHint.
    /// </summary>
    public void HideHint() => HintWidget?.SetActive(false);
}
