namespace Varrow.Engine;

/// <summary>
/// Brings what was added into drawing order. A counting sort over the bytes of the key, lowest first: it keeps the order
/// of equals, and passes over every byte in which no two keys differ, which is most of them.
/// </summary>
internal sealed class DrawSorter
{
    private struct Key
    {
        /// <summary>View, layer and order in the upper 48 bits.</summary>
        public ulong Major;
        public uint Depth;
        public int Index;
    }

    private const int DepthBytes = 4, MajorBytes = 6;

    private readonly int[] places = new int[256];
    private Key[] keys = new Key[1024];
    private Key[] other = new Key[1024];
    private int[] result = new int[1024];
    private int count;
    private ulong majorDifferences;
    private uint depthDifferences;

    /// <summary>Whether everything came in drawing order already.</summary>
    public bool IsInOrder { get; private set; } = true;

    public void Clear()
    {
        count = 0;
        majorDifferences = depthDifferences = 0;
        IsInOrder = true;
    }

    public void Add(in DrawOrder order)
    {
        if (count == keys.Length) Grow();
        var major = (ulong)order.View << 40 | (ulong)order.Layer << 32 | (uint)(order.Order ^ int.MinValue);
        var depth = Sortable(0f - order.Depth);
        if (count > 0)
        {
            ref readonly var last = ref keys[count - 1];
            majorDifferences |= major ^ last.Major;
            depthDifferences |= depth ^ last.Depth;
            if (major < last.Major || major == last.Major && depth < last.Depth) IsInOrder = false;
        }
        keys[count] = new Key { Major = major, Depth = depth, Index = count };
        count++;
    }

    /// <summary>The numbers of what was added, in the order in which it is drawn.</summary>
    public ReadOnlySpan<int> Sort()
    {
        for (var digit = 0; digit < DepthBytes; digit++)
            if ((byte)(depthDifferences >> digit * 8) != 0) SortByDepth(digit * 8);
        for (var digit = 0; digit < MajorBytes; digit++)
            if ((byte)(majorDifferences >> digit * 8) != 0) SortByMajor(digit * 8);
        for (var i = 0; i < count; i++) result[i] = keys[i].Index;
        return result.AsSpan(0, count);
    }

    private void SortByDepth(int shift)
    {
        Array.Clear(places);
        foreach (ref readonly var key in keys.AsSpan(0, count)) places[(byte)(key.Depth >> shift)]++;
        CountsToPlaces();
        foreach (ref readonly var key in keys.AsSpan(0, count)) other[places[(byte)(key.Depth >> shift)]++] = key;
        (keys, other) = (other, keys);
    }

    private void SortByMajor(int shift)
    {
        Array.Clear(places);
        foreach (ref readonly var key in keys.AsSpan(0, count)) places[(byte)(key.Major >> shift)]++;
        CountsToPlaces();
        foreach (ref readonly var key in keys.AsSpan(0, count)) other[places[(byte)(key.Major >> shift)]++] = key;
        (keys, other) = (other, keys);
    }

    private void CountsToPlaces()
    {
        var next = 0;
        foreach (ref var place in places.AsSpan()) (place, next) = (next, next + place);
    }

    private void Grow()
    {
        Array.Resize(ref keys, keys.Length * 2);
        other = new Key[keys.Length];
        result = new int[keys.Length];
    }

    /// <summary>A number whose unsigned order is that of the floats.</summary>
    private static uint Sortable(float value)
    {
        var bits = BitConverter.SingleToUInt32Bits(value);
        return (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
    }
}
