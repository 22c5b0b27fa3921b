using System.Numerics;

namespace Varrow.Game;

/// <summary>The control bar: currencies, and the buttons that lead to the screens. It stays at home and in battle.</summary>
public sealed partial class UIControlHUD : Component, IPurse, IWheelHandler
{
    private const int FreeGemsWait = 9614;

    private static readonly Vector2 FirstChip = new(268, 76), NextChip = new(194, 54);

    /// <summary>The currency of each seasonal event.</summary>
    private static readonly (int Currency, int Event)[] EventCurrencies =
    [
        (IDs.CURRENCY_NEW_YEAR, IDs.EVENT_NEW_YEAR), (IDs.CURRENCY_VALENTINE, IDs.EVENT_VALENTINE), (IDs.CURRENCY_EASTER, IDs.EVENT_EASTER),
        (IDs.CURRENCY_HALLOWEEN, IDs.EVENT_HALLOWEEN), (IDs.CURRENCY_CHRISTMAS, IDs.EVENT_CHRISTMAS),
    ];

    private CustomPool<CurrencyShow>? mCurrenciesPool;
    private bool initialized;

    public static UIControlHUD? instance => World.Current.FindSingleton<UIControlHUD>();

    /// <summary>Whether the bar is to be seen. Small displays and new gear are shown all the same.</summary>
    public bool displayControls { get => mContent.IsActive; set => mContent.SetActive(value); }

    public CurrencyUpdateHUD CurrencyUpdateHUD => mCurrencyUpdateHUD;
    public ExtButton BtnUpgrade => mBtnUpgrade;
    public ExtButton BtnMenu => mBtnMenu;
    public ExtButton BtnPrestige => mBtnGoHome;
    public ExtButton BtnBattle => mBtnBattle;
    public ExtButton BtnPowerUp => mBtnPowerUp;
    public ExtButton BtnBattleGate => mBtnBattleGatePanel;
    public ExtButton BtnShop => mBtnStorePanel;
    public ExtButton BtnGoals => mBtnObjectivePanel;

    private static GameData Data => GameData.getInstance();

    public void Init()
    {
        if (initialized) return;
        initialized = true;
        MainPanel.instance!.onUIModeChanged += OnUIModeChanged;
        MainPanel.instance.onAnyChildHide += _ => CheckNotifications();
        if (TutorialsManager.Instance is { } lessons) lessons.onTutorialRun += OnTutorialRun;
        mCurrencyUpdateHUD.Init();
        TGame.addListener<FeatureUnlockedEvent>(OnFeatureUnlocked);
        TGame.addListener<SeasonChangedEvent>(_ => RefreshButtons());
        if (!ServerManager.Synced) ServerManager.onInitialized += OnRServerInitialized;
    }

    /// <summary>The bar lies over the tower.</summary>
    public void OnWheel(PointerEvent pointer) => (MainPanel.instance!.TopPanel as BuildingPanel)?.OnWheel(pointer);

    /// <summary>After another save was loaded.</summary>
    public void ReInit() { }

    public void Ready() => RefreshButtons();

    /// <summary>Shows what the player can do here and has unlocked. What is still to be taught is grey.</summary>
    public void RefreshButtons()
    {
        var isHome = MainPanel.instance!.InHome;
        var mode = Data.CurrentGameMode();
        var hasShop = Data.shopItemGroup.Unlocked;
        InitCurrencies(isHome ? IDs.CURRENCY_GEM : mode.getBaseCurrencyId());

        mBtnBattle.SetActive(isHome);
        mBtnBattleGatePanel.SetActive(isHome);
        mBtnStorePanel.SetActive(isHome && hasShop);
        mBtnEventShop.SetActive(isHome && hasShop && ServerManager.GetCurrentEvent() != IDs.EVENT_NONE);
        mBtnFreeSpinNotification.SetActive(isHome && Data.casinoGroup.Unlocked);
        mBtnDailyCheckin.SetActive(isHome && Data.checkinGroup.Unlocked);
        mBtnObjectivePanel.SetActive(isHome || mode.showObjective());
        CheckNotifications();

        mBtnMenu.SetActive(!isHome);
        mBtnUpgrade.SetActive(!isHome);
        mBtnPowerUp.SetActive(!isHome && mode.isPowerUpEnable());
        mBtnGoHome.SetActive(!isHome && mode.isPrestigeEnable() && Data.gamePlayGroup.prestigeUnlocked);
        if (isHome) return;
        mBtnUpgrade.enabledExt = mBtnMenu.enabledExt = IsTaught(TutFlowsGroup.TUT_2_UPGRADE);
        mBtnPowerUp.LooksEnabled = IsTaught(TutFlowsGroup.TUT_5_POWERUP);
        mBtnGoHome.LooksEnabled = IsTaught(TutFlowsGroup.TUT_6_PRESTIGE);
    }

    /// <summary>First the one that counts here, larger; then that of a running event.</summary>
    public void InitCurrencies(int pFirst)
    {
        mCurrenciesPool ??= new CustomPool<CurrencyShow>(CurrencyShow.Template, 3, mTopLeft) { siblingPosition = CustomPool<CurrencyShow>.Push.Last };
        mCurrenciesPool.ReleaseAll();
        Add(pFirst, FirstChip);
        foreach (var (currency, season) in EventCurrencies)
            if (season == ServerManager.GetCurrentEvent()) Add(currency, NextChip);

        void Add(int currency, Vector2 size)
        {
            var show = mCurrenciesPool.Spawn();
            show.Object.Rect!.Size = size;
            show.Chip.Fit();
            show.Init(currency);
        }
    }

    /// <summary>The chip of the row that is bound to a currency.</summary>
    public CurrencyShow? GetCurrencyHUD(int pId) => mCurrenciesPool?.activeList.Find(show => show.currencyType == pId);

    /// <summary>The same, if the player can see it.</summary>
    public CurrencyShow? FindShownCurrency(int pId) => GetCurrencyHUD(pId) is { Object.IsActiveInScene: true } show ? show : null;

    /// <summary>Whether the player sees the currency or a change of it.</summary>
    public bool IsCurrencyShown(int pId) => FindShownCurrency(pId) != null || mCurrencyUpdateHUD.FindShown(pId) != null;

    /// <summary>Free gems are offered while there are some, and again when the next ones have come.</summary>
    public void CheckNotifications()
    {
        var shop = Data.shopItemGroup;
        mBtnFreeGems.SetActive(MainPanel.instance!.InHome && shop.Unlocked && ShopItemAds.CanWatch);
        if (shop.RemainedAdRewards < Constants.ADS_REWARD_TOTAL_CHANCES)
            World.Delayed.After(shop.GetAdRewardCooldown() + 1, CheckNotifications, FreeGemsWait, unscaled: true, owner: Object);
    }

    /// <summary>The badge on the goals: something can be claimed.</summary>
    public void CheckChallengeNotification() => goalsBadge.Refresh();

    /// <summary>Its place stays free, so that its neighbours stay where they are.</summary>
    public void ActivePowerUpButton(bool pValue) => (mPowerUpPlace.Alpha, mPowerUpPlace.CatchesTouches) = (pValue ? 1 : 0, pValue);

    /// <summary>While something else needs all attention.</summary>
    public void LockAllButtons(bool pValue) => mCanvasGroup.Interactable = !pValue;

    protected override void OnCreate()
    {
        if (!World.ClaimSingleton(this)) return;
        World.SetSingleton<IPurse>(this);
        World.Life.Noticed += OnNotice;
        mBtnBattle.Clicked += OnBtnBattle_Pressed;
        mBtnMenu.Clicked += OnBtnMenu_Pressed;
        mBtnUpgrade.Clicked += () => MainPanel.instance!.showUpgradePanel();
        mBtnSettingPanel.Clicked += () => MainPanel.instance!.ShowSettingPanel();
        mBtnGoHome.Clicked += OnBtnGoHome_Pressed;
        mBtnPowerUp.Clicked += OnBtnPowerUp_Pressed;
        mBtnObjectivePanel.Clicked += () => MainPanel.instance!.ShowChallengePanel();
        mBtnDailyCheckin.Clicked += () => MainPanel.instance!.ShowDailyCheckinPanel();
        mBtnFreeSpinNotification.Clicked += () => MainPanel.instance!.ShowCasinoPanel();
        mBtnBattleGatePanel.Clicked += () => MainPanel.instance!.ShowBattleGatePanel();
        mBtnStorePanel.Clicked += () => MainPanel.instance!.ShowShopPanel(ShopPanel.ShopTab.Bundle);
        mBtnFreeGems.Clicked += () => MainPanel.instance!.ShowFreeGems();
        mBtnEventShop.Clicked += () => MainPanel.instance!.ShowEventMarketPanel(EventMarketPanel.ShopTab.Special);
    }

    protected override void OnDestroy()
    {
        World.Life.Noticed -= OnNotice;
        if (World.FindSingleton<IPurse>() == this) World.SetSingleton<IPurse>(null);
        World.LeaveSingleton(this);
    }

    private static bool IsTaught(int lesson) => TutorialsManager.Instance?.HasBegun(lesson) ?? Data.tutFlowsGroup.IsFinished(lesson);

    private void OnUIModeChanged(int pMode) => RefreshButtons();

    /// <summary>What it teaches can be pressed from now on.</summary>
    private void OnTutorialRun(int pTut) => RefreshButtons();
    private void OnFeatureUnlocked(FeatureUnlockedEvent e) => RefreshButtons();

    /// <summary>Now it is known whether a seasonal event runs.</summary>
    private void OnRServerInitialized()
    {
        ServerManager.onInitialized -= OnRServerInitialized;
        RefreshButtons();
    }

    private void OnNotice(AppNotice notice)
    {
        if (notice == AppNotice.Closing) EndFlights();
    }

    private static void OnBtnBattle_Pressed() => GameBattleInit.instance?.startGame(Data.gamePlayGroup.GameModeManager.NormalGame);

    /// <summary>While it is grey, its lesson is on the way.</summary>
    private void OnBtnGoHome_Pressed()
    {
        if (mBtnGoHome.LooksEnabled) MainPanel.instance!.showGoHomePanel();
        else TutorialsManager.Instance?.Hurry(TutFlowsGroup.TUT_6_PRESTIGE);
    }

    /// <summary>While it is grey, it says when the first power-up comes. One that is there already has its lesson on the way.</summary>
    private void OnBtnPowerUp_Pressed()
    {
        if (!mBtnPowerUp.LooksEnabled)
        {
            if (Data.shopItemGroup.HasAnyUnlockedPowerUp()) TutorialsManager.Instance?.Hurry(TutFlowsGroup.TUT_5_POWERUP);
            else MainPanel.instance!.ShowWhatOpens(Data.challengeGroup.GetMilestones(IDs.REWARD_TYPE_UNLOCK_POWERUP).FirstOrDefault());
            return;
        }
        ActivePowerUpButton(false);
        MainPanel.instance!.ShowPowerUpWidget(mBtnPowerUp.Object.Position);
    }

    /// <summary>Leaving the dungeon costs the ticket, so it asks first.</summary>
    private static void OnBtnMenu_Pressed()
    {
        var main = MainPanel.instance!;
        if (Data.CurrentGameMode().getGameId() == IDs.MODE_NORMAL) GameBattleInit.instance?.backToHomeScene();
        else main.ShowBattleQuitPopup(Data.CurrentGameMode().getGameId(), () =>
        {
            main.PopAllPanel();
            GameBattleInit.instance?.backToHomeScene();
        });
    }
}
