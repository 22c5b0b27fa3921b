namespace Varrow.Game;

/// <summary>
/// The root of the interface. All screens are opened here, and stacked on it. The player is either at home or in battle.
/// </summary>
public sealed partial class MainPanel : MyVarrowBasePanel, IUpdate, IShell
{
    public const int MODE_HOME = 0, MODE_BATTLE = 1;

    private const int OrdersPerPanel = 10, FadeOrder = 950, QuestionOrder = TutorialsManager.MessageOrder + OrdersPerPanel;
    private const float FadeSeconds = 1.5f;

    /// <summary>So long a boss and his clock wait for who is greeted or led by a lesson. A game that is left alone still earns.</summary>
    private const double MostSecondsOfBoss = 60;

    /// <summary>How long the player fights before the game asks for a like.</summary>
    private const float SecondsToLikeOffer = 3;

    /// <summary>The key of that countdown: going back into battle begins it anew.</summary>
    private const int LikeOfferCountdown = 9613;

    public static readonly Template<MainPanel> Template = new("MainPanel", (item, panel) => panel.Build());

    private bool mInitialized, hasBattle;
    private int mUIMode = -1;
    private Image mImgBackground = null!;
    private DimView btnBlackLayer = null!;
    private Canvas blackLayerCanvas = null!;
    private Image fade = null!;

    public static MainPanel? instance => World.Current.FindSingleton<MainPanel>();

    /// <summary>Told the new mode.</summary>
    public Action<int>? onUIModeChanged { get; set; }
    public Action? onAnyChildShow { get; set; }
    public Action<PanelController>? onAnyChildHide { get; set; }

    /// <summary>Some screen or popup is open.</summary>
    public bool IsActive => StackCount > 0;
    public bool InHome => mUIMode == MODE_HOME;
    public bool InBattle => mUIMode == MODE_BATTLE;
    public bool Initialized => mInitialized;
    public bool StopsFight => InBattle && panelStack.Exists(static panel => panel is Game.IntermissionPanel) || HoldsBoss;
    public bool IsTeaching => TutorialsManager.Instance is { IsLeading: true };

    private bool HoldsBoss => GameManager.instance is { } battle && battle.isFightingBoss() && battle.isGameRunning()
        && KeptAt is { } keptAt && World.Clock.UnscaledTime - keptAt < MostSecondsOfBoss;

    /// <summary>When something has kept the player from the fight: in battle the greeting, at home a lesson, after which he may look round.</summary>
    private double? KeptAt => InBattle
        ? told is { What: News.Gold } greeting && Holds(greeting.Popup) ? greeting.CameAt : null
        : TutorialsManager.Instance?.FollowedAt;

    /// <summary>The back key is the message's while one lies over all else, also in the frame in which it closes.</summary>
    int IFrameCall.Priority => -1;

    public override void Init()
    {
        if (mInitialized) return;
        mInitialized = true;
        TGame.addListener<AfterGoHomeEvent>(OnAfterGoHome);
        TGame.addListener<BattleInitializedEvent>(OnBattleInitialized);
        TGame.addListener<StartNewDayEvent>(_ => Tell(News.Quests, ShowLateRewards));
        TGame.addListener<StartNewDayEvent>(_ => TellDailyGift());
        TGame.addListener<MilestoneAchievedEvent>(OnBreakingMilestone);
        TGame.addListener<SaveFailedEvent>(OnSaveFailed);
        WatchSeason();
    }

    /// <summary>After another save was loaded: what it has to tell waits for its first battle again.</summary>
    public void ReInit()
    {
        hasBattle = false;
        ForgetGold();
    }

    /// <summary>The game is loaded: the endless battle begins.</summary>
    public void Ready() => GameBattleInit.instance?.startGame(GameData.getInstance().gamePlayGroup.GameModeManager.NormalGame);

    public void ShowBattleUI()
    {
        setUIMode(MODE_BATTLE);
        PopAllPanel();
        World.Delayed.After(SecondsToLikeOffer, OfferLike, LikeOfferCountdown);
    }

    /// <summary>What was opened on the way does not come along.</summary>
    public void ShowHomeUI()
    {
        PopAllPanel();
        setUIMode(MODE_HOME);
        ShowBuildingPanel();
        if (!TutorialsManager.IsShowing) buildingPanel!.StopWhereNeeded();      // a lesson leads the way itself
    }

    public void setUIMode(int mode)
    {
        if (mUIMode == mode) return;
        mUIMode = mode;
        HidePowerUpWidget();
        onUIModeChanged?.Invoke(mode);
        mImgBackground.SetActive(InHome);
        if (InHome)
        {
            SoundManager.instance.PlayMusic(SoundIDs.MUSIC_BG_CASTLE, true);
            SoundManager.instance.StopAllBattleSFXs();
        }
        else btnBlackLayer.IsShown = false;
    }

    /// <summary>Something wants an answer, or still hands out rewards.</summary>
    public bool IsBusy() => panelStack.Exists(static panel => panel.MustStay);

    /// <summary>At home the lowest screen stays.</summary>
    public override void PopAllPanel()
    {
        if (InHome) PopTillOneLeft();
        else base.PopAllPanel();
    }

    public override void OnAnyChildShow(PanelController panel)
    {
        RefreshOrders();
        onAnyChildShow?.Invoke();
    }

    public override void OnAnyChildHide(PanelController panel)
    {
        RefreshOrders();
        if (InHome && !IsActive) ShowBuildingPanel();
        onAnyChildHide?.Invoke(panel);
    }

    /// <summary>The dim layer lies just below the front panel, and the control bar is away while it does. A question lies over lessons too.</summary>
    public void RefreshOrders()
    {
        var order = CanvasOrder + 1;
        foreach (var panel in panelStack)
        {
            order = Math.Max(order + OrdersPerPanel, panel is MessagesPopup ? QuestionOrder : 0);
            (panel.CanvasLayer, panel.CanvasOrder) = (CanvasLayer, order);
        }
        btnBlackLayer.IsShown = !IsFree;
        if (TopPanel is { } top) (blackLayerCanvas.Layer, blackLayerCanvas.Order) = (CanvasLayer, top.CanvasOrder - 1);
        if (UIControlHUD.instance is { } bar) bar.displayControls = IsFree;
    }

    /// <summary>A click beside the front panel, or the back key.</summary>
    public void BtnBlackLayer_Pressed()
    {
        if (TopPanel is { } top && top.GetHighestPanel() is not MyVarrowBasePanel { onlyButtonsClose: true }) top.Back();
    }

    public void Update(float delta)
    {
        if (btnBlackLayer.IsShown == IsFree) RefreshOrders();       // the bar is back as soon as a panel begins to leave
        MeasureFrames();
        MakeWayForClick();
        TellNext();
        if (!World.Input.BackPressed || SystemPanel.instance is { IsOpen: true }) return;
        if (!IsFree) BtnBlackLayer_Pressed();
        else if (IsChoosingPowerUp) HidePowerUpWidget();
        else if (TransitionFXController.Instance is not { IsChangingScene: true }) ShowQuitPopup();       // what opens next would lie over it
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (!World.ClaimSingleton(this)) return;
        World.SetSingleton<IShell>(this);
        TGame.addListener<LanguageChangedEvent>(_ => Translation.Apply(World), this);
        btnBlackLayer.Button.Clicked += () =>
        {
            if (TopPanel is { IsTransiting: false }) BtnBlackLayer_Pressed();
        };
    }

    /// <summary>The game appears out of the dark.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        LeanFX.instance.mFadeBg = fade;
        LeanFX.instance.FadeOutBG(FadeSeconds, 0, true);
    }

    protected override void OnDestroy()
    {
        if (World.FindSingleton<IShell>() == this) World.SetSingleton<IShell>(null);
        World.LeaveSingleton(this);
        base.OnDestroy();
    }

    private void OnBattleInitialized(BattleInitializedEvent e)
    {
        if (UIControlHUD.instance is { } bar) bar.displayControls = IsFree;
        if (hasBattle) return;
        hasBattle = true;
        GameData.getInstance().checkinGroup.StartDailyCheckinRoutine();
        GameData.getInstance().challengeGroup.CheckMilestonePassed();
        TellDailyGift();
        TellPrizes();
    }

    protected override void Build()
    {
        Object.MakeRect().Stretch();
        mImgBackground = Kit.Area(Object, Spot.Fill(), "Background").Object.Add<Image>();
        mImgBackground.Tint = Color.Rgb(0x9BDBF8);
        mImgBackground.SetActive(false);
        btnBlackLayer = Kit.Dim(Object);
        blackLayerCanvas = btnBlackLayer.Object.Add<Canvas>(c => c.HasOwnOrder = true);
        btnBlackLayer.HideAtOnce();
        fade = Kit.Area(Object, Spot.Fill(-200), "Fade").Object.Add<Image>(i => (i.Tint, i.CatchesTouches) = (KitColors.Night, false));
        fade.Object.Add<Canvas>(c => (c.HasOwnOrder, c.Order) = (true, FadeOrder));
        fade.SetActive(false);
    }
}
