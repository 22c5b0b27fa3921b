using System.Runtime.InteropServices;

namespace Varrow.Engine;

/// <summary>
/// Pixels of an atlas page in runs. Our pictures are flat colour, so nearly everything repeats the pixel before or the row
/// above, and unpacking is mostly copying. A run is a number: its two lowest bits say what to do, the rest how often.
/// </summary>
internal static class PageFile
{
    private const uint Same = 0, Above = 1, New = 2;

    public static void Write(Stream to, ReadOnlySpan<uint> pixels, int width)
    {
        var runs = new List<uint>();
        var at = 0;
        while (at < pixels.Length)
        {
            var above = Length(pixels, at, at >= width ? width : 0);
            var same = Length(pixels, at, at > 0 ? 1 : 0);
            if (above >= 2 || same >= 2)
            {
                runs.Add((uint)Math.Max(above, same) << 2 | (above >= same ? Above : Same));
                at += Math.Max(above, same);
                continue;
            }
            var start = at++;
            while (at < pixels.Length && Length(pixels, at, 1, 3) < 3 && Length(pixels, at, at >= width ? width : 0, 3) < 3) at++;
            runs.Add((uint)(at - start) << 2 | New);
            foreach (var pixel in pixels[start..at]) runs.Add(pixel);
        }
        to.Write(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(runs)));
    }

    public static void Read(ReadOnlySpan<byte> packed, Span<byte> page, int width)
    {
        var runs = MemoryMarshal.Cast<byte, uint>(packed);
        var pixels = MemoryMarshal.Cast<byte, uint>(page);
        var at = 0;
        for (var i = 0; i < runs.Length;)
        {
            var run = runs[i++];
            var count = (int)(run >> 2);
            var target = pixels.Slice(at, count);
            switch (run & 3)
            {
                case Same: target.Fill(pixels[at - 1]); break;
                case Above: CopyRows(pixels, at, count, width); break;
                default:
                    runs.Slice(i, count).CopyTo(target);
                    i += count;
                    break;
            }
            at += count;
        }
        if (at != pixels.Length) throw new InvalidDataException("An atlas page is cut short.");
    }

    /// <summary>A run can be longer than a row; then it repeats what it has just copied.</summary>
    private static void CopyRows(Span<uint> pixels, int at, int count, int width)
    {
        for (var done = 0; done < count; done += width)
            pixels.Slice(at + done - width, Math.Min(width, count - done)).CopyTo(pixels[(at + done)..]);
    }

    private static int Length(ReadOnlySpan<uint> pixels, int at, int back, int most = int.MaxValue)
    {
        if (back == 0) return 0;
        var rest = pixels[at..];
        if (most < rest.Length) rest = rest[..most];
        return rest.CommonPrefixLength(pixels[(at - back)..]);
    }
}
