/*
 * Switches between a list of fighters and a view of their skills, both built once. ChangeTab()
 * records the open tab, and Refresh() shows the matching part and fills it from the current game
 * mode. Rows are made when they are needed, kept in mUpgradeHeroItems and filled again from the
 * top on each refresh. Clicks on the tabs and calls from other code meet in ChangeTab(), whose
 * first check stops the one from setting off the other again.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Levels up those who fight: one row each on the first tab, their skills on the second.</summary>
public sealed class UpgradeSkillPanel : MyVarrowBasePanel
{
    public enum UpgradeSkillTab { None = 0, Upgrade = 1, Skill = 2 }

    public static readonly PanelTemplate<UpgradeSkillPanel> Template = new("UpgradeSkillPanel", panel => panel.Build());

    private readonly List<UpgradeHeroItem> mUpgradeHeroItems = [];
    private TabView mTabUpgrade = null!, mTabSkill = null!;
    private CurrencyShow mGoldShow = null!;
    private ScrollView mScrollView = null!;
    private UpgradeSkillView mSkillView = null!;
    private UpgradeSkillTab mCurrentTab;

    /// <summary>Does nothing on the open tab, whoever is in focus.</summary>
    /// <param name="pFocusHero">Whose skills are shown; null for the first hero's.</param>
    public void ChangeTab(UpgradeSkillTab pTab, HeroData? pFocusHero)
    {
        if (pTab == mCurrentTab) return;
        // Set before the tab is turned on, because that raises Changed, whose handler calls
        // ChangeTab() again without a hero. The check above then ends the inner call, and
        // pFocusHero is not lost.
        mCurrentTab = pTab;
        (pTab == UpgradeSkillTab.Upgrade ? mTabUpgrade : mTabSkill).Tab.IsOn = true;
        Bind();
        if (pTab == UpgradeSkillTab.Skill) mSkillView.focusHero(pFocusHero);
    }

    public void Refresh()
    {
        var mode = GameData.getInstance().CurrentGameMode();
        mGoldShow.Init(mode.getBaseCurrencyId());
        // The skill tab has nobody to show until a hero is equipped; a king alone does not open
        // it.
        mTabSkill.IsLocked = mode.getTotalEquippedHeroes() == 0;
        // Until a tab has been opened, only the currency and the lock are brought up to date.
        if (mCurrentTab == UpgradeSkillTab.None) return;
        var isSkill = mCurrentTab == UpgradeSkillTab.Skill;
        mScrollView.Object.SetActive(!isSkill);
        mSkillView.Object.SetActive(isSkill);
        if (isSkill) mSkillView.refreshUI();
        else RefreshRows(mode);
    }

    /// <summary>The first row that can be levelled up, or null.</summary>
    public UpgradeHeroItem? GetUpgradableHero() => mUpgradeHeroItems.Find(row => row.Object.IsActive && row.btnUpgrade.enabledExt);

    protected override void ShowData() => Refresh();

    protected override void AfterHiding()
    {
        base.AfterHiding();
        // While all gold was spent at once, the mark on the control bar may have missed the last change.
        UIControlHUD.instance?.upgradeNotification.Check();
    }

    private void RefreshRows(GameModeData mode)
    {
        var battle = GameManager.instance;
        var count = 0;
        // The king goes first and so gets the top row; a negative id means that there is none.
        if (mode.getEquippedKingId() >= 0) Show(battle?.getKingById(mode.getEquippedKingId()), true);
        foreach (var id in mode.getEquippedHeroIds()) Show(battle?.getHeroById(id), false);
        // With 5 rows made and 3 units shown, rows 3 and 4 are switched off but stay in the list
        // for later use.
        for (var i = count; i < mUpgradeHeroItems.Count; i++) mUpgradeHeroItems[i].Object.SetActive(false);

        void Show(CharacterData? unit, bool isKing)
        {
            // A unit that is not found, or a missing GameManager, takes no row; count stands
            // still, so no gap is left.
            if (unit == null) return;
            // count grows by one at a time and is never beyond the end of the list, so one new row
            // is enough.
            if (count == mUpgradeHeroItems.Count) mUpgradeHeroItems.Add(UpgradeHeroItem.Template.Create(mScrollView.Content!.Object));
            var row = mUpgradeHeroItems[count];
            // The row gets its index before count moves on, so after the last unit count is the
            // number of rows in use.
            row.setData(unit, isKing, count++);
            row.Object.SetActive(true);
        }
    }

    private void Build()
    {
        window = Kit.Window(Object, "", Kit.NarrowWindow);
        var root = window.Object;
        btnBack = window.Close;
        LocalizedLabel.Put(window.Title, Localization.ID.P_TITLE_UPGRADE_CHARACTER);
        mGoldShow = CurrencyShow.Create(root, new Spot(334, 373, 232, 54));
        var page = new Spot(0, Kit.PageY, Kit.NarrowWindow - 72, Kit.PageHeight);
        Kit.Page(root, page);
        var tabs = Kit.Tabs(root, page, ("icon_upgrade", ""), ("icon_energy", ""));
        (mTabUpgrade, mTabSkill) = (tabs[0], tabs[1]);
        LocalizedLabel.Put(mTabUpgrade.Label, Localization.ID.UPGRADE);
        LocalizedLabel.Put(mTabSkill.Label, Localization.ID.SKILL);
        // The tab that goes off is ignored, so a switch is handled once. A click names no hero,
        // unlike a direct call to ChangeTab().
        mTabUpgrade.Tab.Changed += isOn => { if (isOn) ChangeTab(UpgradeSkillTab.Upgrade, null); };
        mTabSkill.Tab.Changed += isOn => { if (isOn) ChangeTab(UpgradeSkillTab.Skill, null); };
        // Above the first row there is room for the king's crown.
        mScrollView = Kit.List(root, new Spot(0, Kit.PageY + 5, 1230, 714));
        mScrollView.Content!.Object.Get<ColumnLayout>()!.Padding = new Margins(0, 10, 0, 0);
        mSkillView = UpgradeSkillView.Create(root);
        // Stays off until Refresh() finds the skill tab open.
        mSkillView.Object.SetActive(false);
    }
}
