namespace Varrow.Game;

// What the game tells by itself: one popup at a time, and never over what the player has open.
public sealed partial class MainPanel
{
    /// <summary>In the order in which they are told when several wait.</summary>
    private enum News { Gold, Milestone, Prizes, Quests, DailyGift, Season }

    /// <summary>Between the end of one thing and the next popup.</summary>
    private const float SecondsBetweenNews = 0.4f;

    /// <summary>Less is not worth a popup.</summary>
    private static readonly BigNumberAlpha LeastOfflineGold = new(10);

    private readonly SortedList<News, Action> news = [];
    private double busyAt = -SecondsBetweenNews;

    /// <summary>The popup that came last by itself, and when.</summary>
    private (News What, Action Show, PanelController Popup, double CameAt)? told;

    private bool IsAtLeisure => hasBattle && IsFree && told is not { Popup.IsShowing: true } && !IsChoosingPowerUp && !TutorialsManager.IsShowing && !BattleNews.IsTelling
        && TransitionFXController.Instance is not { Transiting: true }
        && (InHome || GameManager.instance?.isGameState(GAME_STATE.PRESTIGE) != true);

    /// <summary>The player has come back for his gold. No lesson begins before he is greeted.</summary>
    public bool IsGreetingDue => news.ContainsKey(News.Gold) && IsTimeFor(News.Gold);

    /// <summary>When the greeting, or what came right after it, was still there; null before.</summary>
    public double? GreetedAt { get; private set; }

    /// <summary>The popup owes the gold from now on, also while it waits.</summary>
    public void ShowOfflinePopup(BigNumberAlpha gold, int stage)
    {
        if (gold + GameData.getInstance().CurrentGameMode().owedOfflineGold <= LeastOfflineGold) return;
        var popup = CreatePanel(Game.OfflinePopup.Template);
        popup.Init(gold, stage);
        if (popup.IsShowing) Show(News.Gold, Greet);
        else Tell(News.Gold, Greet);
        TellNext();     // before he sees anything else

        void Greet() => PushPanelToTop(popup);
    }

    /// <summary>Nobody owes it any more.</summary>
    private void ForgetGold() => news.Remove(News.Gold);

    /// <summary>It comes as soon as its turn has come.</summary>
    private void Tell(News what, Action show) => news[what] = show;

    private void TellNext()
    {
        var now = World.Clock.UnscaledTime;
        if (told is { Popup.IsShowing: true } it && (it.What == News.Gold || now - GreetedAt < 2 * SecondsBetweenNews)) GreetedAt = now;
        if (!IsAtLeisure) busyAt = now;
        if (news.Count == 0 || now - busyAt < SecondsBetweenNews || IsPressingButton) return;
        foreach (var (what, show) in news)
        {
            if (!IsTimeFor(what)) continue;
            news.Remove(what);
            Show(what, show);
            return;
        }
    }

    private void Show(News what, Action show)
    {
        show();
        told = IsFree ? null : (what, show, TopPanel!, World.Clock.UnscaledTime);
    }

    /// <summary>
    /// The fight goes on behind all news, so that a game which is left alone still earns; they wait until no boss is there. Only for the greeting the
    /// boss waits. Milestones are celebrated where they were reached. While the clock of a dungeon runs, nothing is told.
    /// </summary>
    private bool IsTimeFor(News what) => GameData.getInstance().CurrentGameMode().getGameId() == IDs.MODE_NORMAL && what switch
    {
        News.Gold => true,
        News.Milestone => InBattle && GameManager.instance is { } battle && battle.isGameRunning() && !battle.isFightingBoss(),
        _ => InHome || GameManager.instance?.isFightingBoss() != true,
    };

    /// <summary>The player can make room, or stop before more is lost.</summary>
    private void OnSaveFailed(SaveFailedEvent e) => SystemPanel.instance?.ShowMessagePopup(new MessagesPopup.Message
    {
        title = Localization.Get(Localization.WARNING),
        content = Utils.formatString(Localization.Get(Localization.SAVE_FAILED), e.reason),
        yesActionLabel = Localization.Get(Localization.CONTINUE),
        yesAction = static () => { },
        popupSize = QuestionSize,
        allowIgnore = true,
    });

    private void OnBreakingMilestone(MilestoneAchievedEvent e)
    {
        if (TopPanel is MilestonePopup) ShowMilestones();
        else Tell(News.Milestone, ShowMilestones);
    }

    /// <summary>What a newer version of the game gives for old stages comes in one popup, before the celebrations.</summary>
    private void ShowMilestones()
    {
        var goals = GameData.getInstance().challengeGroup;
        if (goals.ClaimPassedMilestones() is { Count: > 0 } gifts)
        {
            PushPanelToTop(Game.RewardsPopup.Template).SetRewards(gifts, Localization.Get(Localization.ID.MILESTONE));
            goals.CheckMilestonePassed();
            return;
        }
        var reached = goals.GetBreakableMilestones();
        if (reached.Count > 0) PushPanelToTop(MilestonePopup.Template).Init(reached);
    }
}
