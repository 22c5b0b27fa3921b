/*
 * Turns recipes and scores into sound files and one index that describes them. Run gathers the
 * sources in a SoundBook, renders them on many threads, and writes the index once no fault is
 * left. Each version of a sound becomes its own file, taken from the context's memory when its
 * ingredients are unchanged.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Varrow.Synth;

namespace Varrow.ContentBuilder;

/// <summary>Renders the recipes of all effects and the scores of all music.</summary>
public sealed class SoundStep : BuildStep
{
    private const string Effects = "sounds/", Music = "music/";

    public override string Name => "sounds";
    public override string FaultCode => "VC040";
    public override string[] Inputs => [Effects, Music];
    public override IEnumerable<Assembly> Code => [typeof(SoundStep).Assembly, typeof(SoundBook).Assembly];

    public override void Run(StepContext context)
    {
        var book = new SoundBook();
        foreach (var file in context.Files)
        {
            if (file.Path.StartsWith(Effects, StringComparison.Ordinal)) book.AddEffects(file.Path, file.ReadLines());
            else book.AddMusic(file.Path, file.ReadLines());
        }
        // Rendering still follows, so that its faults show up in the same build.
        foreach (var fault in book.FindFaults()) Report(context, fault);

        // A piece of music takes hundreds of megabytes: only two are rendered at once, beside the effects.
        var music = book.Sounds.ToLookup(sound => sound.IsMusic);
        // A sound that failed has no entry, so this may be read only after the check for faults.
        var seconds = new ConcurrentDictionary<SoundSource, float[]>();
        Parallel.Invoke(() => Parallel.ForEach(music[true], new ParallelOptions { MaxDegreeOfParallelism = 2 }, Pack), () => Parallel.ForEach(music[false], Pack));
        if (context.Faults.Count > 0) return;

        using var index = new BinaryWriter(File.Create(context.Output(ContentPack.SoundsFile)));
        // The order is the book's, not that in which the threads finished. Files and seconds both
        // run from version 0 upwards, so they match by position.
        index.WriteAll(book.Sounds, sound =>
        {
            var files = Enumerable.Range(0, sound.Versions).Select(sound.FileName).ToArray();
            new SoundClipInfo(sound.Name, sound.Id, sound.IsMusic, sound.IsLoop, sound.Kind, sound.Limit, [.. files.Select(PathOf)], seconds[sound]).Write(index);
        });

        void Pack(SoundSource sound)
        {
            // Caught here, because an exception that left the loop would keep other sounds from
            // being rendered.
            try { seconds[sound] = [.. Enumerable.Range(0, sound.Versions).Select(version => SoundStep.Pack(context, sound, version))]; }
            catch (RecipeException fault) { Report(context, fault); }
        }
    }

    /// <summary>Answers with the length in seconds.</summary>
    private static float Pack(StepContext context, SoundSource sound, int version)
    {
        // This id differs once the synth is compiled from changed code, so sounds rendered by the
        // old code are not reused.
        var synth = typeof(SoundBook).Assembly.ManifestModule.ModuleVersionId;
        var file = context.Remember($"{synth}\n{version}\n{sound.Text}", () => sound.Render(version));
        File.WriteAllBytes(context.Output(PathOf(sound.FileName(version))), file);
        return SoundSource.SecondsOf(file);
    }

    private static string PathOf(string file) => $"sounds/{file}";

    /// <summary>
    /// The fault must name a path that was given to the book, or Find has no file for it.
    /// </summary>
    private static void Report(StepContext context, RecipeException fault) =>
        context.Report(context.Find(fault.Line.File)!, fault.Line.Number, fault.Message);
}
