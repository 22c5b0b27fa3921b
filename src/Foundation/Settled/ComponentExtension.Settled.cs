namespace Varrow.Foundation;

public static partial class ComponentExtension
{
    /// <summary>Writes a value with its public members to the log, whatever the developer's switch says.</summary>
    public static void LogJson(this object? value)
    {
        if (JsonHelper.Describe(value) is { } text) PlatformLog.Info(text);
    }

    public static List<T> SortByName<T>(this List<T> list) where T : Component => [.. list.OrderBy(item => item.Object.Name, StringComparer.Ordinal)];

    public static T Instantiate<T>(this Template<T> template, SceneObject? parent, string pName) where T : Component, new() => template.Create(parent, pName);
}
