namespace Varrow.Engine;

/// <summary>Documents that are gone with the program.</summary>
public sealed class MemoryDocuments : IDocuments
{
    public Dictionary<string, string> Files { get; } = [];

    /// <summary>The drive is full, or away.</summary>
    public bool IsBroken { get; set; }

    /// <summary>The files lie in a cloud that cannot be reached.</summary>
    public bool IsOffline { get; set; }

    /// <summary>The drive has gone to sleep for good.</summary>
    public bool IsSilent { get; set; }

    public Task<string?> Read(string name) =>
        IsSilent ? new TaskCompletionSource<string?>().Task :
        IsOffline ? Task.FromException<string?>(new IOException($"{name} cannot be read.")) : Task.FromResult(Files.GetValueOrDefault(name));

    public Task Write(string name, string text, bool keepsOld = false)
    {
        if (IsSilent) return new TaskCompletionSource().Task;
        if (IsBroken) return Task.FromException(new IOException($"{name} cannot be written."));
        if (keepsOld && Files.TryGetValue(name, out var old)) Files[FindAside(name)] = old;
        Files[name] = text;
        return Task.CompletedTask;
    }

    private string FindAside(string name) => name + ".damaged" is var aside && Files.ContainsKey(aside) ? FindAside(aside) : aside;
}
