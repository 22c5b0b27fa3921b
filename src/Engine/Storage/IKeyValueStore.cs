namespace Varrow.Engine;

/// <summary>Named texts and whole numbers that outlive the run. What was set reaches the disk with a flush.</summary>
public interface IKeyValueStore
{
    string? GetString(string key);
    int? GetInt(string key);
    void SetString(string key, string value);
    void SetInt(string key, int value);
    bool Has(string key);

    /// <summary>Returns when everything is safely stored; throws when it is not.</summary>
    void Flush();

    /// <summary>Has everything stored as it is now and does not wait for it. Should that fail, the next flush throws unless it succeeds.</summary>
    void FlushSoon();
}
