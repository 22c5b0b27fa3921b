namespace Varrow.Rules;

/// <summary>A text that is looked up when it is first needed, with a default for keys that have none.</summary>
public sealed class LocalizationGetter(string key, string defaultStr = "")
{
    private int mIndex = -1;
    private bool mCheckKey;

    /// <summary>In the language of the moment.</summary>
    public string Get()
    {
        if (!mCheckKey)
        {
            Localization.Get(key, ref mIndex);
            mCheckKey = true;
        }
        var text = mIndex < 0 ? "" : Localization.Get(mIndex);
        return text.Length == 0 ? defaultStr : text.Replace("\\n", "\n");
    }

    /// <summary>The text of a key, or the key itself when it has none. Complains about an unknown key only once.</summary>
    public static string GetCached(string key)
    {
        var cachedTexts = World.Current.Singleton(() => new CachedTexts());
        if (!cachedTexts.TryGetValue(key, out var id))
        {
            Localization.Get(key, ref id);
            cachedTexts[key] = id;
        }
        var text = id < 0 ? "" : Localization.Get(id);
        return text.Length == 0 ? key : text;
    }

    /// <summary>Ids by key, for the whole run.</summary>
    private sealed class CachedTexts : Dictionary<string, int>;
}
