/*
 * Adds to and subtracts from integer counts kept by key, then logs the whole dictionary once per
 * call. All changes go through Count, which decides whether a zero stays. Sums are not limited and
 * may become negative.
 */
namespace Varrow.Foundation;

/// <summary>Counts by key. The developer's log shows what has come out.</summary>
public static class DictionaryExtension
{
    private const string LogPrefix = "dict: ";

    public static void Plus<T>(this Dictionary<T, int> dict, T key, int value, bool removeZero) where T : notnull
    {
        Count(dict, key, value, removeZero);
        Debug.LogDictionary(dict, LogPrefix);
    }

    public static void Minus<T>(this Dictionary<T, int> dict, T key, int value, bool removeZero) where T : notnull
    {
        // Subtracting never creates a key: an unknown one is only logged.
        if (dict.ContainsKey(key)) Count(dict, key, -value, removeZero);
        else PlatformLog.Info($"Key {key} not found");
        Debug.LogDictionary(dict, LogPrefix);
    }

    public static void Plus<T>(this Dictionary<T, int> dict, Dictionary<T, int> other, bool removeZero) where T : notnull
    {
        foreach (var (key, value) in other) Count(dict, key, value, removeZero);
        Debug.LogDictionary(dict, LogPrefix);
    }

    private static void Count<T>(Dictionary<T, int> dict, T key, int value, bool removeZero) where T : notnull
    {
        // An absent key counts as 0. With 3 stored and -3 added the sum is 0: removeZero drops the
        // key, otherwise it stays with 0.
        var sum = dict.GetValueOrDefault(key) + value;
        if (removeZero && sum == 0) dict.Remove(key);
        else dict[key] = sum;
    }
}
