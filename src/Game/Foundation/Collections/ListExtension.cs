using Varrow.Engine;

namespace Varrow.Game;

public static class ListExtension
{
    /// <summary>Any element; the empty value for an empty list.</summary>
    public static T? Random<T>(this List<T>? list, out int index)
    {
        index = list is { Count: > 0 } ? World.Current.Random.Int(0, list.Count) : 0;
        return list is { Count: > 0 } ? list[index] : default;
    }

    public static void Add<T>(this List<T> list, IEnumerable<T> others) => list.AddRange(others);

    /// <summary>Cuts the end off or fills up with empty values.</summary>
    public static void Resize<T>(this List<T?> list, int size)
    {
        if (size < list.Count) list.RemoveRange(size, list.Count - size);
        while (list.Count < size) list.Add(default(T));
    }
}
