/*
 * Writes developer messages to the log of the world that is current on the calling thread. The
 * methods reach that log through Open; when it is null, the text is not even put together, so
 * calls left in the code cost little while logging is off. Paint wraps text in colour tags for the
 * overloads that take a colour.
 */
namespace Varrow.Foundation;

/// <summary>The developer's log. It says nothing unless <see cref="DevSetting.EnableLog"/> is on.</summary>
public static partial class Debug
{
    /// <summary>
    /// The world is checked first because EnableLog itself reads World.Current, which throws on a
    /// thread without one.
    /// </summary>
    private static Log? Open => World.IsRunningHere && DevSetting.EnableLog ? World.Current.Log : null;

    public static void Log(string message) => Open?.Info(message);
    public static void Log(string message, Color color) => Open?.Info(Paint(message, color));
    public static void Log(string title, Color color, string message) => Open?.Info($"<b>{Paint(title, color)}</b> {message}");
    public static void Log(object sender, string text) => Open?.Info($"<color=yellow>{sender.GetType().FullName}</color>{text}");

    public static void LogWarning(string message) => Open?.Warning(message);
    public static void LogError(string message) => Open?.Error(message);

    /// <summary>Which of them are missing.</summary>
    public static void LogNull(params object?[] objects) =>
        Open?.Info(string.Join(", ", objects.Select(static (value, i) => $"{i} is {(value == null ? "" : "NOT ")}NULL")));

    /// <summary>The value with all its public members; nothing for one without any.</summary>
    public static void LogJson(object? value)
    {
        if (Open is { } log && JsonHelper.Describe(value) is { } text) log.Info(text);
    }

    public static void LogArray<T>(T[] array, string prefix = "") => Open?.Info($"{prefix}[{string.Join(", ", array.Select(static item => item?.ToString() ?? "null"))}]");

    public static void LogList<T>(List<T> list, string message)
    {
        // An empty message suppresses the list too. With "ids", the items 1 and 2 give ids{1| 2|
        // }.
        if (message.Length > 0) Open?.Info(message + "{" + string.Concat(list.Select(static item => item + "| ")) + "}");
    }

    private static string Paint(string text, Color color) => $"<color=\"#{color.ToHex()}{color.A:X2}\">{text}</color>";
}
