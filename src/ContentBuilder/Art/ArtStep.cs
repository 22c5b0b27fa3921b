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
        var folders = new ArtFolders(context);
        var letters = new LetterMaker(context);
        letters.Make();

        // A figure names its drawing without the folder, its faces with it.
        var byName = drawings.Keys.Where(f => f.Path.StartsWith("art/", StringComparison.Ordinal)).ToLookup(f => Path.GetFileName(f.Path));
        var used = new ConcurrentDictionary<Drawing, bool>();
        Drawing? Find(string name)
        {
            var drawing = (context.Find(name) ?? byName[name].FirstOrDefault()) is { } file ? drawings[file] : null;
            if (drawing != null) used[drawing] = true;
            return drawing;
        }
        var figureMaker = new FigureMaker(context, new Palette(context), pictures, Find);
        var figures = context.Files.Where(f => f.Path.EndsWith(".motion", StringComparison.Ordinal) && f.Path.Split('/').Length == 2)
            .AsParallel().AsOrdered().Select(figureMaker.Make).OfType<FigureDraft>().ToList();
        var others = drawings.Values.OfType<Drawing>().Where(d => !used.ContainsKey(d) && d.File.Path.StartsWith("art/", StringComparison.Ordinal)).ToLookup(Part.AreIn);
        figures.AddRange(others[true].OrderBy(d => d.File.Path, StringComparer.Ordinal).AsParallel().AsOrdered().Select(figureMaker.MakeStill));
        foreach (var same in figures.GroupBy(f => f.Data.Name).Where(g => g.Count() > 1))
            context.Report(same.Last().File, 1, $"The name \"{same.Key}\" is already taken by {same.First().File.Path}.");
        var drawn = others[false].AsParallel().SelectMany(d => SpriteDraft.In(d, folders, pictures)).Concat(Portraits.Make(context, figures).AsParallel()).ToList();
        var sprites = drawn.Concat(OtherNames.Make(context, drawn)).OrderBy(s => s.Name, StringComparer.Ordinal).ThenBy(s => s.Place.File.Path, StringComparer.Ordinal).ToList();
        foreach (var (first, second) in sprites.Zip(sprites.Skip(1)).Where(p => p.First.Name == p.Second.Name))
            context.Report(second.Place.File, second.Place.Line, $"The name \"{second.Name}\" is already taken by {first.Place.File.Path}.");
        if (context.Faults.Count > 0) return;

        var atlas = Pack(context, letters, figures, sprites);
        if (context.Faults.Count > 0) return;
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
        foreach (var figure in figures.Where(f => !f.Pack(Packer(f.Group)))) context.Report(figure.File, 1, "The figure is too large for a page.");
        foreach (var sprite in sprites.OrderByDescending(s => s.Cutout.Height).Where(s => !Packer(s.Group).TryAdd([s.Cutout])))
            context.Report(sprite.Place.File, sprite.Place.Line, $"The picture is too large: a page has {AtlasPacker.PageSize} pixels each way.");
        return new Atlas(packers.Values);
    }
}
