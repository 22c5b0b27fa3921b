using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>
/// Somebody plays without looking: clicks once and twice, holds, drags, presses Escape, changes the window, leaves for hours. Exceptions
/// come out; so does everything unseen that keeps clicks from the game, every state from which no click leads back to the fight, and
/// whatever is paid that nobody meant to pay.
/// </summary>
public sealed class ClickFuzz : IDisposable
{
    private const float Step = 1 / 20f;

    /// <summary>From one press of a double click to the next, in seconds.</summary>
    private const float LeastBetweenPresses = 0.08f, MostBetweenPresses = 0.2f;
    private const int ClicksBetweenChecks = 250, Samples = 60, FirstRichClick = 300;

    private static readonly Vector2[] Windows = [new(1920, 1080), new(1280, 720), new(2560, 1080), new(1024, 768)];

    private readonly Playthrough game;
    private readonly Mouse mouse;
    private readonly MousePlayer player;
    private readonly Ledger ledger = new();
    private readonly Random random;
    private readonly List<Control> controls = [];
    private readonly Queue<string> lastDone = [];
    private int done;

    /// <param name="store">A game that was played before, and <paramref name="time"/> when that was; else he begins anew.</param>
    public ClickFuzz(ContentPack content, int seed, IKeyValueStore? store = null, ManualTime? time = null)
    {
        random = new Random(seed);
        game = new Playthrough(content, seed, store, time, hasLessons: true) { ChoosesKings = false };
        mouse = new Mouse(game);
        player = new MousePlayer(game) { HomeFromStage = int.MaxValue };
        _ = new Cashier(World);
        game.Run(4, Step);
        ledger.Open();
        ledger.TakeOver();
        // So it is told that a copy of the game was loaded.
        TGame.addListener<StageChangeEvent>(e => { if (e.previousStage == e.currentStage) ledger.TakeOver(); });
    }

    /// <summary>How often each screen was open at a check or a click.</summary>
    public SortedDictionary<string, int> Seen { get; } = [];

    private World World => game.World;
    private InputState Input => game.World.Input;

    /// <summary>May be called again, to go on.</summary>
    public void Run(int clicks)
    {
        try
        {
            for (var i = 0; i < clicks; i++)
            {
                DoSomething();
                if (++done % ClicksBetweenChecks == 0) Check();
            }
        }
        catch (Exception e)
        {
            throw new InvalidOperationException($"After {done} clicks: {e.Message}\nLast: {string.Join("\n      ", lastDone)}", e);
        }
    }

    public void Dispose() => game.Dispose();

    private void DoSomething()
    {
        if (MainPanel.instance is { IsActive: true } main)
        {
            var name = main.GetHighestPanel().GetType().Name;
            Seen[name] = Seen.GetValueOrDefault(name) + 1;
        }
        switch (random.Next(100))
        {
            case < 60:
                if (FindControl() is { } control) Click(mouse.PlaceOf(control), "control " + Mouse.PathOf(control.Object));
                break;
            case < 78:
                Click(AnyPlace(), "place");
                break;
            case < 85:
                Note("Escape");
                Input.ReportBack();
                break;
            case < 89:
                Note("resize");
                Input.ScreenSize = Windows[random.Next(Windows.Length)];
                break;
            case < 93:
                Drag(AnyPlace(), AnyPlace());
                break;
            case < 95:
                Note("wheel");
                Input.ReportWheel(random.Next(-3, 4));
                break;
            case < 96:
                BeAway(random.Next(1, 20_000));
                break;
            case < 98 when done > FirstRichClick && !TutorialsManager.IsShowing:
                GetRich();
                break;
            default:
                game.Run(random.NextSingle() * 5, Step);
                break;
        }
        game.Run(Step * random.Next(1, 8), Step);
    }

    private void Click(Vector2 place, string what)
    {
        if (random.Next(3) == 0)
        {
            Note($"twice: {what}");
            mouse.Click(place);
            game.Run(float.Lerp(LeastBetweenPresses, MostBetweenPresses, random.NextSingle()) - 2 * Mouse.Step);
            mouse.Click(place);
            return;
        }
        Note(what);
        mouse.Click(place, random.Next(40) == 0 ? 3.5f : Step * random.Next(1, 3));
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        Note("drag");
        Input.ReportPress(from);
        for (var share = 0f; share <= 1; share += 0.2f)
        {
            Input.ReportMove(Vector2.Lerp(from, to, share));
            game.Frame(Step);
        }
        Input.ReportRelease(to);
    }

    private void BeAway(int seconds)
    {
        Note($"away for {seconds} s");
        World.Life.ReportFocus(false);
        World.Life.ReportPause(true);
        game.Time.Advance(seconds);
        World.Life.ReportPause(false);
        World.Life.ReportFocus(true);
    }

    /// <summary>So that all screens have something to do.</summary>
    private void GetRich()
    {
        Note("rich");
        var data = game.Data;
        data.gamePlayGroup.UnlockPrestigeFeature();
        data.currencyGroup.addGem(150);
        data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, new BigNumberAlpha(random.Next(1, 100), random.Next(1, 8)));
        var hero = data.heroesGroup.mHeroesList[random.Next(data.heroesGroup.mHeroesList.Count)];
        if (!hero.isUnlocked()) hero.unlock();
        if (hero.rank < data.buildingGroup.tavernData.HighestRank) hero.SetCurrentRank(hero.rank + 1);
        data.currencyGroup.addCrystal(500);
        data.currencyGroup.addHoly(random.Next(1, 100_000));
        data.buildingGroup.blacksmithData.AddElement(random.Next(IDs.RARITY_UNCOMMON, IDs.RARITY_LEGENDARY), 3);
        data.equipmentGroup.GetRandom(true)?.Add(IDs.RARITY_UNCOMMON, 3);
        if (random.Next(3) == 0) data.arenaGroup.PayTicket(IDs.MODE_DUNGEON, 1);
        if (game.Mode.currentStage is > 0 and < 30) game.Mode.CurrentStageData.jumpStage(random.Next(30));
    }

    private void Check()
    {
        ledger.Check($"After {done} clicks");
        game.Run(4, Step);
        for (var i = 0; i < Samples; i++)
        {
            var place = AnyPlace();
            if (!IsUnseen(mouse.Under(place))) continue;
            game.Run(5, Step);
            if (mouse.Under(place) is { } hit && IsUnseen(hit)) throw new InvalidOperationException($"Nothing is to be seen at {place}, but {Mouse.PathOf(hit)} takes the clicks.");
        }
        player.PlayUntil(_ => MainPanel.instance is { InBattle: true, IsActive: false } && game.Battle!.isGameRunning(), 120);
    }

    private static bool IsUnseen(SceneObject? hit)
    {
        if (hit == null) return false;
        var graphic = hit.Get<Graphic>()!;
        var alpha = graphic.Alpha;
        for (var at = hit; at != null; at = at.Parent) alpha *= at.Get<CanvasGroup>()?.Alpha ?? 1;
        if (alpha < 0.02f) return true;
        // Areas that only feel belong to the field or to what lies on the open screen.
        return graphic is TouchArea && hit.Get<TapPanel>() == null && hit.GetAbove<PanelController>() is not { IsShowing: true };
    }

    /// <summary>Any, or one of the panel in front: few would find the way to the last popup otherwise, or to a door of the tower.</summary>
    private Control? FindControl()
    {
        if (random.Next(4) == 0 && MainPanel.instance?.GetHighestPanel() is BuildingPanel home
            && Array.Find([home.BtnCastle, home.BtnTavern, home.BtnMagicLab, home.BtnBlacksmith], mouse.CanClick) is { } door) return door;
        controls.Clear();
        if (MainPanel.instance is { IsActive: true } main && random.Next(2) == 0) main.GetHighestPanel().Object.GetAllBelow(controls, includeInactive: false);
        else
            foreach (var scene in World.Scenes.Loaded)
                foreach (var root in scene.Roots) root.GetAllBelow(controls, includeInactive: false);
        return controls.Count == 0 ? null : controls[random.Next(controls.Count)];
    }

    private Vector2 AnyPlace() => new Vector2(random.NextSingle(), random.NextSingle()) * Input.ScreenSize;

    private void Note(string what)
    {
        if (lastDone.Count == 12) lastDone.Dequeue();
        lastDone.Enqueue(what);
    }
}
