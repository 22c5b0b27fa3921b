namespace Varrow.Foundation;

public static partial class ListExtension
{
    public static void Add<T>(this List<T> list, IEnumerable<T> others) => list.AddRange(others);

    /// <summary>Cuts the end off or fills up with empty values.</summary>
    public static void Resize<T>(this List<T?> list, int size)
    {
        if (size < list.Count) list.RemoveRange(size, list.Count - size);
        while (list.Count < size) list.Add(default(T));
    }
}
