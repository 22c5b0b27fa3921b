namespace Varrow.Desktop;

/// <summary>
/// For who started the game from a terminal. It may be closed by now, and desktops keep these lines in a file, whose disk may
/// be full: no line is worth the game, so one that cannot be written is left out.
/// </summary>
internal static class Terminal
{
    public static void Print(string text) => Write(Console.Out, text);
    public static void Complain(string text) => Write(Console.Error, text);

    private static void Write(TextWriter target, string text)
    {
        try { target.WriteLine(text); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }
}
