namespace Varrow.Foundation;

public static partial class Debug
{
    /// <summary>What an object of the scene has to say is an error.</summary>
    public static void Log(Component sender, string text) => Open?.Error($"<color=yellow>{sender.Object.Name}[{sender.GetType().FullName}]</color>{text}");

    public static void LogException(Exception exception) => Open?.Exception(exception, nameof(Debug));

    public static void LogDictionary<TKey, TValue>(Dictionary<TKey, TValue> dictionary, string prefix) where TKey : notnull =>
        Open?.Info(prefix + string.Concat(dictionary.Select(static entry => $"[{entry.Key}: {entry.Value}]")));
}
