using Raylib_cs;
using Varrow.Engine;

namespace Varrow.Desktop;

/// <summary>Runs a game in a window until the player or the game ends it.</summary>
internal sealed class GameLoop(GameWindow window, Renderer renderer, TexturePages pages, Speakers speakers, World world, GameThread game)
{
    public static readonly Raylib_cs.Color Background = new(0x2B, 0x1A, 0x40, 255);

    private readonly InputReader input = new(world.Input);
    private readonly FramePacer pacer = new();

    /// <param name="isOver">Asked between two frames.</param>
    public void Run(Func<bool> isOver)
    {
        input.Read(window.PixelSize);
        world.Frame(0);
        while (!window.IsAskedToClose && !isOver())
        {
            world.Life.ReportPause(window.IsMinimized);
            world.Life.ReportFocus(window.HasFocus);
            if (world.Life.IsPaused)
            {
                Raylib.PollInputEvents();       // returns when something happens to the window
                pacer.SkipGap();
                continue;
            }
            input.Read(window.PixelSize);
            Draw(game.Start(pacer.Begin()));
            game.Wait();
            speakers.Play();
            pacer.Wait(GameWindow.RefreshRate);
        }
        world.Life.ReportClosing();
    }

    private void Draw(DrawList picture)
    {
        pages.LoadNext();
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Background);
        renderer.Draw(picture, window.PixelSize);
        Raylib.EndDrawing();
    }
}
