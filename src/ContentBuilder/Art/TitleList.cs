namespace Varrow.ContentBuilder;

/// <summary>What the player sees first, and therefore is packed first.</summary>
public sealed class TitleList
{
    public const string Path = "art/title.txt";

    private readonly HashSet<string> names = [];

    /// <param name="known">The names of all figures and pictures.</param>
    public TitleList(StepContext context, IEnumerable<string> known)
    {
        if (context.Find(Path) is not { } file) return;
        var there = known.ToHashSet();
        var lines = file.ReadLines();
        for (var i = 0; i < lines.Length; i++)
            foreach (var name in lines[i].Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
                if (there.Contains(name)) names.Add(name);
                else context.Report(file, i + 1, $"There is no figure or picture \"{name}\".");
    }

    public bool Has(string name) => names.Contains(name);
}
