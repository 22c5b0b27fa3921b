using System.Globalization;

namespace Varrow.ContentBuilder;

/// <summary>Pictures that the game asks for by another name, perhaps in another size. They cost no room.</summary>
public static class OtherNames
{
    public const string Path = "art/names.txt";

    /// <summary>Lines of: new name, picture, then perhaps its height in canvas units.</summary>
    public static IEnumerable<SpriteDraft> Make(StepContext context, IReadOnlyCollection<SpriteDraft> sprites)
    {
        if (context.Find(Path) is not { } file) yield break;
        foreach (var (line, words) in file.ReadWords())
        {
            var height = 0f;
            if (words.Length is < 2 or > 3 || words.Length == 3 && !(float.TryParse(words[2], NumberStyles.Float, CultureInfo.InvariantCulture, out height) && height > 0))
                context.Report(file, line, "A line holds a new name, a picture and perhaps its height in canvas units.");
            else if (sprites.FirstOrDefault(s => s.Name == words[1]) is not { } other)
                context.Report(file, line, $"There is no picture \"{words[1]}\".");
            else
                yield return other.Resized(height > 0 ? height / other.Size.Y : 1) with { Name = words[0], Place = new Place(file, line) };
        }
    }
}
