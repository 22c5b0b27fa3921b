using Raylib_cs;
using Varrow.Engine;

namespace Varrow.Desktop;

/// <summary>Runs a game in a window until the player or the game ends it.</summary>
internal sealed class GameLoop(GameWindow window, Renderer renderer, TexturePages pages, Speakers speakers, World world)
{
    public static readonly Raylib_cs.Color Background = new(0x2B, 0x1A, 0x40, 255);

    private readonly InputReader input = new(world.Input);
    private readonly FramePacer pacer = new();

    /// <param name="isOver">Asked after every frame.</param>
    public void Run(Func<bool> isOver)
    {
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
            world.Frame(pacer.Begin());
            speakers.Play();
            pages.LoadNext();
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Background);
            renderer.Draw(world.Drawing, window.PixelSize);
            Raylib.EndDrawing();
            pacer.Wait(GameWindow.RefreshRate);
        }
        world.Life.ReportClosing();
    }
}
