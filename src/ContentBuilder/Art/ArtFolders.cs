using System.Globalization;

namespace Varrow.ContentBuilder;

/// <summary>How the pictures of a folder are drawn and packed.</summary>
/// <param name="Scale">Drawing units in a canvas unit. A drawing can differ with data-scale.</param>
/// <param name="Detail">Pixels in a drawing unit.</param>
public readonly record struct ArtFolder(float Scale, float Detail);

/// <summary>The list of art folders. Each has atlas pages of its own.</summary>
public sealed class ArtFolders
{
    public const string Path = "art/folders.txt";
    private const string Kept = "kept";
    private static readonly ArtFolder Usual = new(2, 1);

    private readonly Dictionary<string, ArtFolder> folders = [];
    private readonly HashSet<string> kept = [];

    public ArtFolders(StepContext context)
    {
        if (context.Find(Path) is not { } file) return;
        foreach (var (line, words) in file.ReadWords())
        {
            if (words is [var name, var units, var pixels, .. [] or [Kept]] && TryNumber(units, out var scale) && TryNumber(pixels, out var detail))
            {
                folders[name] = new ArtFolder(scale, detail);
                if (words[^1] == Kept) kept.Add(name);
            }
            else context.Report(file, line, $"A line holds a folder, the drawing units in a canvas unit, the pixels in a drawing unit, and perhaps \"{Kept}\".");
        }
    }

    /// <summary>The folders between "art" and the file, such as "backgrounds/hell".</summary>
    public static string NameOf(ContentFile file) => string.Join('/', file.Path.Split('/')[1..^1]);

    /// <summary>Its pages stay in memory. This is not handed on to folders within it.</summary>
    public bool IsKept(string name) => kept.Contains(name);

    /// <summary>A folder within a folder is like the outer one.</summary>
    public ArtFolder Of(ContentFile file) => folders.GetValueOrDefault(NameOf(file).Split('/')[0], Usual);

    private static bool TryNumber(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && number > 0;
}
