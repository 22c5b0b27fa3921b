using System.Collections.Concurrent;
using Varrow.Engine;

namespace Varrow.ContentBuilder;

/// <summary>Packs drawings, figures and letters on atlas pages.</summary>
public sealed class ArtStep : BuildStep
{
    /// <summary>The group of pages that also holds the letters, so that labels and widgets are drawn in one go.</summary>
    private const string LetterGroup = "ui";

    public override string Name => "art";
    public override string FaultCode => "VC001";
    public override string[] Inputs => ["art/", "rigs/", LetterMaker.FontFile];

    public override void Run(StepContext context)
    {
        var drawings = new ConcurrentDictionary<ContentFile, Drawing?>();
        context.Files.Where(f => f.Path.EndsWith(".svg", StringComparison.Ordinal)).AsParallel().ForAll(f => drawings[f] = Drawing.Load(context, f));
        var pictures = new PictureMaker(context);
        var letters = new LetterMaker(context);
        letters.Make();

        // A figure names its drawing without the folder, its faces with it.
        var byName = drawings.Keys.Where(f => f.Path.StartsWith("art/", StringComparison.Ordinal)).ToLookup(f => Path.GetFileName(f.Path));
        Drawing? Find(string name) => (context.Find(name) ?? byName[name].FirstOrDefault()) is { } file ? drawings[file] : null;
        var figures = context.Files.Where(f => f.Path.EndsWith(".motion", StringComparison.Ordinal) && f.Path.Split('/').Length == 2)
            .AsParallel().AsOrdered().Select(f => new FigureMaker(context, new Palette(context), pictures, Find).Make(f)).OfType<FigureDraft>().ToList();
        var sprites = drawings.Values.OfType<Drawing>().Where(d => !d.IsFigure && d.File.Path.StartsWith("art/", StringComparison.Ordinal))
            .AsParallel().SelectMany(d => SpriteDraft.In(d, pictures)).OrderBy(s => s.Name, StringComparer.Ordinal).ToList();
        foreach (var (first, second) in sprites.Zip(sprites.Skip(1)).Where(p => p.First.Name == p.Second.Name))
            second.Drawing.Report(second.Element, $"The name \"{second.Name}\" is already taken by {first.Drawing.File.Path}.");
        if (context.Faults.Count > 0) return;

        var atlas = Pack(context, letters, figures, sprites);
        var index = new ArtIndex([.. atlas.Pages], [.. sprites.Select(s => s.Finish(atlas))], [.. figures.Select(f => f.Finish(atlas))], letters.Finish(atlas));
        using (var file = new BinaryWriter(File.Create(context.Output(ContentPack.ArtFile)))) index.Write(file);
        Parallel.For(0, index.Pages.Length, i =>
        {
            using var file = File.Create(context.Output(ContentPack.PageName(i)));
            atlas.WritePage(i, file);
        });
    }

    private static Atlas Pack(StepContext context, LetterMaker letters, List<FigureDraft> figures, List<SpriteDraft> sprites)
    {
        var packers = new SortedDictionary<string, AtlasPacker>(StringComparer.Ordinal);
        AtlasPacker Packer(string group) => packers.TryGetValue(group, out var p) ? p : packers[group] = new AtlasPacker(group);
        Packer(LetterGroup).TryAdd(letters.Cutouts);
        foreach (var figure in figures.Where(f => !f.Pack(Packer("figures")))) context.Report(context.Find($"rigs/{figure.Data.Name}.motion")!, 1, "The figure is too large for a page.");
        foreach (var sprite in sprites.OrderByDescending(s => s.Cutout.Height).Where(s => !Packer(s.Group).TryAdd([s.Cutout])))
            sprite.Drawing.Report(sprite.Element, $"The picture is too large: a page has {AtlasPacker.PageSize} pixels each way.");
        return new Atlas(packers.Values);
    }
}
