/*
 * Packs content step by step and leaves alone what has not changed. The public Run lists the
 * content files, locks the output folder and hands each step to the private Run, several at once.
 * That one hashes what the step depends on and compares the key with the step's stamp. If they
 * differ, it takes the packed folder from ResultCache, which runs the step only when it has no
 * such result, then copies the files and writes a new stamp.
 */
namespace Varrow.ContentBuilder;

/// <summary>Brings a folder of packed content up to date.</summary>
public sealed class ContentBuild(string contentFolder, string outputFolder, string cacheFolder)
{
    /// <summary>In the packed folder: what each step put there, and from which ingredients.</summary>
    private const string StampFolder = ".built";

    private readonly ResultCache cache = new(cacheFolder);
    private readonly List<ContentFile> files = [];

    public static BuildStep[] AllSteps => [new ArtStep(), new SoundStep(), new TextStep(), new SheetStep()];

    /// <summary>What is wrong with the content; empty when all was packed.</summary>
    public IReadOnlyList<Fault> Run(params IEnumerable<BuildStep> steps)
    {
        var root = Path.GetFullPath(contentFolder);
        // Ordinal order keeps the ingredients, and so the key, independent of the order in which
        // the file system lists files.
        files.AddRange(Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
            .Select(f => new ContentFile(Path.GetRelativePath(root, f).Replace('\\', '/'), f))
            .OrderBy(f => f.Path, StringComparer.Ordinal));
        Directory.CreateDirectory(Path.Combine(outputFolder, StampFolder));
        using var mine = FileLock.Take(Path.Combine(outputFolder, StampFolder, "lock"));
        // Spreading the lazy query into a list runs the steps here, while the lock is still held.
        return [.. steps.AsParallel().AsOrdered().SelectMany(Run)];
    }

    private IReadOnlyList<Fault> Run(BuildStep step)
    {
        // An input that ends in a slash takes in all below that folder, any other must equal the
        // whole path: "fonts/" matches "fonts/round.json".
        var inputs = files.Where(f => step.Inputs.Any(i => i.EndsWith('/') ? f.Path.StartsWith(i, StringComparison.Ordinal) : f.Path == i)).ToList();
        // The module ids change the key when a step's code is compiled anew with changes, so old
        // results are not taken for new ones.
        var ingredients = string.Join('\n', [
            step.Name, ContentPack.FormatVersion.ToString(),
            .. step.Code.Select(a => a.ManifestModule.ModuleVersionId.ToString()),
            .. inputs.AsParallel().AsOrdered().Select(f => f.Path + f.Hash)]);
        var stamp = Path.Combine(outputFolder, StampFolder, step.Name);
        var key = ResultCache.Hash(ingredients);
        // The first line of a stamp is the key, the others are the files copied, relative to the
        // output folder. A file missing there makes the step copy again.
        var built = File.Exists(stamp) ? File.ReadAllLines(stamp) : [""];
        if (built[0] == key && built.Skip(1).All(f => File.Exists(Path.Combine(outputFolder, f)))) return [];

        IReadOnlyList<Fault> faults = [];
        var packed = cache.GetFolder(step.Name, ingredients, folder =>
        {
            var context = new StepContext(step, Path.GetFullPath(contentFolder), inputs, folder, cache);
            step.Run(context);
            faults = context.Faults;
            return faults.Count == 0;
        });
        // With faults the earlier output and its stamp stay as they were.
        if (packed == null) return faults;

        var made = Directory.EnumerateFiles(packed, "*", SearchOption.AllDirectories).Select(f => Path.GetRelativePath(packed, f)).ToList();
        // The stamp goes first and comes back last: if copying breaks off, the next run finds none
        // and copies again.
        File.Delete(stamp);
        foreach (var old in built.Skip(1).Except(made)) File.Delete(Path.Combine(outputFolder, old));
        foreach (var file in made)
        {
            var target = Path.Combine(outputFolder, file);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(Path.Combine(packed, file), target, true);
        }
        File.WriteAllLines(stamp, [key, .. made]);
        return [];
    }
}
