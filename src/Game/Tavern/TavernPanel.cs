/*
 * Lets the player choose a hero from tiles and shows it as a model with a summary and five tabs.
 * SelectHero is where selectedHero changes: it moves the event handlers from the old hero to the
 * new one and refreshes. ShowData then hands the hero to the tiles, the model and, if it is
 * unlocked, the tab contents. Hero events, crystal changes and closing popups lead back to
 * Refresh. ShowData relies on a selected hero, which OnEnable provides before it calls its base.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>The heroes. One stands in the middle; what makes it stronger lies on the tabs beside it.</summary>
public sealed partial class TavernPanel : HostPanel
{
    /// <summary>
    /// The values are indexes into mTabs, so they must follow the order in which Build passes the
    /// tabs to Captions.Tabs.
    /// </summary>
    public enum HeroTab { Item = 0, Rank = 1, Skill = 2, Skin = 3, Stat = 4 }

    private const float FigureScale = 2.3f;

    /// <summary>A little to the left: most hold their weapons far out.</summary>
    private static readonly Vector2 Feet = new(-24, -266);

    public static readonly PanelTemplate<TavernPanel> Template = new("TavernPanel");

    private Rows<HeroSlotDisplay> mHeroButtons = null!;
    private FighterStage mModel = null!;
    private Label rarity = null!;
    private HeroSummary mShortInfo = null!;
    private CurrencyShow mCrystalShow = null!;
    private TabView[] mTabs = null!;
    private Label mItemNotification = null!, mRankNotification = null!;
    private TavernHeroSkill mContentSkill = null!;
    private TavernHeroStat mContentStat = null!;
    private RectArea mLockLayer = null!;

    public HeroData? selectedHero { get; private set; }

    public Tab TabItem => mTabs[(int)HeroTab.Item].Tab;
    public Tab TabRank => mTabs[(int)HeroTab.Rank].Tab;
    public TavernHeroItem TabItemContent { get; private set; } = null!;
    public TavernHeroRank TabRankContent { get; private set; } = null!;
    public SkinsView TabSkinContent { get; private set; } = null!;
    public UpgradeItemPopup? CraftPopup => GetCachedPanel(UpgradeItemPopup.Template);

    private static GameData Data => GameData.getInstance();

    public void SelectHero(HeroData hero)
    {
        // The old hero is released before selectedHero is overwritten; otherwise its events would
        // go on refreshing this panel. Choosing the same hero again is harmless, as its handlers
        // are removed and added once more.
        Follow(selectedHero, false);
        Follow(hero, true);
        selectedHero = hero;
        Refresh();
    }

    public void SwitchRightContent(HeroTab tab) => mTabs[(int)tab].Tab.IsOn = true;

    /// <summary>Null when no tile shows the hero.</summary>
    public HeroSlotDisplay? GetHeroSlot(HeroData hero) => mHeroButtons.Shown.FirstOrDefault(slot => slot.data == hero);

    /// <summary>
    /// Does nothing when no tile shows the hero.
    /// </summary>
    public void FocusToHeroSlot(HeroData hero)
    {
        if (GetHeroSlot(hero) is { } slot) mHeroButtons.BringToTop(slot);
    }

    public void OpenCraftPopup(EquipmentData gear) => ReplacePanel(UpgradeItemPopup.Template).setData(gear);
    public void ShowSkillInfo(SkillData skill) => ReplacePanel(SkillDetailPopup.Template).setData(skill);

    /// <summary>A popup may have changed what is shown below it.</summary>
    public override void OnAnyChildHide(PanelController panel)
    {
        base.OnAnyChildHide(panel);
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Window(Object);
        var root = window.Object;
        var list = new Spot(-613, -27, 418, 822);
        Kit.Field(root, list);
        mHeroButtons = Kit.Tiles(root, list.Inset(5, 7), HeroSlotDisplay.Template);
        mModel = FighterStage.Create(root, new Spot(-100, 64, 560, 640), FigureScale, Feet);
        rarity = Kit.Pill(root, -352, -214, "", grows: Align.Right);
        mShortInfo = Kit.Part<HeroSummary>(root, new Spot(-100, -355, 560, 164));
        mCrystalShow = CurrencyShow.Create(root, window.Chip());

        var page = new Spot(512, -94, 624, 688);
        Kit.Page(root, page);
        mTabs = Captions.Tabs(root, page, ("icon_sword", Localization.ID.ITEMS), ("icon_rank", Localization.ID.RANK), ("icon_skill", Localization.ID.SKILL),
            ("icon_skins", Localization.ID.SKIN), ("icon_stats", Localization.ID.STATS));
        mItemNotification = Kit.Badge(mTabs[(int)HeroTab.Item]);
        mRankNotification = Kit.Badge(mTabs[(int)HeroTab.Rank]);
        BuildContents(page);
        // Made after the tabs so that it lies above them. It spans y -442 to 344 while the page
        // ends at 250, so it also covers a strip of 94 above the page.
        mLockLayer = Kit.LockCover(root, new Spot(512, -49, 632, 786), out var reason);
        reason.Says(Localization.ID.HERO_COMES_WITH_CARD);
        // Other currencies are ignored here: crystals are the one this panel displays.
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == IDs.CURRENCY_CRYSTAL) Refresh(); });
        Watch<BuildingRankUpEvent>();
        Watch<EquipmentArchivedEvent>();
        Watch<CharacterUnlockedEvent>();
        Watch<ReadyForRankUpEvent>();
        Watch<UnlockSkinEvent>(OnSkinUnlocked);
    }

    protected override void ShowData()
    {
        var heroes = Data.heroesGroup.GetHeroes(true, false);
        var hero = selectedHero!;
        window!.Says(Localization.ID.P_TITLE_TAVERN, Data.buildingGroup.tavernData);
        mCrystalShow.Init(IDs.CURRENCY_CRYSTAL);
        // Compares each hero with the selected one to mark its tile, and gives the tile SelectHero
        // as its way back to this panel.
        mHeroButtons.Show(heroes, (tile, who, _) => tile.setData(who, who == hero, SelectHero));
        ShowModel();
        rarity.ShowRarity(hero.rarity);
        rarity.ShowPlate(hero.isUnlocked());
        mShortInfo.setData(hero);

        mLockLayer.Object.SetActive(!hero.isUnlocked());
        // The badges need an unlocked hero, since the lock layer covers the tabs of a locked one.
        // The gear badge stands for two things, a possible evolution or better gear.
        mItemNotification.ShowPlate(hero.isUnlocked() && (hero.CanEvolve() || hero.CanImproveGear()));
        mRankNotification.ShowPlate(hero.isUnlocked() && hero.CanRankUp());
        // For a locked hero the contents are left as they were, so beneath the cover they may
        // still hold the hero shown before.
        if (!hero.isUnlocked()) return;
        TabItemContent.setData(hero);
        TabRankContent.setData(hero);
        mContentSkill.setData(hero);
        TabSkinContent.setData(hero, hero.GetSkins(), FigureOf(hero));
        mContentStat.setData(hero);
    }

    /// <summary>Opens on the hero who was shown last, unless there was none or a locked one.</summary>
    protected override void OnEnable()
    {
        // The comparison with true also catches null. The hero list must not be empty, as its
        // first entry is taken without a check.
        if (selectedHero?.isUnlocked() != true) SelectHero(Data.heroesGroup.GetHeroes(true, false)[0]);
        base.OnEnable();
    }

    protected override void OnDestroy()
    {
        // The heroes belong to the game data and outlive this panel, so their events must let go
        // of it.
        Follow(selectedHero, false);
        base.OnDestroy();
    }

    private static SkeletonData? FigureOf(HeroData hero) => GeneralSetting.instance.GetHeroAnimationAsset(hero.getId());

    private void BuildContents(Spot page)
    {
        Kit.Watermark(mTabs[(int)HeroTab.Skin].Contents, new Spot(page.X + 130, page.Y - 190, 300, 300), "icon_skins");
        TabItemContent = Kit.Part<TavernHeroItem>(mTabs[(int)HeroTab.Item].Contents);
        TabItemContent.onCraft = OpenCraftPopup;
        TabRankContent = Kit.Part<TavernHeroRank>(mTabs[(int)HeroTab.Rank].Contents);
        mContentSkill = Kit.Part<TavernHeroSkill>(mTabs[(int)HeroTab.Skill].Contents);
        mContentSkill.onSelected = ShowSkillInfo;
        TabSkinContent = Kit.Part<SkinsView>(mTabs[(int)HeroTab.Skin].Contents, page);
        TabSkinContent.onTriedOn = ShowModel;
        mContentStat = Kit.Part<TavernHeroStat>(mTabs[(int)HeroTab.Stat].Contents);
    }

    /// <summary>
    /// The skin comes from the skins tab and not from the hero, so one that is only tried on
    /// appears too. That tab calls this method directly through onTriedOn, without a full refresh.
    /// BuildContents must have run before.
    /// </summary>
    private void ShowModel() => mModel.Show(selectedHero!, FigureOf(selectedHero!), TabSkinContent.GetShownSkin(selectedHero!), selectedHero!.isUnlocked());

    /// <summary>Whatever changes about the hero is shown, and what makes it stronger is celebrated.</summary>
    private void Follow(HeroData? hero, bool isOn)
    {
        if (hero == null) return;
        // Removing a handler that was never added does nothing, so clearing first keeps one
        // subscription per event, even after Follow(hero, true) runs twice. A handler added below
        // needs its counterpart here, or it stays on the old hero.
        hero.onCollectedChanged -= Refresh;
        hero.onSkinChanged -= Refresh;
        hero.onEquipmentChanged -= ShowNewGear;
        hero.onRankChanged -= Celebrate;
        hero.onRarityChanged -= Celebrate;
        if (!isOn) return;
        hero.onCollectedChanged += Refresh;
        hero.onSkinChanged += Refresh;
        hero.onEquipmentChanged += ShowNewGear;
        hero.onRankChanged += Celebrate;
        hero.onRarityChanged += Celebrate;
    }

    private void OnSkinUnlocked(UnlockSkinEvent e)
    {
        // The lookup by hero and skin id gives null for another hero's skin, so the model lights
        // up only when the new skin is for the hero on show.
        if (e.skinType == SkinType.HeroSkin && Data.skinGroup.GetHeroSkin(selectedHero!.getId(), e.id) != null) mModel.HighLightModel();
    }

    private void ShowNewGear()
    {
        // Refreshing hands the hero to the model again, so the cheer starts from its new state.
        // Celebrate keeps the same order.
        Refresh();
        mModel.Cheer();
    }

    private void Celebrate()
    {
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_LEVEL_UP, false);
        Refresh();
        mModel.HighLightModel();
    }
}
