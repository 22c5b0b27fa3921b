using System.Collections.Concurrent;

namespace Varrow.ContentBuilder;

/// <summary>All drawings of the content, and which of them belong to figures.</summary>
public sealed class DrawingSet
{
    private readonly StepContext context;
    private readonly Dictionary<ContentFile, Drawing?> drawings;
    private readonly ILookup<string, ContentFile> byName;
    private readonly ConcurrentDictionary<Drawing, bool> used = [];

    public DrawingSet(StepContext context)
    {
        this.context = context;
        drawings = context.Files.Where(f => f.Path.EndsWith(".svg", StringComparison.Ordinal)).AsParallel().AsOrdered()
            .Select(f => (File: f, Drawing: Drawing.Load(context, f)))
            .AsSequential().ToDictionary(d => d.File, d => d.Drawing);
        byName = drawings.Keys.Where(IsArt).ToLookup(f => Path.GetFileName(f.Path));
    }

    /// <summary>Those that no figure has asked for.</summary>
    public IEnumerable<Drawing> Unused => drawings.Values.OfType<Drawing>().Where(d => !used.ContainsKey(d) && IsArt(d.File));

    /// <summary>For a figure: by a whole path, or by the file's name alone when it lies among the art.</summary>
    public Drawing? Find(string name)
    {
        var drawing = (context.Find(name) ?? byName[name].FirstOrDefault()) is { } file ? drawings[file] : null;
        if (drawing != null) used[drawing] = true;
        return drawing;
    }

    private static bool IsArt(ContentFile file) => file.Path.StartsWith("art/", StringComparison.Ordinal);
}
