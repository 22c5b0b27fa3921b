/*
 * Adds to and takes from counts kept in a dictionary; the other methods end in the first Plus,
 * which decides whether a zero stays.
 */
namespace Varrow.Game;

/// <summary>Counts by key.</summary>
public static class DictionaryExtension
{
    public static void Plus<T>(this Dictionary<T, int> dict, T key, int value, bool removeZero) where T : notnull
    {
        // A missing key counts as 0. With removeZero, 3 plus -3 drops the key; without it, the key
        // stays at 0.
        var sum = dict.GetValueOrDefault(key) + value;
        if (removeZero && sum == 0) dict.Remove(key);
        else dict[key] = sum;
    }

    public static void Minus<T>(this Dictionary<T, int> dict, T key, int value, bool removeZero) where T : notnull
    {
        // A missing key is logged and not created, so Minus can't start a negative count.
        if (dict.ContainsKey(key)) dict.Plus(key, -value, removeZero);
        else PlatformLog.Info($"Key {key} not found");
    }

    public static void Plus<T>(this Dictionary<T, int> dict, Dictionary<T, int> other, bool removeZero) where T : notnull
    {
        foreach (var (key, value) in other) dict.Plus(key, value, removeZero);
    }
}
