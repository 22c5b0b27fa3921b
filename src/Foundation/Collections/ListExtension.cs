namespace Varrow.Foundation;

public static partial class ListExtension
{
    /// <summary>Any element; the empty value for an empty list.</summary>
    public static T? Random<T>(this List<T>? list, out int index)
    {
        index = list is { Count: > 0 } ? World.Current.Random.Int(0, list.Count) : 0;
        return list is { Count: > 0 } ? list[index] : default;
    }

    /// <summary>The least first; equals keep their order. For short lists that hardly change between two sorts.</summary>
    public static void SortAgain<T>(this List<T> list, Func<T, float> valueOf)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var item = list[i];
            var value = valueOf(item);
            var at = i;
            for (; at > 0 && valueOf(list[at - 1]) > value; at--) list[at] = list[at - 1];
            list[at] = item;
        }
    }
}
