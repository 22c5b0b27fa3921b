/*
 * Shows one lesson in a fresh battle, after a number of clicks on what the lesson points at. The
 * scene turns the ordinary lessons off, begins a battle with a king, waits until the game runs and
 * then starts the lesson. A Clicker component does the clicks by reporting input.
 */
using System.Globalization;
using Varrow.AutoPlay;

namespace Varrow.Workbench;

/// <summary>A lesson as its player sees it. "lesson:20/3" is the second one, after three clicks on what it shows.</summary>
public sealed class LessonScenes : SceneSet
{
    public LessonScenes() => AddFor("lesson", static (world, rest) =>
    {
        // The number of clicks may be left out: "lesson:20" gives one number, and the missing
        // second one counts as 0.
        var numbers = Array.ConvertAll(rest.Split('/'), text => int.Parse(text, CultureInfo.InvariantCulture));
        // Set before the battle begins, so that no other lesson gets in before the chosen one. The
        // setting is static and outlives this scene.
        DevSetting.SkipLessons = true;
        BattleScenes.BeginWithKing(world);
        world.Delayed.When(static () => GameManager.instance?.isGameRunning() == true, () =>
        {
            Classroom.Begin(numbers[0]);
            world.Create("Pupil").Add<Clicker>(clicker => clicker.Left = numbers.ElementAtOrDefault(1));
        });
    });

    private sealed class Clicker : Component, IUpdate
    {
        private const double SecondsBetween = 1.2;

        /// <summary>
        /// In the time of the game clock. It starts at 0, so the first click waits only for
        /// something to shine.
        /// </summary>
        private double next;

        /// <summary>Clicks to do.</summary>
        public int Left { get; set; }

        public void Update(float delta)
        {
            // Lets go of the press made in an earlier update, which completes the click. It stands
            // before the check of Left so that the last press is released too.
            if (World.Input.Touches.Count > 0) World.Input.ReportRelease(World.Input.Pointer);
            // A click is counted only when there is a place to press; while nothing shines, Left
            // stays as it is and each update looks again.
            if (Left == 0 || World.Clock.Time < next || Pupil.FindShining(World) is not { } place) return;
            (next, Left) = (World.Clock.Time + SecondsBetween, Left - 1);
            // The pointer goes there first, and the later release is reported at the pointer, so
            // press and release meet the same place.
            World.Input.ReportPointer(place);
            World.Input.ReportPress(place);
        }
    }
}
