using System.Diagnostics;

namespace Varrow.ContentBuilder.Tests;

/// <summary>A small content folder of its own, built into a folder beside it.</summary>
public sealed class ContentFolder : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("varrow-content-").FullName;

    /// <summary>What the game itself is packed from.</summary>
    public static string OfTheGame { get; } = FindOfTheGame();

    public string Packed => Path.Combine(root, "packed");

    public void Write(string path, string text)
    {
        var file = Path.Combine(root, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public void Delete(string path) => File.Delete(Path.Combine(root, "content", path));

    /// <summary>Faults as "path(line): message", the path below the content folder and written alike on every system.</summary>
    public string[] Build(params BuildStep[] steps) =>
    [
        .. new ContentBuild(Path.Combine(root, "content"), Packed, Path.Combine(root, "cache")).Run(steps.Length > 0 ? steps : [new ArtStep()])
            .Select(f => $"{Path.GetRelativePath(Path.Combine(root, "content"), f.File).Replace('\\', '/')}({f.Line}): {f.Message}"),
    ];

    /// <summary>Folders that the cache keeps of a step.</summary>
    public int CountResults(BuildStep step) => Directory.GetDirectories(Path.Combine(root, "cache", "packed", step.Name)).Length;

    /// <summary>What the builder prints as a program of its own, with no more memory than that.</summary>
    public string Build(int megabytes)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(ContentBuild).Assembly.Location, Path.Combine(root, "content"), Packed, Path.Combine(root, "cache")]) { RedirectStandardOutput = true };
        start.Environment["DOTNET_GCHeapHardLimit"] = $"{megabytes << 20:X}";
        using var builder = Process.Start(start)!;
        return builder.StandardOutput.ReadToEnd();
    }

    public ContentPack Open()
    {
        Assert.Empty(Build());
        return ContentPack.Open(Packed);
    }

    public void Dispose() => Directory.Delete(root, true);

    private static string FindOfTheGame()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root.FullName, "Varrow.slnx"))) root = root.Parent!;
        return Path.Combine(root.FullName, "content");
    }
}
