/*
 * Reports editing keys to the game's input, on the first press and on each repeat while held. Read
 * belongs in every frame, after the window's events are polled, since the library tells presses
 * apart only between two polls.
 */
using Raylib_cs;
using Varrow.Engine;

namespace Varrow.Desktop;

/// <summary>The keys with which texts are edited; held ones repeat.</summary>
internal static class EditKeys
{
    private static readonly (KeyboardKey Key, EditKey Edit)[] Plain =
    [
        (KeyboardKey.Backspace, EditKey.Backspace), (KeyboardKey.Delete, EditKey.Delete),
        (KeyboardKey.Left, EditKey.Left), (KeyboardKey.Right, EditKey.Right),
        (KeyboardKey.Home, EditKey.Home), (KeyboardKey.End, EditKey.End),
        (KeyboardKey.Enter, EditKey.Enter), (KeyboardKey.KpEnter, EditKey.Enter),
    ];

    private static readonly (KeyboardKey Key, EditKey Edit)[] WithControl =
    [
        (KeyboardKey.A, EditKey.SelectAll), (KeyboardKey.C, EditKey.Copy), (KeyboardKey.X, EditKey.Cut), (KeyboardKey.V, EditKey.Paste),
    ];

    public static void Read(InputState input)
    {
        // Shift goes along with the plain keys only; the shortcuts below are reported without it.
        var selects = IsDown(KeyboardKey.LeftShift, KeyboardKey.RightShift);
        foreach (var (key, edit) in Plain)
            if (Raylib.IsKeyPressed(key) || Raylib.IsKeyPressedRepeat(key)) input.ReportKey(edit, selects);
        // Plain keys are handled before this check, so Left still arrives as Left while Control is
        // held. Either Control or either Super key will do for the shortcuts.
        if (!IsDown(KeyboardKey.LeftControl, KeyboardKey.RightControl) && !IsDown(KeyboardKey.LeftSuper, KeyboardKey.RightSuper)) return;
        foreach (var (key, edit) in WithControl)
            if (Raylib.IsKeyPressed(key) || Raylib.IsKeyPressedRepeat(key)) input.ReportKey(edit);
    }

    private static bool IsDown(KeyboardKey left, KeyboardKey right) => Raylib.IsKeyDown(left) || Raylib.IsKeyDown(right);
}
