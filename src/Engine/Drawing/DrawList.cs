using System.Numerics;
using System.Runtime.InteropServices;

namespace Varrow.Engine;

/// <summary>Quads that one call to the graphics card can draw.</summary>
/// <param name="HasEffects">False when the page's colours and the tint are all that any of them needs.</param>
public readonly record struct DrawRun(int Page, int Clip, int FirstQuad, int Quads, bool HasEffects);

/// <summary>
/// Everything to be seen in this frame, sorted, as plain data for the host. What is added here stands in the world's units;
/// the view's camera decides where in the window it lands, and what lies outside is dropped.
/// </summary>
public sealed partial class DrawList
{
    /// <summary>The page of quads that need none; they join any run.</summary>
    public const int NoPage = -1;

    private struct Entry
    {
        public int Page, Clip, First, Quads;
    }

    private readonly DrawSorter sorter = new();
    private readonly List<DrawRun> runs = [];
    private readonly List<Bounds> clips = [new(Vector2.Zero, Vector2.One)];
    private Entry[] entries = new Entry[1024];
    private DrawVertex[] painted = new DrawVertex[4096];
    private DrawVertex[] sorted = [];
    private int count;
    private int quads;

    public ReadOnlySpan<DrawVertex> Vertices => (sorter.IsInOrder ? painted : sorted).AsSpan(0, quads * 4);
    public ReadOnlySpan<DrawRun> Runs => CollectionsMarshal.AsSpan(runs);

    /// <summary>The size in pixels of the window that this was made for.</summary>
    public Vector2 ScreenSize => clips[0].Size;

    /// <summary>The rectangle of a clip number, in pixels; number 0 is the whole window.</summary>
    public Bounds ClipOf(int clip) => clips[clip];

    /// <summary>
    /// Room for the corners of some quads, four each, in turning order. Fill all of it. Places and tints can differ from
    /// corner to corner; of the effects, the first corner tells whether there are any.
    /// </summary>
    public Span<DrawVertex> Add(in DrawOrder order, int page, int number = 1, int clip = 0)
    {
        if (count == entries.Length) Array.Resize(ref entries, count * 2);
        sorter.Add(order);
        entries[count++] = new Entry { Page = page, Clip = clip, First = quads, Quads = number };
        var first = quads * 4;
        quads += number;
        if (quads * 4 > painted.Length) Array.Resize(ref painted, Math.Max(quads * 4, painted.Length * 2));
        return painted.AsSpan(first, number * 4);
    }

    internal void Begin(CameraList cameras, Vector2 screenSize)
    {
        count = quads = 0;
        sorter.Clear();
        clips.Clear();
        clips.Add(new Bounds(Vector2.Zero, screenSize));
        for (byte view = 0; view < DrawOrder.Views; view++) views[view] = cameras.Look(view);
    }

    internal void Finish()
    {
        runs.Clear();
        if (sorter.IsInOrder)
        {
            for (var i = 0; i < count; i++) Extend(entries[i], entries[i].First);
            return;
        }
        if (sorted.Length < painted.Length) sorted = new DrawVertex[painted.Length];
        var at = 0;
        foreach (var index in sorter.Sort())
        {
            ref readonly var entry = ref entries[index];
            painted.AsSpan(entry.First * 4, entry.Quads * 4).CopyTo(sorted.AsSpan(at * 4));
            Extend(entry, at);
            at += entry.Quads;
        }
    }

    private void Extend(in Entry entry, int at)
    {
        if (entry.Quads == 0) return;
        var hasEffects = painted[entry.First * 4].HasEffects;
        if (runs.Count > 0)
        {
            ref var last = ref CollectionsMarshal.AsSpan(runs)[^1];
            if (last.Clip == entry.Clip && (last.Page == entry.Page || last.Page == NoPage || entry.Page == NoPage))
            {
                last = last with { Page = Math.Max(last.Page, entry.Page), Quads = last.Quads + entry.Quads, HasEffects = last.HasEffects | hasEffects };
                return;
            }
        }
        runs.Add(new DrawRun(entry.Page, entry.Clip, at, entry.Quads, hasEffects));
    }
}
