namespace Varrow.Tests;

/// <summary>Like a file: what was not flushed is gone with the program.</summary>
internal sealed class Disk : MemoryStore
{
    private Dictionary<string, string> flushed = [];

    public bool IsFull { get; set; }

    public override void Flush()
    {
        if (IsFull) throw new IOException("The disk is full.");
        flushed = new(Strings);
    }

    /// <summary>What the next run finds if this one is killed now.</summary>
    public Disk AfterCrash()
    {
        var left = new Disk();
        foreach (var (key, value) in flushed) left.SetString(key, value);
        left.Flush();
        return left;
    }
}
