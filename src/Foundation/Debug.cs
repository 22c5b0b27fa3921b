namespace Varrow.Foundation;

/// <summary>The developer's log. It says nothing unless <see cref="DevSetting.EnableLog"/> is on.</summary>
public static class Debug
{
    private static Log? Open => World.IsRunningHere && DevSetting.EnableLog ? World.Current.Log : null;

    public static void Log(string message) => Open?.Info(message);
    public static void LogWarning(string message) => Open?.Warning(message);
    public static void LogError(string message) => Open?.Error(message);

    /// <summary>The value with all its public members; nothing for one without any.</summary>
    public static void LogJson(object? value)
    {
        if (Open is { } log && JsonHelper.Describe(value) is { } text) log.Info(text);
    }

    public static void LogDictionary<TKey, TValue>(Dictionary<TKey, TValue> dictionary, string prefix) where TKey : notnull =>
        Open?.Info(prefix + string.Concat(dictionary.Select(static entry => $"[{entry.Key}: {entry.Value}]")));
}
