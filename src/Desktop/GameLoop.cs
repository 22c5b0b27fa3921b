using System.Diagnostics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>Runs a game in a window until the player or the game ends it.</summary>
internal sealed class GameLoop(GameWindow window, Renderer renderer, TexturePages pages, Speakers speakers, World world, GameThread game)
{
    public static readonly Raylib_cs.Color Background = new(0x2B, 0x1A, 0x40, 255);

    /// <summary>A monitor that sleeps, or a desktop that hides the window, takes one picture a second.</summary>
    private static readonly TimeSpan Unwatched = TimeSpan.FromSeconds(0.5);

    private readonly InputReader input = new(world.Input, window);
    private readonly FramePacer pacer = new();
    private TimeSpan drawing;

    /// <summary>The world is closed when this returns or throws, so that the game can save.</summary>
    /// <param name="isOver">Asked between two frames.</param>
    public void Run(Func<bool> isOver)
    {
        try
        {
            world.Input.ScreenSize = window.PixelSize;
            world.Frame(0);
            while (!window.IsAskedToClose && !isOver()) Step();
        }
        finally { world.Life.ReportClosing(); }
    }

    private void Step()
    {
        Raylib.PollInputEvents();
        world.Life.ReportFrame();
        world.Life.ReportPause(window.IsMinimized);
        world.Life.ReportFocus(window.HasFocus);
        if (world.Life.IsPaused)
        {
            pacer.SkipFrame();
            return;
        }
        input.Read();
        var seconds = pacer.Begin();
        // The battle must not slow down with the pictures; what only held the game up for a moment is not made up for.
        if (drawing < Unwatched || seconds > AppLife.LongestFrame.TotalSeconds) seconds = Math.Min(seconds, World.LongestStep);
        var picture = game.Start(game.PlayUnseen(seconds, speakers.Play));
        try { Draw(picture); }
        finally { game.Wait(); }
        speakers.Play();
        pacer.Wait(window.RefreshRate);
    }

    private void Draw(DrawList picture)
    {
        var begun = Stopwatch.GetTimestamp();
        pages.LoadNext();
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Background);
        renderer.Draw(picture, window.PixelSize);
        // What ends a drawing in the library also reads the input: a whole wait before the game would hear of it.
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        drawing = Stopwatch.GetElapsedTime(begun);
        window.Show();
    }
}
