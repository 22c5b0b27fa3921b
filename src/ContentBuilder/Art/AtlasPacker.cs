namespace Varrow.ContentBuilder;

/// <summary>Lays pictures out on pages. What is added together lands on one page.</summary>
public sealed class AtlasPacker(string group)
{
    public const int PageSize = 2048;

    /// <summary>Pixels between neighbours: none shines through while pages are shown at a quarter of their size or larger.</summary>
    public const int Gap = 8;

    private readonly List<AtlasPage> pages = [];

    public string Group => group;
    public IReadOnlyList<AtlasPage> Pages => pages;

    /// <summary>False when the pictures do not fit on any page together.</summary>
    public bool TryAdd(IEnumerable<Cutout> together)
    {
        var cutouts = together.Where(c => !c.IsEmpty).DistinctBy(c => c.Key).OrderByDescending(c => c.Height).ThenByDescending(c => c.Width).ThenBy(c => c.Key, StringComparer.Ordinal).ToList();
        if (cutouts.Count == 0 || pages.Any(p => p.TryAdd(cutouts))) return true;
        var page = new AtlasPage();
        if (!page.TryAdd(cutouts)) return false;
        pages.Add(page);
        return true;
    }
}
