namespace Varrow.Game;

// Where gems are spent.
public sealed partial class MainPanel
{
    /// <summary>Since the start of the game.</summary>
    private bool hasToldSeason;

    public ShopPanel? ShopPanel => GetCachedPanel(Game.ShopPanel.Template);
    public EventMarketPanel? EventMarketPanel => GetCachedPanel(Game.EventMarketPanel.Template);

    /// <summary>Nothing happens before the shop is unlocked.</summary>
    public void ShowShopPanel(ShopPanel.ShopTab pTab)
    {
        if (!GameData.getInstance().shopItemGroup.Unlocked) return;
        CreatePanel(Game.ShopPanel.Template).SetInitialTab(pTab);
        PushPanelToTop(Game.ShopPanel.Template);
    }

    /// <summary>Where a bundle is sold: the market of its season, or the shop.</summary>
    public void ShowBundle(BundleData pBundle)
    {
        if (pBundle.baseData.AvailableForEvent())
        {
            ShowEventMarketPanel(Game.EventMarketPanel.ShopTab.Special);
            return;
        }
        ShowShopPanel(Game.ShopPanel.ShopTab.Bundle);
        ShopPanel?.SwitchTo(Game.ShopPanel.ShopTab.Bundle);
    }

    public void ShowFlashMarketPanel() => PushPanelToTop(Game.FlashMarketPanel.Template);

    /// <summary>Of the season that runs. Nothing happens without one.</summary>
    public void ShowEventMarketPanel(EventMarketPanel.ShopTab pTab)
    {
        if (!ServerManager.HasEvent()) return;
        var market = CreatePanel(Game.EventMarketPanel.Template);
        market.Init(ServerManager.GetCurrentEvent());
        market.SetInitialTab(pTab);
        PushPanelToTop(market);
    }

    public void ShowEventNewsPopup() => PushPanelToTop(Game.EventNewsPopup.Template).Init(ServerManager.GetCurrentEvent());

    /// <summary>Straight to the video; the shop stays open after it.</summary>
    public void ShowFreeGems()
    {
        ShowShopPanel(Game.ShopPanel.ShopTab.Gem);
        ShopPanel?.ShopItemAds.OnBtnWatchAds_Pressed();
    }

    /// <summary>Once the calendar is known: who has no shop yet hears of the season when it opens.</summary>
    private void WatchSeason()
    {
        if (ServerManager.Synced) OnRServerInitialized();
        else ServerManager.onInitialized += OnRServerInitialized;
        TGame.addListener<FeatureUnlockedEvent>(e => { if (e.feature == IDs.FEATURE_SHOP) TellSeason(); }, this);
        TGame.addListener<SeasonChangedEvent>(_ => TellSeason(), this);
        // After a night the day begins only with the battle: before, the gift of the last one still counts as today's.
        TGame.addListener<StartNewDayEvent>(_ => TellSeasonUnlessKnown(), this);
    }

    private void OnRServerInitialized()
    {
        ServerManager.onInitialized -= OnRServerInitialized;
        TellSeasonUnlessKnown();
    }

    /// <summary>Whoever has taken today's gift was here today, and has heard of it.</summary>
    private void TellSeasonUnlessKnown()
    {
        if (!hasToldSeason && !GameData.getInstance().checkinGroup.ClaimedRewardToday) TellSeason();
    }

    /// <summary>News of an earlier season that nobody has seen yet is forgotten.</summary>
    private void TellSeason()
    {
        news.Remove(News.Season);
        if (!GameData.getInstance().shopItemGroup.Unlocked || !ServerManager.HasEvent()) return;
        Tell(News.Season, ShowEventNewsPopup);
        hasToldSeason = true;
    }
}
