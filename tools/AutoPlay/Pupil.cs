using System.Globalization;
using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>Follows the lessons as a new player would: clicks what shines, and closes what he has read.</summary>
public sealed class Pupil
{
    private readonly Playthrough game;
    private readonly Dictionary<int, double> taken = [];
    private double began;

    public Pupil(Playthrough game)
    {
        this.game = game;
        if (TutorialsManager.Instance is not { } lessons) return;
        lessons.onTutorialRun += _ => (began, IsTaught) = (Now, true);
        lessons.onTutorialStop += lesson =>
        {
            (taken[lesson], IsTaught) = (Now - began, false);
            Story?.Invoke(string.Create(CultureInfo.InvariantCulture, $"lesson {lesson} {(TutorialsManager.IsFinished(lesson) ? "learnt" : "broken off")} after {Now - began:0} seconds"));
        };
    }

    /// <summary>Told of each lesson's end.</summary>
    public Action<string>? Story { get; init; }

    /// <summary>By lesson.</summary>
    public IReadOnlyDictionary<int, double> SecondsTaken => taken;

    /// <summary>He does nothing on his own meanwhile.</summary>
    public bool IsTaught { get; private set; }

    private double Now => game.World.Clock.UnscaledTime;

    /// <summary>Where he would click; null while no lesson shows anything.</summary>
    public static Vector2? FindShining(World world)
    {
        if (TransitionFXController.Instance?.FocusedTarget is { } target) return PixelOf(world, target);
        return MainPanel.instance is { IsAsking: false, HintWidget.IsRunning: true } ? world.Input.ScreenSize / 2 : null;
    }

    private static Vector2 PixelOf(World world, RectArea area) => Vector2.Transform(area.WorldCenter, world.Cameras.ToScreen(DrawOrder.InterfaceView));
}
