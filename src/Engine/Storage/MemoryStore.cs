namespace Varrow.Engine;

/// <summary>A store that lasts as long as the object: for tests and simulations.</summary>
public class MemoryStore : IKeyValueStore
{
    /// <summary>A name holds either a text or a number.</summary>
    protected Dictionary<string, string> Strings { get; } = new(StringComparer.Ordinal);
    protected Dictionary<string, int> Ints { get; } = new(StringComparer.Ordinal);

    public string? GetString(string key) => Strings.GetValueOrDefault(key);
    public int? GetInt(string key) => Ints.TryGetValue(key, out var value) ? value : null;

    public virtual void SetString(string key, string value)
    {
        Ints.Remove(key);
        Strings[key] = value;
    }

    public virtual void SetInt(string key, int value)
    {
        Strings.Remove(key);
        Ints[key] = value;
    }

    public bool Has(string key) => Strings.ContainsKey(key) || Ints.ContainsKey(key);

    public virtual void Flush() { }
    public virtual void FlushSoon() => Flush();
}
