namespace Varrow.Engine;

/// <summary>Named texts and whole numbers that outlive the run. What was set reaches the disk with <see cref="Flush"/>.</summary>
public interface IKeyValueStore
{
    string? GetString(string key);
    int? GetInt(string key);
    void SetString(string key, string value);
    void SetInt(string key, int value);
    bool Has(string key);
    void Delete(string key);

    /// <summary>Returns when everything is safely stored; throws when it is not.</summary>
    void Flush();
}
