/*
 * Read polls the window and hands pointer, button, wheel and keys to InputState, then lets the
 * game's answer pick the cursor. The two fields carry over between calls, so that moves and cursor
 * changes count only when something differs.
 */
using System.Numerics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>Reports to the game what mouse, fingers and keys did since the last frame.</summary>
internal sealed class InputReader(InputState input, GameWindow window)
{
    private Vector2 lastPointer;
    private bool isHand;

    public void Read()
    {
        input.ScreenSize = window.PixelSize;
        var pointer = window.Pointer;
        input.ReportPointer(pointer);
        window.Button.Report(input);
        // Only a drag is a move. lastPointer follows even with the button up, so a press after
        // hovering doesn't report the hover.
        if (pointer != lastPointer && Raylib.IsMouseButtonDown(MouseButton.Left)) input.ReportMove(pointer);
        lastPointer = pointer;

        input.ReportWheel(Raylib.GetMouseWheelMove());
        // The queue also knows keys that were let go before anyone looked.
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed()) Press((KeyboardKey)key);
        // Letters above U+FFFF, such as most emoji, don't fit one char and are dropped, but the
        // queue is still emptied.
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            if (letter <= char.MaxValue) input.ReportText((char)letter);
        EditKeys.ReportRepeated(input);
        ShowPointer(input.ShowsHand);
    }

    private void Press(KeyboardKey key)
    {
        if (key == KeyboardKey.Escape) input.ReportBack();
        // Alt+Enter toggles and is kept from EditKeys; Escape still reaches it, since the else
        // belongs to this condition alone.
        if (key == KeyboardKey.F11 || key == KeyboardKey.Enter && IsAltHeld) window.ToggleFullScreen();
        else EditKeys.Report(input, key);
    }

    private void ShowPointer(bool hand)
    {
        if (isHand == hand) return;
        isHand = hand;
        Raylib.SetMouseCursor(hand ? MouseCursor.PointingHand : MouseCursor.Default);
    }

    private static bool IsAltHeld => Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
}
