namespace Varrow.Engine;

/// <summary>Files in a folder, read and written on other threads.</summary>
public sealed class DocumentFolder(string folder) : IDocuments
{
    public Task<string?> Read(string name) => Task.Run(() =>
    {
        var path = Path.Combine(folder, name);
        return File.Exists(path) ? File.ReadAllText(path) : null;
    });

    public Task Write(string name, string text) => Task.Run(() =>
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path + ".new", text);
        File.Move(path + ".new", path, overwrite: true);
    });
}
