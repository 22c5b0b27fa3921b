/*
 * Hosts the lab's window: two grids of slots, a page of statistics, the purse and two total
 * figures. The grids and their boards only report wishes, and this panel turns them into popups.
 * Filling a slot goes through StartRolling, the brewing panel and ShowRollPopup; a roll from the
 * board skips the brewing and goes straight to a popup. When a child panel hides, everything is
 * refreshed from the game data.
 */
namespace Varrow.Game;

/// <summary>The magic lab: holy drops become artifacts, whose bonuses outlast every journey.</summary>
public sealed partial class ArtifactPanel : HostPanel
{
    /// <summary>
    /// The values are positions in mTabs, and the first two also in mGrids, so order here and in
    /// Build must agree.
    /// </summary>
    public enum ArtifactTab { Normal = 0, Mythical = 1, Total = 2 }

    public static readonly PanelTemplate<ArtifactPanel> Template = new("ArtifactPanel");

    private CurrencyShow mCurrencyShow = null!;
    private Label mTxtTotalQP = null!, mTxtMaxQPArtifact = null!;
    private TabView[] mTabs = null!;
    private ArtifactGrid[] mGrids = null!;
    private ArtifactsStatistics mArtifactStatistics = null!;

    /// <summary>
    /// FindIndex gives -1 when no tab is on, which is none of the named values. InfoBoard then
    /// falls back to the normal grid.
    /// </summary>
    public ArtifactTab CurrentTab => (ArtifactTab)Array.FindIndex(mTabs, tab => tab.Tab.IsOn);
    public RollArtifactPopup? BuyArtifactPopup => GetCachedPanel(Game.RollArtifactPopup.Template);
    public RerollArtifactPopup? RerollArtifactPopup => GetCachedPanel(Game.RerollArtifactPopup.Template);

    /// <summary>Of the tab that is open, or was.</summary>
    public ArtifactInfoBoard InfoBoard => mGrids[CurrentTab == ArtifactTab.Mythical ? 1 : 0].InfoBoard;

    private static GameData Data => GameData.getInstance();

    /// <summary>Null before the normal slots were shown.</summary>
    public ArtifactSlotDisplay? GetFirstSlot() => mGrids[0].GetSlots().FirstOrDefault();

    /// <inheritdoc cref="GetFirstSlot"/>
    public ArtifactSlotDisplay? GetSecondSlot() => mGrids[0].GetSlots().ElementAtOrDefault(1);

    /// <summary>An empty slot is filled when the brewing is over, or when the player will not wait for that.</summary>
    public void StartRolling(ArtifactData slot)
    {
        if (!slot.CanRoll()) return;
        // The roll waits for the brewing panel to be gone. ShowRollPopup tests CanRoll again,
        // because the state may have changed by then.
        var brewing = ReplacePanel(BrewingPanel.Template);
        brewing.onDidHide = () => ShowRollPopup(slot);
    }

    /// <summary>The first roll of a slot, or a mythical artifact's next one. None while the lab closes: nobody would see it.</summary>
    public void ShowRollPopup(ArtifactData slot)
    {
        if (!IsRunning || IsTransiting || !slot.CanRoll()) return;
        // Roll is called on the popup before ReplacePanel brings it up, so that it has its result
        // to show.
        CreatePanel(Game.RollArtifactPopup.Template).Roll(slot);
        ReplacePanel(Game.RollArtifactPopup.Template);
    }

    /// <summary>
    /// CanRoll is not asked here, since AfterShowing also comes this way with a roll that is
    /// already open.
    /// </summary>
    public void ShowRerollPopup(ArtifactData slot) => ReplacePanel(Game.RerollArtifactPopup.Template).Init(slot);

    public override void OnAnyChildHide(PanelController panel)
    {
        base.OnAnyChildHide(panel);
        Refresh();
    }

    protected override void Build()
    {
        // The window comes first because BuildPowers and the tabs hang on it, and the tabs come
        // before the grids, which are placed in their contents.
        window = Kit.Window(Object);
        var root = window.Object;
        Wizard.Create(root);
        BuildPowers(new Spot(-624, -335, 396, 206));
        mCurrencyShow = CurrencyShow.Create(root, window.Chip());

        var page = new Spot(212, -74, 1224, 728);
        Kit.Page(root, page);
        mTabs = Captions.Tabs(root, page, ("artifact_group_0", Localization.ID.NORMAL), ("artifact_group_6", Localization.ID.MYTHICAL), ("icon_stats", Localization.ID.TOTAL));
        mGrids = [Grid(0, page), Grid(1, page)];
        mArtifactStatistics = Kit.Part<ArtifactsStatistics>(mTabs[2].Contents, page);
        // Prices and the number of slots depend on the purse and on the lab's rank. The grid's
        // BuyNewSlot does not refresh anything itself and relies on such events.
        Watch<CurrencyChangeEvent>();
        Watch<BuildingRankUpEvent>();
    }

    protected override void ShowData()
    {
        window!.Says(Localization.ID.P_TITLE_MAGIC_ROOM, Data.buildingGroup.magicLabData);
        mCurrencyShow.Init(IDs.CURRENCY_HOLYDROP);
        mTxtTotalQP.Text = new BigNumberAlpha(Data.artifactGroup.GetTotalQP()).GetKKKString();
        mTxtMaxQPArtifact.Text = Data.artifactGroup.GetMaxQPCap().GetKKKString();
        foreach (var grid in mGrids) grid.Refresh();
        mArtifactStatistics.Refresh();
    }

    /// <summary>What was paid for in an earlier visit still waits for its answer.</summary>
    protected override void AfterShowing()
    {
        base.AfterShowing();
        // Only with no other panel on the stack, and only for normal artifacts. The first slot
        // with an open roll is taken; another one has its turn at a later showing.
        if (StackCount == 0 && Data.artifactGroup.GetNormalArtifacts(true).Find(slot => slot.openRoll != null) is { } open) ShowRerollPopup(open);
    }

    private ArtifactGrid Grid(int tab, Spot page)
    {
        // IsMyth is set in the initializer because the grid's Build already picks its row
        // template, margins and texts by it. InfoBoard, used just below, is made in that Build
        // too.
        var grid = Kit.Part<ArtifactGrid>(mTabs[tab].Contents, page, grid => grid.IsMyth = tab == (int)ArtifactTab.Mythical);
        grid.onRoll = StartRolling;
        grid.InfoBoard.onRoll = slot =>
        {
            // A mythical artifact has no old and new version to choose between here, so it uses
            // the same popup as a first roll.
            if (slot.IsMyth()) ShowRollPopup(slot);
            else ShowRerollPopup(slot);
        };
        return grid;
    }

    private void BuildPowers(Spot field)
    {
        var root = Kit.Field(window!.Object, field).Object;
        var lines = new Column(field.Inside.Inset(18, 12), 5).Share(2);
        mTxtTotalQP = Power(root, lines[0], "icon_star", Localization.ID.TOTAL_QP);
        Kit.Round(root, new Spot(0, 0, 352, 5), KitColors.Tan, 2);
        mTxtMaxQPArtifact = Power(root, lines[1], "icon_rank", Localization.ID.MAX_QP_ARTIFACT);
    }

    /// <summary>
    /// Lays out an icon with a fixed caption over a figure, and returns only the figure's label for
    /// ShowData to fill.
    /// </summary>
    private static Label Power(SceneObject root, Spot place, string icon, Localization.ID name)
    {
        var parts = new Row(place, 14);
        Kit.Icon(root, parts.Next(64), icon);
        var texts = new Column(parts.Rest.Inset(0, 6), 0);
        Kit.Words(root, texts.Next(32), "", 24).Says(name).Tint = KitColors.Secondary;
        return Kit.Words(root, texts.Rest, "", 36);
    }
}
