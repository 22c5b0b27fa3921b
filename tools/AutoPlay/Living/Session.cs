using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>The game while its window is open: the player fights, catches couriers, and answers whatever pops up.</summary>
public sealed class Session : IDisposable
{
    private const float Step = 1 / 30f, SecondsBetweenLooks = 0.5f, Taps = 3;

    private readonly Habit habit;
    private readonly Player player;
    private readonly Random random;
    private float untilLook;
    private bool isCourierThere, wantsCourier;

    public Session(Playthrough game, Habit habit, int seed)
    {
        (Game, this.habit, random) = (game, habit, new Random(seed));
        player = new Player(game) { TapsPerSecond = Taps, Target = FindCourier };
    }

    public Playthrough Game { get; }

    /// <summary>Levels bought, which is what a fight always has to offer.</summary>
    public int Purchases => player.Purchases;

    private static MainPanel? Main => MainPanel.instance;

    /// <summary>Fights, or watches what happens at home.</summary>
    /// <returns>The seconds that it took until that came to pass.</returns>
    public float Play(float seconds, Func<bool>? isDone = null)
    {
        var time = 0f;
        for (; time < seconds && isDone?.Invoke() != true; time += Step)
        {
            Game.Frame(Step);
            if (Main is { InBattle: true }) player.Play(Step);
            untilLook -= Step;
            if (untilLook > 0) continue;
            untilLook = SecondsBetweenLooks;
            AnswerScreens();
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

    private static void AnswerScreens()
    {
        if (Main is { IsActive: true } main && main.GetHighestPanel() is not BuildingPanel and var panel && MousePlayer.Answer(panel) is { IsUsable: true } button) button.Click();
    }

    /// <summary>He decides once for each courier.</summary>
    private Vector2? FindCourier()
    {
        var isThere = Game.World.FindSingleton<GiftManager>()?.Courier is { IsFlying: true };
        if (isThere && !isCourierThere) wantsCourier = random.NextSingle() < habit.Catches;
        isCourierThere = isThere;
        if (!isThere || !wantsCourier || Game.World.Find<Courier>() is not { } courier) return null;
        var place = Vector2.Transform(new Vector2(courier.Object.Position.X, courier.Object.Position.Y), Game.World.Cameras.ToScreen(DrawOrder.WorldView));
        return place.X > 0 && place.X < Game.World.Input.ScreenSize.X ? place : null;
    }
}
