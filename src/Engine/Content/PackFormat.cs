/*
 * Extends the binary reader and writer with vectors and counted lists, so that formats can nest
 * lists by passing a callback for one item.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>Lists and vectors in packed files.</summary>
internal static class PackFormat
{
    public static void Write(this BinaryWriter to, Vector2 v)
    {
        to.Write(v.X);
        to.Write(v.Y);
    }

    public static void Write(this BinaryWriter to, Vector4 v)
    {
        to.Write(v.X);
        to.Write(v.Y);
        to.Write(v.Z);
        to.Write(v.W);
    }

    /// <summary>
    /// The count goes first as 32 bits, then the items in the collection's own order; an empty list
    /// is just a zero.
    /// </summary>
    public static void WriteAll<T>(this BinaryWriter to, IReadOnlyCollection<T> items, Action<T> write)
    {
        to.Write(items.Count);
        foreach (var item in items) write(item);
    }

    public static Vector2 ReadVector2(this BinaryReader from) => new(from.ReadSingle(), from.ReadSingle());
    public static Vector4 ReadVector4(this BinaryReader from) => new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle());

    /// <summary>
    /// The callback must consume exactly what was written for one item, or everything after it
    /// shifts.
    /// </summary>
    public static T[] ReadAll<T>(this BinaryReader from, Func<BinaryReader, T> read)
    {
        var items = new T[from.ReadInt32()];
        for (var i = 0; i < items.Length; i++) items[i] = read(from);
        return items;
    }
}
