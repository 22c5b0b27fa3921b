namespace Varrow.Game;

/// <summary>Levels up those who fight: one row each on the first tab, their skills on the second.</summary>
public sealed class UpgradeSkillPanel : MyVarrowBasePanel
{
    public enum UpgradeSkillTab { None = 0, Upgrade = 1, Skill = 2 }

    /// <summary>Of gold and stars.</summary>
    internal const float ChipY = 353;

    public static readonly PanelTemplate<UpgradeSkillPanel> Template = new("UpgradeSkillPanel");

    private const float RowStep = 118;

    private TabView mTabUpgrade = null!, mTabSkill = null!;
    private CurrencyShow mGoldShow = null!;
    private Rows<UpgradeHeroItem> mUpgradeHeroItems = null!;
    private PartyPicture party = null!;
    private UpgradeSkillView mSkillView = null!;
    private UpgradeSkillTab mCurrentTab;

    /// <summary>Does nothing on the open tab, whoever is in focus.</summary>
    /// <param name="pFocusHero">Whose skills are shown; null for those that were shown last.</param>
    public void ChangeTab(UpgradeSkillTab pTab, HeroData? pFocusHero)
    {
        if (pTab == mCurrentTab) return;
        mCurrentTab = pTab;
        if (pFocusHero != null) mSkillView.focusHero(pFocusHero);
        (pTab == UpgradeSkillTab.Upgrade ? mTabUpgrade : mTabSkill).Tab.IsOn = true;
    }

    /// <summary>The first row that can be levelled up, or null.</summary>
    public UpgradeHeroItem? GetUpgradableHero() => mUpgradeHeroItems.Shown.FirstOrDefault(row => row.btnUpgrade.enabledExt);

    protected override void Build()
    {
        window = Kit.Window(Object, width: Kit.NarrowWindow).Says(Localization.ID.P_TITLE_UPGRADE_CHARACTER);
        var root = window.Object;
        // Below the ribbon, and what comes in drifts away beside the number.
        mGoldShow = CurrencyShow.Create(root, window.Chip() with { X = 334, Y = ChipY });
        mGoldShow.Gap = 32;
        Kit.Page(root, window.Page);
        var tabs = Kit.Tabs(root, window.Page, ("icon_upgrade", ""), ("icon_energy", ""));
        mTabUpgrade = tabs[0].Says(Localization.ID.UPGRADE);
        mTabSkill = tabs[1].Says(Localization.ID.SKILL);
        mTabUpgrade.Tab.Changed += isOn => { if (isOn) ChangeTab(UpgradeSkillTab.Upgrade, null); };
        mTabSkill.Tab.Changed += isOn => { if (isOn) ChangeTab(UpgradeSkillTab.Skill, null); };

        // Above the first row there is room for the king's crown.
        var list = window.Page.Inset(new Margins(19, 2, 19, 12));
        party = PartyPicture.Create(mTabUpgrade.Contents, list.Inset(new Margins(4, 0, 4, 8)));
        mUpgradeHeroItems = Kit.Rows(mTabUpgrade.Contents, list, UpgradeHeroItem.Template, padding: new Margins(0, 10, 0, 0));
        mSkillView = Kit.Part<UpgradeSkillView>(mTabSkill.Contents);
    }

    protected override void ShowData()
    {
        var mode = GameData.getInstance().CurrentGameMode();
        var battle = GameManager.instance;
        mGoldShow.Init(mode.getBaseCurrencyId());
        mTabSkill.IsLocked = mode.getTotalEquippedHeroes() == 0;
        var king = mode.getEquippedKingId() < 0 ? null : battle?.getKingById(mode.getEquippedKingId());
        var fighters = mode.getEquippedHeroIds().Select(id => battle?.getHeroById(id)).Prepend(king).OfType<CharacterData>().ToList();
        mUpgradeHeroItems.Show(fighters, (row, unit, i) => row.setData(unit, unit == king, i));
        party.Show([.. fighters.Select(static unit => unit.getHeroData()).OfType<IHeroData>()], party.Object.Rect!.Height - 14 - fighters.Count * RowStep);
    }

    protected override void AfterHiding()
    {
        base.AfterHiding();
        // While all gold was spent at once, the mark on the control bar may have missed the last change.
        UIControlHUD.instance?.upgradeNotification.Check();
    }
}
