/*
 * Sends taps and moves from a Finger to a real window and checks where and in what order the game
 * sees them. The window must be open before the finger looks for it, and events may arrive late,
 * so both tests poll for up to 1000 rounds and stop as soon as they have what they need.
 */
using System.Numerics;
using Raylib_cs;
using Varrow.Workbench;

namespace Varrow.Desktop.Tests;

[Collection(nameof(GameWindow))]
public class MouseTests
{
    [ScreenFact]
    public void Taps_that_begin_and_end_between_two_frames_all_reach_the_game()
    {
        using var screen = VirtualScreen.StartIfNone();
        using var window = new GameWindow("Taps");
        using var world = new World(new WorldServices());
        using var finger = new Finger("Taps");
        Raylib.PollInputEvents();       // the window takes its size
        Vector2[] places = [new(100, 50), new(300, 50), new(300, 80)];
        // X11 counts y from the top, the game from the bottom: the tap at 50 is sent to the height
        // less 50.
        foreach (var place in places) finger.Tap((int)place.X, (int)(window.PixelSize.Y - place.Y));

        var reader = new InputReader(world.Input, window);
        var began = new List<Vector2>();
        // They are here at once, but on a busy machine the screen's server may hand some on a moment later.
        for (var frame = 0; frame < 1000 && (began.Count < places.Length || world.Input.IsHeld); frame++)
        {
            // The order matters: polling fetches the events, the reader passes them on, and the
            // frame lets the world take them in.
            Raylib.PollInputEvents();
            reader.Read();
            world.Frame(0);
            began.AddRange(world.Input.Touches.Where(touch => touch.Phase == TouchPhase.Began).Select(touch => touch.Position));
        }
        Assert.Equal(places, began);
        Assert.False(world.Input.IsHeld);
    }

    [ScreenFact]
    public void The_pointer_is_where_the_player_sees_it_on_a_dense_screen()
    {
        using var screen = VirtualScreen.StartIfNone();
        using var finger = new Finger("Dense");
        if (screen != null) finger.MakeScreenDense();       // a developer's own stays as it is
        using var window = new GameWindow("Dense");
        finger.MoveTo(300, 200);
        for (var frame = 0; frame < 1000 && window.Pointer.X == 0; frame++) Raylib.PollInputEvents();
        // On the dense screen too the pointer is expected in the window's pixels, not divided by
        // 1.5.
        Assert.Equal(new Vector2(300, window.PixelSize.Y - 200), window.Pointer);
    }
}
