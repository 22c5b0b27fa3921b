/*
 * Plays the days of one seeded player on a manual clock, and stops with an exception when the
 * purse or the play goes wrong. LiveDay takes the hours of the habit in turn: Arrive moves the
 * clock and opens or wakes the session, Come spends the visit at home and in battle, and the
 * ledger then checks the purse. Store, clock, ledger and random numbers outlive a session, so
 * Sleep can close the game and the next Arrive goes on with them. The steps below Come need the
 * session that Arrive provides.
 */
namespace Varrow.AutoPlay;

/// <summary>
/// Somebody who lives with the game: he comes some times a day, looks after his home, fights, and leaves something running. By
/// day the window is minimised, at night it is closed.
/// </summary>
public sealed class Life : IDisposable
{
    private const float SecondsOfArrival = 4, SecondsBetweenThoughts = 10, SecondsToArriveHome = 60, LongestWayHome = 1800;

    /// <summary>Nobody takes, buys or builds anything faster than that.</summary>
    private const float SecondsADeed = 3;

    /// <summary>Drops that are worth to be doubled for gems, and the gems that he must have.</summary>
    private const int DropsToDouble = 3000, GemsToDouble = 400;

    private readonly ContentPack content;
    private readonly Habit habit;
    /// <summary>
    /// Gives the seeds of each game and session and decides on the dungeon, so one more draw in
    /// between changes all that follows.
    /// </summary>
    private readonly Random random;
    private readonly IKeyValueStore store;
    private readonly ManualTime time;
    private readonly WayHome wayHome;
    private readonly DungeonTrip dungeon = new();
    private readonly Place[] places;
    /// <summary>
    /// Null while the window is closed: before the first visit and after Sleep.
    /// </summary>
    private Session? session;

    public Life(ContentPack content, Habit habit, int seed, IKeyValueStore? store = null, ManualTime? time = null)
    {
        (this.content, this.habit, random, wayHome) = (content, habit, new Random(seed), new WayHome(habit));
        (this.store, this.time) = (store ?? new MemoryStore(), time ?? new ManualTime());
        // The order counts: LookAround goes through them in turn and they share one purse, so an
        // earlier place has the first choice.
        places = [new Tower(Ledger), new Market(Ledger), new GoalBoard(Ledger), new Tavern(Ledger), new Castle(Ledger), new Smithy(Ledger), new Laboratory(Ledger), new Wheel(Ledger)];
    }

    public Ledger Ledger { get; } = new();
    /// <summary>
    /// Days that are over. During a day it still counts those before, so 8 o'clock on the second
    /// day is hour 1 * 24 + 8 = 32.
    /// </summary>
    public int Days { get; private set; }

    /// <summary>Of the last day.</summary>
    public List<Visit> Visits { get; } = [];

    private static GameData Data => GameData.getInstance();
    private static MainPanel Main => MainPanel.instance!;

    /// <summary>From the first midnight until he leaves on the last day.</summary>
    public static TimeSpan TimeOf(int days, Habit habit) => TimeSpan.FromDays(days - 1) + TimeSpan.FromHours(habit.Hours[^1]) + TimeSpan.FromSeconds(habit.SecondsAVisit);

    public void LiveDay()
    {
        // Emptied at the start and not at the end, so that a report can read the day afterwards.
        Visits.Clear();
        foreach (var hour in habit.Hours)
        {
            Arrive(TimeSpan.FromHours(Days * 24 + hour));
            var visit = new Visit();
            Visits.Add(visit);
            Come(visit);
            Ledger.Check($"Day {Days + 1}, visit {Visits.Count}");
            if (visit.Deeds == 0) throw new InvalidOperationException($"Day {Days + 1}, visit {Visits.Count}: there was nothing to do but fight.");
        }
        Days++;
    }

    /// <summary>Closes the window for the night.</summary>
    public void Sleep()
    {
        session?.Dispose();
        session = null;
    }

    public void Dispose() => Sleep();

    private void Arrive(TimeSpan at)
    {
        // A visit that ran past the next hour would give a negative span. The clock then stays
        // where it is, and the next visit begins late.
        var away = Math.Max(0, (at - time.SinceStart).TotalSeconds);
        if (session == null)
        {
            time.Advance(away);
            var game = new Playthrough(content, random.Next(), store, time, hasLessons: true) { King = habit.King };
            // Must come before Begin, so that changes during loading are noted too.
            Ledger.Open();
            session = new Session(game.Begin(), habit, Ledger, random.Next());
            // Only the very first start accepts the purse as it is. At a later one this would hide
            // what got lost between two starts.
            if (Days == 0) Ledger.TakeOver();
        }
        else
        {
            var window = session.Game.World.Life;
            window.ReportFocus(false);
            window.ReportPause(true);
            time.Advance(away);
            window.ReportPause(false);
            window.ReportFocus(true);
        }
        session.Play(SecondsOfArrival);
    }

    private void Come(Visit visit)
    {
        // A new one for each visit, as it remembers that gold was bought. The way home is kept
        // from visit to visit.
        var push = new LastPush(Ledger);
        // The visit's budget in seconds. For the light habit it is 10 * 60 / 2 = 300, and 20 deeds
        // at home leave 240. The last round at home follows even when nothing is left, and is not
        // charged.
        var left = habit.SecondsAVisit - LookAround(visit);
        for (var shows = 0; shows < habit.ShowsForGems; shows++) left -= WatchShow(visit);
        if (random.NextSingle() < habit.VisitsToDungeon) left -= Ledger.Book("dungeon", () => dungeon.Go(session!, visit));
        SetOut();
        while (left > 0)
        {
            var purchases = session!.Purchases;
            var played = session.Play(Math.Min(left, SecondsBetweenThoughts));
            left -= played;
            visit.Note(played, session.Purchases > purchases);
            wayHome.Note(played);
            Boots.Use(Ledger, habit);
            push.Make(wayHome.Still);
            // After going home for good he is already out again. If something else brought him
            // home he has to set out, because a session fights only in battle.
            if (wayHome.IsTime()) left -= GoHomeForGood(visit);
            else if (Main.InHome && !session.IsTaught) SetOut();
        }
        LookAround(visit);
        SetOut();
    }

    /// <returns>The seconds that it would take a hand.</returns>
    private float LookAround(Visit visit)
    {
        ComeHome();
        var deeds = visit.Deeds;
        foreach (var place in places) place.Look(visit);
        session!.Play(SecondsOfArrival / 2);
        // Only the deeds are charged, not the way home or the seconds played here.
        return (visit.Deeds - deeds) * SecondsADeed;
    }

    /// <summary>A lesson may lead him anywhere first, even into the dungeon: he sees it through.</summary>
    private void ComeHome()
    {
        var time = session!.Play(SecondsOfArrival / 2);
        while (session.IsTaught || !Main.InHome)
        {
            if (time > LongestWayHome) throw new TimeoutException($"There is no way home from {Main.GetHighestPanel().GetType().Name}.");
            // Asked again each second until he is home, but only in the normal mode. In another
            // mode he plays on and waits for its end, up to the limit.
            if (!session.IsTaught && Data.CurrentGameMode() is NormalGameMode) GameBattleInit.instance!.backToHomeScene();
            time += session.Play(1);
        }
    }

    /// <summary>Gems for a short one.</summary>
    private float WatchShow(Visit visit)
    {
        var shows = Data.shopItemGroup;
        if (!shows.Unlocked || shows.RemainedAdRewards == 0) return 0;
        var before = shows.RemainedAdRewards;
        ComeHome();
        Main.ShowFreeGems();
        var time = Ledger.Book("shows", () => session!.PlayUntil(() => Main.InBattle || Main.GetHighestPanel() is BuildingPanel, "The end of a show"));
        // Counts only if a reward was used up; the time is charged either way.
        if (shows.RemainedAdRewards < before) visit.Collected++;
        return time;
    }

    private void SetOut()
    {
        ComeHome();
        GameBattleInit.instance!.startGame(Data.gamePlayGroup.GameModeManager.NormalGame);
        session!.PlayUntil(() => Main.InBattle && GameManager.instance?.isGameRunning() == true, "The battle", LongestWayHome);
    }

    private float GoHomeForGood(Visit visit)
    {
        Main.showGoHomePanel();
        // Lets the panel open before its buttons are used.
        session!.Game.Run(1);
        var panel = Main.GoHomePanel!;
        var isWorthDouble = WayHome.Drops > DropsToDouble && Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM) >= GemsToDouble;
        // Only what is paid during the click gets this name; the ledger then returns to the name
        // it had before.
        Ledger.Book("going home", (isWorthDouble ? panel.btnDoubleReward : panel.btnGoHome).Click);
        session.PlayUntil(() => Main.InHome, "Home", SecondsToArriveHome);
        visit.Started++;
        var time = LookAround(visit);
        SetOut();
        return time;
    }
}
