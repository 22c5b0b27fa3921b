using System.Numerics;
using System.Runtime.InteropServices;

namespace Varrow.Engine;

/// <summary>
/// A corner of a quad, as the shader reads it. Position in pixels of the window, origin in the lower left corner.
/// Grey and fill strength are 0 to 255; <see cref="Rim"/> is the outline of a letter, <see cref="Kind"/> tells pictures
/// (0) from distance-field letters (1).
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct DrawVertex
{
    public Vector2 Position;
    public Vector2 Uv;
    public Color Tint;
    public Color Fill;
    public byte Grey, FillStrength, Rim, Kind;
}

public enum Blend : byte { Normal, Additive }

/// <summary>What decides the drawing order: view, layer, order, depth (greater is further away), age.</summary>
public readonly record struct DrawOrder(byte View, byte Layer, int Order, float Depth);

/// <summary>Quads that one call to the graphics card can draw.</summary>
public readonly record struct DrawRun(int Page, Blend Blend, int Clip, int FirstQuad, int Quads);

/// <summary>Everything to be seen in this frame, sorted, as plain data for the host.</summary>
public sealed class DrawList
{
    private readonly record struct Entry(ulong Major, ulong Minor, int Page, Blend Blend, int Clip, int First, int Quads) : IComparable<Entry>
    {
        public int CompareTo(Entry other)
        {
            var major = Major.CompareTo(other.Major);
            return major != 0 ? major : Minor.CompareTo(other.Minor);
        }
    }

    private readonly List<Entry> entries = [];
    private readonly List<DrawRun> runs = [];
    private readonly List<Vector4> clips = [];
    private DrawVertex[] painted = new DrawVertex[4096];
    private DrawVertex[] sorted = new DrawVertex[4096];
    private int quads;

    public ReadOnlySpan<DrawVertex> Vertices => sorted.AsSpan(0, quads * 4);
    public ReadOnlySpan<DrawRun> Runs => CollectionsMarshal.AsSpan(runs);

    /// <summary>The rectangle (left, bottom, right, top in pixels) of a clip number; number 0 is the whole window.</summary>
    public Vector4 ClipOf(int clip) => clips[clip];

    public int AddClip(Vector4 rectangle)
    {
        clips.Add(rectangle);
        return clips.Count - 1;
    }

    /// <summary>Room for the corners of some quads, four each, in turning order. Fill all of it.</summary>
    public Span<DrawVertex> Add(DrawOrder order, int page, int count = 1, Blend blend = Blend.Normal, int clip = 0)
    {
        var major = (ulong)order.View << 40 | (ulong)order.Layer << 32 | (uint)(order.Order ^ int.MinValue);
        var depth = BitConverter.SingleToInt32Bits(-order.Depth);
        var minor = (ulong)(uint)(depth < 0 ? ~depth : depth ^ int.MinValue) << 32 | (uint)entries.Count;
        entries.Add(new Entry(major, minor, page, blend, clip, quads, count));
        var first = quads * 4;
        quads += count;
        if (quads * 4 > painted.Length) Array.Resize(ref painted, Math.Max(quads * 4, painted.Length * 2));
        return painted.AsSpan(first, count * 4);
    }

    internal void Begin()
    {
        entries.Clear();
        clips.Clear();
        clips.Add(new Vector4(0, 0, float.MaxValue, float.MaxValue));
        quads = 0;
    }

    internal void Finish()
    {
        entries.Sort();
        runs.Clear();
        if (sorted.Length < painted.Length) sorted = new DrawVertex[painted.Length];
        var at = 0;
        foreach (var entry in entries)
        {
            painted.AsSpan(entry.First * 4, entry.Quads * 4).CopyTo(sorted.AsSpan(at * 4));
            if (runs.Count > 0 && runs[^1] is var last && last.Page == entry.Page && last.Blend == entry.Blend && last.Clip == entry.Clip)
                runs[^1] = last with { Quads = last.Quads + entry.Quads };
            else
                runs.Add(new DrawRun(entry.Page, entry.Blend, entry.Clip, at, entry.Quads));
            at += entry.Quads;
        }
    }
}
