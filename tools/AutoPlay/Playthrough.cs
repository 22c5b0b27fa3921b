using System.Runtime.CompilerServices;

namespace Varrow.AutoPlay;

/// <summary>The real game without a window, moved as fast as the machine can. It may be closed and started again.</summary>
public sealed class Playthrough : IDisposable
{
    private const float Step = 1 / 60f, MostSeconds = 40;

    private readonly WorldServices services;
    private readonly HeadlessHost host;
    private string? reported;

    /// <param name="hasLessons">Otherwise the player has had them all.</param>
    public Playthrough(ContentPack content, int seed, IKeyValueStore? store = null, ManualTime? time = null, IDocuments? documents = null, bool hasLessons = false)
    {
        services = new WorldServices
        {
            Content = content,
            Seed = seed,
            Store = store ?? new MemoryStore(),
            RealTime = time ?? new ManualTime(),
            Documents = documents ?? new MemoryDocuments(),
        };
        host = new HeadlessHost(services);
        World.IsDrawn = false;
        World.Log.Written += (level, text) => { if (level == LogLevel.Error) reported ??= text; };
        DevSetting.SkipLessons = !hasLessons;
        DevSetting.EnableLog = true;
        GameStart.Begin(World);
    }

    /// <summary>Otherwise somebody has to click.</summary>
    public bool ChoosesKings { get; init; } = true;

    /// <summary>Who is chosen as soon as he has joined; null: whoever led before.</summary>
    public int? King { get; init; }

    public World World => host.World;
    public IKeyValueStore Store => services.Store;
    public ManualTime Time => (ManualTime)services.RealTime;
    public GameManager? Battle => GameManager.instance;
    public GameData Data => GameData.getInstance();
    public GameModeData Mode => Data.CurrentGameMode();

    /// <summary>The splash is over and the first wave is on its way.</summary>
    public bool HasBattle => Battle is { } battle && !battle.isGameState(GAME_STATE.HOME);

    /// <summary>Fails on the first error that the game reports.</summary>
    public void Frame(float seconds)
    {
        host.Frame(seconds);
        if (reported != null) throw new InvalidOperationException($"The game reports: {reported}");
        // A run waits for its king. Lessons choose heroes there, which is up to the player.
        if (!ChoosesKings || MainPanel.instance?.SelectCharacterPanel is not { IsShowing: true, IsLock: true } picker || !Mode.isNeedEquippKing()) return;
        if (Data.leadersGroup.GetUnlockedLeaders().Find(leader => leader.getId() == King) is { } king && king != picker.selectedHero) picker.SelectHero(king);
        picker.BtnSelect.Click();
    }

    public void Run(float seconds, float step = Step)
    {
        for (var frames = (int)MathF.Round(seconds / step); frames > 0; frames--) Frame(step);
    }

    /// <summary>Until it has come true by itself.</summary>
    public void RunUntil(Func<bool> isDone, [CallerArgumentExpression(nameof(isDone))] string what = "")
    {
        for (var left = MostSeconds; !isDone(); left -= Step)
        {
            if (left <= 0) throw new TimeoutException($"After {MostSeconds} seconds this has not come true: {what}");
            Frame(Step);
        }
    }

    /// <summary>Runs until the battle stands.</summary>
    public Playthrough Begin()
    {
        RunUntil(() => HasBattle);
        return this;
    }

    /// <summary>All that exists in the game now.</summary>
    public int CountObjects()
    {
        return World.Scenes.Loaded.Append(World.Scenes.Lasting).Sum(scene => scene.Roots.Sum(Count));

        static int Count(SceneObject item) => 1 + item.Children.Sum(Count);
    }

    /// <summary>As when the player closes the window.</summary>
    public void Dispose()
    {
        World.Life.ReportClosing();
        host.Dispose();
    }
}
