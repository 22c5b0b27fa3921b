/*
 * Translates Raylib keys into the game's editing commands by two tables. Report handles one key
 * that went down; ReportRepeated asks the library about each key in the tables and sends the held
 * ones through Report too, so both follow the same rules for modifiers.
 */
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>The keys with which texts are edited; held ones repeat.</summary>
internal static class EditKeys
{
    private static readonly (KeyboardKey Key, EditKey Edit)[] Plain =
    [
        (KeyboardKey.Backspace, EditKey.Backspace), (KeyboardKey.Delete, EditKey.Delete),
        (KeyboardKey.Left, EditKey.Left), (KeyboardKey.Right, EditKey.Right), (KeyboardKey.Up, EditKey.Up), (KeyboardKey.Down, EditKey.Down),
        (KeyboardKey.Home, EditKey.Home), (KeyboardKey.End, EditKey.End),
        (KeyboardKey.Enter, EditKey.Enter), (KeyboardKey.KpEnter, EditKey.Enter),
    ];

    private static readonly (KeyboardKey Key, EditKey Edit)[] WithControl =
    [
        (KeyboardKey.A, EditKey.SelectAll), (KeyboardKey.C, EditKey.Copy), (KeyboardKey.X, EditKey.Cut), (KeyboardKey.V, EditKey.Paste),
    ];

    /// <summary>A key went down.</summary>
    public static void Report(InputState input, KeyboardKey pressed)
    {
        // Plain keys are matched before Control is looked at, so Control+Left still reports Left.
        // Shift goes along as a flag.
        foreach (var (key, edit) in Plain)
            if (key == pressed) input.ReportKey(edit, IsDown(KeyboardKey.LeftShift, KeyboardKey.RightShift));
        // Either Control or Super will do, the latter being Command on a Mac.
        if (!IsDown(KeyboardKey.LeftControl, KeyboardKey.RightControl) && !IsDown(KeyboardKey.LeftSuper, KeyboardKey.RightSuper)) return;
        foreach (var (key, edit) in WithControl)
            if (key == pressed) input.ReportKey(edit);
    }

    public static void ReportRepeated(InputState input)
    {
        // Modifiers are read anew at each repeat: V held after Control is let go stops pasting.
        foreach (var (key, _) in Plain) ReportRepeated(input, key);
        foreach (var (key, _) in WithControl) ReportRepeated(input, key);
    }

    private static void ReportRepeated(InputState input, KeyboardKey key)
    {
        if (Raylib.IsKeyPressedRepeat(key)) Report(input, key);
    }

    private static bool IsDown(KeyboardKey left, KeyboardKey right) => Raylib.IsKeyDown(left) || Raylib.IsKeyDown(right);
}
