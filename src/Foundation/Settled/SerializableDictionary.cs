namespace Varrow.Foundation;

/// <summary>A dictionary for data that is stored and read back.</summary>
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    public SerializableDictionary() { }
    public SerializableDictionary(IDictionary<TKey, TValue> pOther) : base(pOther) { }

    /// <summary>Holds the same as the other one afterwards, and nothing else.</summary>
    public void CopyFrom(IDictionary<TKey, TValue> pOther)
    {
        Clear();
        foreach (var (key, value) in pOther) Add(key, value);
    }
}

public sealed class StringStringDictionary : SerializableDictionary<string, string>;
public sealed class ObjectObjectDictionary : SerializableDictionary<SceneObject, SceneObject>;
public sealed class ObjectColorDictionary : SerializableDictionary<SceneObject, Color>;
