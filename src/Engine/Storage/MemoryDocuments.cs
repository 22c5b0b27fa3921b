namespace Varrow.Engine;

/// <summary>Documents that are gone with the program.</summary>
public sealed class MemoryDocuments : IDocuments
{
    public Dictionary<string, string> Files { get; } = [];

    /// <summary>The drive is full, or away.</summary>
    public bool IsBroken { get; set; }

    /// <summary>The files lie in a cloud that cannot be reached.</summary>
    public bool IsOffline { get; set; }

    public Task<string?> Read(string name) =>
        IsOffline ? Task.FromException<string?>(new IOException($"{name} cannot be read.")) : Task.FromResult(Files.GetValueOrDefault(name));

    public Task Write(string name, string text)
    {
        if (IsBroken) return Task.FromException(new IOException($"{name} cannot be written."));
        Files[name] = text;
        return Task.CompletedTask;
    }
}
