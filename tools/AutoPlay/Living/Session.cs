using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>The game while its window is open: the player fights, learns, catches couriers, and answers whatever pops up.</summary>
public sealed class Session : IDisposable
{
    private const float Step = 1 / 30f, SecondsBetweenLooks = 0.5f, Taps = 3;

    /// <summary>Seconds that he waits for the next thing that a lesson shows.</summary>
    private const float Attention = 3;

    private readonly Habit habit;
    private readonly Ledger ledger;
    private readonly Player player;
    private readonly Pupil pupil;
    private readonly Mouse mouse;
    private readonly Random random;
    private float untilLook, attention;
    private bool isCourierThere, wantsCourier;

    public Session(Playthrough game, Habit habit, Ledger ledger, int seed)
    {
        (Game, this.habit, this.ledger, random) = (game, habit, ledger, new Random(seed));
        (pupil, mouse) = (new Pupil(game), new Mouse(game));
        player = new Player(game) { TapsPerSecond = Taps, Target = FindCourier, LeavesMilestones = true };
    }

    public Playthrough Game { get; }

    /// <summary>Levels bought, which is what a fight always has to offer.</summary>
    public int Purchases => player.Purchases;

    /// <summary>A lesson has him, and he does nothing on his own.</summary>
    public bool IsTaught => pupil.IsTaught && attention > 0;

    private static MainPanel? Main => MainPanel.instance;

    /// <summary>Fights, or watches what happens at home.</summary>
    /// <returns>The seconds that it took until that came to pass.</returns>
    public float Play(float seconds, Func<bool>? isDone = null)
    {
        var time = 0f;
        for (; time < seconds && isDone?.Invoke() != true; time += Step)
        {
            Game.Frame(Step);
            if (Main is { InBattle: true } && !IsTaught) player.Play(Step);
            untilLook -= Step;
            if (untilLook > 0) continue;
            (untilLook, attention) = (SecondsBetweenLooks, attention - SecondsBetweenLooks);
            if (Pupil.FindShining(Game.World) is { } place)
            {
                attention = Attention;
                mouse.Click(place);
            }
            else if (!IsTaught) AnswerScreens();
        }
        return time;
    }

    /// <summary>Something that has to come.</summary>
    public float PlayUntil(Func<bool> isDone, string what, float mostSeconds = 60)
    {
        var time = Play(mostSeconds, isDone);
        if (!isDone()) throw new TimeoutException($"{what} has not come after {mostSeconds} seconds; the front screen is {Main?.GetHighestPanel().GetType().Name}.");
        return time;
    }

    public void Dispose() => Game.Dispose();

    private void AnswerScreens()
    {
        if (Main is not { IsActive: true } main) return;
        var panel = main.GetHighestPanel();
        if (Answer(panel) is { IsUsable: true } button) ledger.Book(panel is MilestonePopup ? "milestones" : null, button.Click);
    }

    /// <summary>At home he has his own ways, and a show is watched to its end.</summary>
    private Button? Answer(PanelController panel) => panel switch
    {
        BuildingPanel or IntermissionPanel => null,
        WatchAdPopup { IsTransiting: false } offer when random.NextSingle() < habit.LikesShows => offer.mBtnYes,
        _ => MousePlayer.Answer(panel),
    };

    /// <summary>He decides once for each courier.</summary>
    private Vector2? FindCourier()
    {
        var isThere = Game.World.FindSingleton<GiftManager>()?.Courier is { IsFlying: true };
        if (isThere && !isCourierThere) wantsCourier = random.NextSingle() < habit.Catches;
        isCourierThere = isThere;
        if (!isThere || !wantsCourier || Game.World.Find<Courier>() is not { } courier) return null;
        var place = Vector2.Transform(courier.Object.Position.AsVector2(), Game.World.Cameras.ToScreen(DrawOrder.WorldView));
        return place.X > 0 && place.X < Game.World.Input.ScreenSize.X ? place : null;
    }
}
