/*
 * Polls Raylib and passes on what it finds to the game's InputState. Each Read gives the screen
 * size and pointer first, then the button, wheel, keys and text, and last sets the cursor the game
 * wants. Two fields remember the previous pointer and cursor, so that only changes count.
 */
using System.Numerics;
using Raylib_cs;
using Varrow.Engine;

namespace Varrow.Desktop;

/// <summary>Reports to the game what mouse, fingers and keys did since the last frame.</summary>
internal sealed class InputReader(InputState input, GameWindow window)
{
    private Vector2 lastPointer;
    private bool isHand;

    public void Read()
    {
        var pixelSize = window.PixelSize;
        input.ScreenSize = pixelSize;
        var pointer = ToPixels(Raylib.GetMousePosition(), pixelSize);
        input.ReportPointer(pointer);
        // One call reports at most one of press, release and move, in that order of preference.
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) input.ReportPress(pointer);
        else if (Raylib.IsMouseButtonReleased(MouseButton.Left)) input.ReportRelease(pointer);
        else if (pointer != lastPointer && Raylib.IsMouseButtonDown(MouseButton.Left)) input.ReportMove(pointer);
        lastPointer = pointer;

        input.ReportWheel(Raylib.GetMouseWheelMove());
        // The queue also knows keys that were let go before anyone looked.
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            if ((KeyboardKey)key == KeyboardKey.Escape) input.ReportBack();
            if ((KeyboardKey)key == KeyboardKey.F11 || (KeyboardKey)key == KeyboardKey.Enter && IsAltHeld) window.ToggleFullScreen();
        }
        // The library gives whole code points. One above 65535, such as an emoji, does not fit a
        // char and is dropped, while the loop goes on emptying the queue.
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            if (letter <= char.MaxValue) input.ReportText((char)letter);
        EditKeys.Read(input);
        ShowPointer(input.ShowsHand);
    }

    private void ShowPointer(bool hand)
    {
        if (isHand == hand) return;
        isHand = hand;
        Raylib.SetMouseCursor(hand ? MouseCursor.PointingHand : MouseCursor.Default);
    }

    private static bool IsAltHeld => Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);

    /// <summary>From the window's units, downwards, to pixels, upwards.</summary>
    private static Vector2 ToPixels(Vector2 position, Vector2 pixelSize)
    {
        // With 1280 x 720 units on 2560 x 1440 pixels the scale is 2, so (100, 50) becomes (200,
        // 1340). The lower bound of 1 keeps a window without size from dividing by zero.
        var scale = pixelSize / new Vector2(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));
        return new Vector2(position.X * scale.X, pixelSize.Y - position.Y * scale.Y);
    }
}
