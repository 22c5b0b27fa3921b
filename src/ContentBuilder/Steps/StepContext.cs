using System.Collections.Concurrent;
using System.Text.Json;

namespace Varrow.ContentBuilder;

/// <summary>What a step may use: its files, a place for its results, and a memory for slow work. Safe from many threads.</summary>
public sealed class StepContext(BuildStep step, string root, IReadOnlyList<ContentFile> files, string output, ResultCache cache)
{
    private readonly Dictionary<string, ContentFile> byPath = files.ToDictionary(f => f.Path);
    private readonly ConcurrentBag<Fault> faults = [];

    public IReadOnlyList<ContentFile> Files => files;

    /// <summary>In order of file and line.</summary>
    public IReadOnlyList<Fault> Faults => [.. faults.Distinct().OrderBy(f => f.File, StringComparer.Ordinal).ThenBy(f => f.Line)];

    /// <summary>One of the step's files by its path below the content folder.</summary>
    public ContentFile? Find(string path) => byPath.GetValueOrDefault(path);

    /// <summary>The same for a file that must be there; reported when it is not.</summary>
    public ContentFile? Need(string path)
    {
        if (Find(path) is { } file) return file;
        faults.Add(new Fault(Path.Combine(root, path), 0, step.FaultCode, "This file is missing."));
        return null;
    }

    /// <param name="line">Counts from 1; 0 when the whole file is meant.</param>
    public void Report(ContentFile file, int line, string message) => faults.Add(new Fault(file.FullPath, line, step.FaultCode, message));

    /// <param name="line">Where the JSON begins.</param>
    public void Report(ContentFile file, JsonException fault, int line = 1) =>
        Report(file, line + (int)(fault.LineNumber ?? 0), fault.Message.Split(" Path:")[0].Split(" LineNumber:")[0]);

    /// <summary>Where to write a packed file, with its folder made. The path is relative to the packed folder.</summary>
    public string Output(string path)
    {
        var full = Path.Combine(output, path);
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        return full;
    }

    /// <summary>A text that the game finds with <see cref="ContentPack.Text"/>. No extension in the path.</summary>
    public void WriteText(string path, string text) => File.WriteAllText(Output($"{ContentPack.TextFolder}/{path}"), text);

    /// <summary>Bytes made before from the same ingredients, or made now and remembered, also for later builds.</summary>
    /// <param name="ingredients">All that the result depends on; raise a number among them when the code changes it.</param>
    public byte[] Remember(string ingredients, Func<byte[]> make) => cache.Get(step.Name, ingredients, make);
}
