/*
 * Draws screens of the game onto PNG sheets, three screens to a sheet. Take makes an empty sheet
 * of the size that WidthOf and HeightOf work out, and Draw fills one screen's block: a title, then
 * a row for each language and a column for each window. One Studio serves all of them, begun anew
 * for each language and only resized between windows.
 */
using System.Numerics;
using Raylib_cs;

namespace Varrow.Workbench;

/// <summary>Pictures of the whole game to be looked at side by side: a line for each language, all windows beside each other.</summary>
internal static class ContactSheets
{
    private const int ScreensPerSheet = 3;
    private const int Gap = 6, TitleHeight = 22;
    private const float Settling = 0.25f;       // seconds for what moves when the window changes

    private static readonly Vector2[] Windows = [new(1920, 1080), new(1280, 1024), new(2560, 1080), new(1280, 720)];

    /// <param name="start">Only the screens whose names begin so.</param>
    /// <param name="height">Of each picture on the sheet.</param>
    public static int Take(string folder, string start, int height)
    {
        Directory.CreateDirectory(folder);
        using var studio = new Studio();
        foreach (var screens in GameScreens.All().Where(screen => screen.Name.StartsWith(start, StringComparison.Ordinal)).Chunk(ScreensPerSheet))
        {
            var sheet = Raylib.GenImageColor(WidthOf(height), screens.Length * HeightOf(height), Raylib_cs.Color.Black);
            for (var i = 0; i < screens.Length; i++) Draw(studio, ref sheet, screens[i], i * HeightOf(height), height);
            // Named after the sheet's first screen, with signs unfit for file names replaced:
            // "strip:knight/run" becomes "strip-knight-run.png".
            var file = Path.Combine(folder, screens[0].Name.Replace('/', '-').Replace(':', '-') + ".png");
            if (!Raylib.ExportImage(sheet, file)) throw new IOException($"{file} cannot be written.");
            Raylib.UnloadImage(sheet);
            Console.WriteLine($"{file}: {string.Join(", ", screens.Select(static screen => screen.Name))}");
        }
        return 0;
    }

    /// <summary>
    /// Must add up just as Draw moves "left": for height 270 the pictures are 480, 337, 640 and 480
    /// wide, with four gaps 1961 in all.
    /// </summary>
    private static int WidthOf(int height) => Windows.Sum(window => Scaled(window, height) + Gap);
    private static int HeightOf(int height) => TitleHeight + Localization.languageDict.Count * (height + Gap);
    private static int Scaled(Vector2 window, int height) => (int)(height * window.X / window.Y);

    private static void Draw(Studio studio, ref Raylib_cs.Image sheet, (string Name, float Seconds) screen, int top, int height)
    {
        Raylib.ImageDrawText(ref sheet, screen.Name, Gap, top + 2, 20, Raylib_cs.Color.White);
        var build = SceneSet.Find(screen.Name) ?? throw new ArgumentException($"There is no scene \"{screen.Name}\".");
        top += TitleHeight;
        // True sorts after false, so descending order puts the default language in the first row.
        foreach (var language in Localization.languageDict.Keys.OrderByDescending(static language => language == Localization.defaultLanguage))
        {
            studio.Begin(build, Windows[0], language);
            // Stops short by the time the first window takes to settle: a screen at 3 seconds runs
            // 2.75 and then 0.25. Later windows are each taken a quarter second further on.
            studio.Run(screen.Seconds - Settling);
            var left = 0;
            foreach (var window in Windows)
            {
                studio.Resize(window);
                studio.Run(Settling);
                var picture = studio.Picture();
                var place = new Rectangle(left, top, Scaled(window, height), height);
                Raylib.ImageResize(ref picture, (int)place.Width, height);
                Raylib.ImageDraw(ref sheet, picture, new Rectangle(0, 0, place.Width, height), place, Raylib_cs.Color.White);
                // Raylib images are not garbage collected, so each picture is released once it is
                // copied onto the sheet.
                Raylib.UnloadImage(picture);
                left += (int)place.Width + Gap;
            }
            top += height + Gap;
        }
    }
}
