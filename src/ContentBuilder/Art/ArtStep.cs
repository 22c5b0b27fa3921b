/*
 * Turns drawings, motion files and letters into one art file and its page files. Run makes
 * letters, figures and sprites, packs their cutouts on pages and only then writes, since the index
 * needs the final place of each picture. Faults collect in the context, and Run returns between
 * stages once there are any, before an output file is created. Figures must come before sprites:
 * DrawingSet notes which drawings the figures asked for, and sprites are made from the rest.
 */
namespace Varrow.ContentBuilder;

/// <summary>Packs drawings, figures and letters on atlas pages.</summary>
public sealed class ArtStep : BuildStep
{
    /// <summary>The group of pages that also holds the letters, so that labels and widgets are drawn in one go.</summary>
    private const string LetterGroup = "ui";

    /// <summary>Where those of the title keep what they wear only now and then.</summary>
    private const string SkinGroup = "skins";

    public override string Name => "art";
    public override string FaultCode => "VC001";
    public override string[] Inputs => ["art/", "rigs/", LetterMaker.FontFile];

    public override void Run(StepContext context)
    {
        var drawings = new DrawingSet(context);
        if (context.Faults.Count > 0) return;       // what is made of a faulty drawing would only be reported twice
        var pictures = new PictureMaker(context);
        var letters = new LetterMaker(context);
        letters.Make();
        var folders = new ArtFolders(context);
        var figures = MakeFigures(context, drawings, folders, pictures);
        var sprites = MakeSprites(context, drawings, folders, pictures, figures);
        if (context.Faults.Count > 0) return;

        var atlas = Pack(context, folders, letters, figures, sprites);
        // A picture that fitted nowhere is on no page, and Atlas.PageOf would answer -1 for it, so
        // nothing is finished then.
        if (context.Faults.Count > 0) return;
        var index = new ArtIndex([.. atlas.Pages], [.. sprites.Select(s => s.Finish(atlas))], [.. figures.Select(f => f.Finish(atlas))], letters.Finish(atlas));
        using (var file = new BinaryWriter(File.Create(context.Output(ContentPack.ArtFile)))) index.Write(file);
        // The number i is the one AtlasSpot.Page holds, so files and index must keep the same
        // order. Pages can be written side by side because each has its own file and drawing one
        // changes nothing in the atlas.
        Parallel.For(0, index.Pages.Length, i =>
        {
            using var file = File.Create(context.Output(ContentPack.PageName(i)));
            atlas.WritePage(i, file);
        });
    }

    /// <summary>Figures with a motion file, then those that are only drawn yet.</summary>
    private static List<FigureDraft> MakeFigures(StepContext context, DrawingSet drawings, ArtFolders folders, PictureMaker pictures)
    {
        var maker = new FigureMaker(context, new Palette(context), folders, pictures, drawings.Find);
        var rigs = context.Files.Where(f => f.Path.EndsWith(".motion", StringComparison.Ordinal) && f.Path.Split('/') is ["rigs", _]);
        // ToList finishes all motion files here, because the next line reads drawings.Unused and
        // must see what they claimed. AsOrdered keeps the order of the files although the work
        // runs in parallel.
        var figures = rigs.AsParallel().AsOrdered().Select(maker.Make).OfType<FigureDraft>().ToList();
        figures.AddRange(drawings.Unused.Where(Part.AreIn).AsParallel().AsOrdered().Select(maker.MakeStill));
        foreach (var same in figures.GroupBy(f => f.Data.Name).Where(g => g.Count() > 1))
            context.Report(same.Last().File, 1, $"The name \"{same.Key}\" is already taken by {same.First().File.Path}.");
        return figures;
    }

    private static List<SpriteDraft> MakeSprites(StepContext context, DrawingSet drawings, ArtFolders folders, PictureMaker pictures, List<FigureDraft> figures)
    {
        var sprites = drawings.Unused.Where(d => !Part.AreIn(d)).AsParallel().AsOrdered().SelectMany(d => SpriteDraft.In(d, folders, pictures)).ToList();
        sprites.AddRange(Portraits.Make(context, figures));
        // The spread reads the whole list of names before sprites grows, so a line can refer to a
        // drawn picture or a portrait, but not to a name that another line adds.
        sprites.AddRange([.. OtherNames.Make(context, sprites)]);
        foreach (var same in sprites.GroupBy(s => s.Name).Where(g => g.Count() > 1))
            context.Report(same.Last().Place.File, same.Last().Place.Line, $"The name \"{same.Key}\" is already taken by {same.First().Place.File.Path}.");
        return sprites;
    }

    private static Atlas Pack(StepContext context, ArtFolders folders, LetterMaker letters, List<FigureDraft> figures, List<SpriteDraft> sprites)
    {
        // Sorted by group name, so page numbers do not depend on which group is asked for first.
        var packers = new SortedDictionary<string, AtlasPacker>(StringComparer.Ordinal);
        AtlasPacker Packer(string group) => packers.TryGetValue(group, out var p) ? p : packers[group] = new AtlasPacker(group);
        Packer(LetterGroup).TryAdd(letters.Cutouts);
        var title = new TitleList(context, figures.Select(f => f.Data.Name).Concat(sprites.Select(s => s.Name)));
        // False sorts before true, so figures in the title list are packed first, and within both
        // halves the large ones go before the small.
        foreach (var figure in figures.OrderBy(f => !title.Has(f.Data.Name)).ThenByDescending(f => f.Area))
            if (title.Has(figure.Data.Name) ? !figure.PackSkins(Packer(figure.Group), Packer(SkinGroup)) : !figure.Pack(Packer(figure.Group)))
                context.Report(figure.File, 1, "The figure is too large for a page.");
        // The Where does the packing: TryAdd runs once for each sprite in sorted order, and only
        // those that fit nowhere reach the report.
        foreach (var sprite in sprites.OrderBy(s => !title.Has(s.Name)).ThenByDescending(s => s.Cutout.Height).Where(s => !Packer(s.Group).TryAdd([s.Cutout])))
            context.Report(sprite.Place.File, sprite.Place.Line, $"The picture is too large: a page has {AtlasPacker.PageSize} pixels each way.");
        return new Atlas(packers.Values, folders);
    }
}
