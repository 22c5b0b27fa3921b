namespace Varrow.Engine;

/// <summary>Files in a folder, read and written on other threads.</summary>
public sealed class DocumentFolder(string folder) : IDocuments
{
    private Task writing = Task.CompletedTask;

    public Task<string?> Read(string name) => Task.Run(() =>
    {
        var path = Path.Combine(folder, name);
        return File.Exists(path) ? File.ReadAllText(path) : null;
    });

    /// <summary>One after the other: a slow drive may still be busy with the text before.</summary>
    public Task Write(string name, string text, bool keepsOld = false) => writing = writing.ContinueWith(_ =>
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path + ".new", text);
        if (keepsOld && File.Exists(path)) File.Move(path, FileStore.FindAside(path));
        File.Move(path + ".new", path, overwrite: true);
    }, TaskScheduler.Default);
}
