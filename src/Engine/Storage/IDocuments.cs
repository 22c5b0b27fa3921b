namespace Varrow.Engine;

/// <summary>
/// The player's own documents, which many have copied to a cloud. They may lie on a slow drive, or on none: nobody waits for
/// them, and a task that failed tells why.
/// </summary>
public interface IDocuments
{
    /// <summary>Null when there is no such file.</summary>
    Task<string?> Read(string name);

    /// <summary>A file that was there before stays until the new one is whole.</summary>
    /// <param name="keepsOld">It stays after that, too, under a name that nothing else has.</param>
    Task Write(string name, string text, bool keepsOld = false);
}
