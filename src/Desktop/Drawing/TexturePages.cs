using System.Diagnostics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>
/// The content's pages as textures. A page is loaded when it is first drawn; the others of its place are then unpacked in
/// the background and follow, one in a frame: the desert's enemies are there before the first of them comes. Places that
/// nobody has seen for a while give their memory back.
/// </summary>
internal sealed class TexturePages : IDisposable
{
    private const int TextureMinFilter = 0x2801, Linear = 0x2601;

    private static readonly TimeSpan KeptUnseen = TimeSpan.FromSeconds(30);

    private readonly ContentPack content;

    /// <summary>Of each page the last part of its group's name: "desert" for "backgrounds/desert" and for "figures/desert".</summary>
    private readonly string[] places;
    private readonly Dictionary<string, long> seen = [];
    private readonly Task<NativeBytes>?[] unpacking;
    private readonly List<uint> textures = [];
    private readonly List<bool> haveLetters = [];
    private readonly Queue<int> withoutCopies = [];
    private long now;

    public TexturePages(ContentPack content)
    {
        this.content = content;
        places = [.. content.Pages.Select(static page => page.Group[(page.Group.LastIndexOf('/') + 1)..])];
        unpacking = new Task<NativeBytes>?[places.Length];
        for (var page = 0; page < unpacking.Length; page++)
        {
            textures.Add(0);
            haveLetters.Add(page == content.Font.Page);
        }
    }

    /// <summary>What a picture waits for comes without its smaller copies; <see cref="LoadNext"/> makes up for them.</summary>
    public bool IsInHurry { get; init; }

    /// <summary>Adds a page that no file holds.</summary>
    public unsafe void Add(ReadOnlySpan<byte> pixels, int width, int height, bool hasLetters)
    {
        haveLetters.Add(hasLetters);
        fixed (byte* first = pixels) textures.Add(Upload(first, width, height));
        AddCopies(textures[^1], width, height);
    }

    /// <summary>The value that lies on the outline of a letter.</summary>
    public float LetterEdge => content.Font.Edge;

    public bool HasLetters(int page) => page >= 0 && haveLetters[page];

    public uint Get(int page)
    {
        if (page < places.Length) seen[places[page]] = now;
        if (textures[page] != 0) return textures[page];
        for (var other = 0; other < unpacking.Length; other++)
            if (places[other] == places[page]) Unpack(other);
        Load(page);
        if (IsInHurry) withoutCopies.Enqueue(page);
        else AddCopies(page);
        return textures[page];
    }

    /// <summary>Hands one more page to the graphics card, if one is ready, or finishes one that was urgent. Call it once per frame.</summary>
    public void LoadNext()
    {
        ReleaseNext();
        now = Stopwatch.GetTimestamp();
        var page = Array.FindIndex(unpacking, static task => task is { IsCompleted: true });
        if (page >= 0) Load(page);
        else if (!withoutCopies.TryDequeue(out page)) return;
        AddCopies(page);
    }

    /// <summary>Counts up to the last frame, however long ago that was: what it showed is still to be seen.</summary>
    private void ReleaseNext()
    {
        for (var page = 0; page < places.Length; page++)
        {
            if (textures[page] == 0 || content.Pages[page].IsKept || Stopwatch.GetElapsedTime(seen[places[page]], now) < KeptUnseen) continue;
            Rlgl.UnloadTexture(textures[page]);
            textures[page] = 0;
            return;
        }
    }

    private void Unpack(int page)
    {
        if (textures[page] == 0) unpacking[page] ??= Task.Run(() => content.ReadPage(page));
    }

    private void AddCopies(int page) => AddCopies(textures[page], content.Pages[page].Width, content.Pages[page].Height);

    private unsafe void Load(int page)
    {
        var info = content.Pages[page];
        using var pixels = unpacking[page]!.GetAwaiter().GetResult();
        unpacking[page] = null;
        fixed (byte* first = pixels.Span) textures[page] = Upload(first, info.Width, info.Height);
    }

    private static unsafe uint Upload(byte* pixels, int width, int height)
    {
        const int TextureMagFilter = 0x2800, WrapS = 0x2802, WrapT = 0x2803;
        const int ClampToEdge = 0x812F;
        var id = Rlgl.LoadTexture(pixels, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        if (id == 0) throw new NotSupportedException($"The graphics driver takes no texture of {width} x {height}.");
        Rlgl.TextureParameters(id, TextureMagFilter, Linear);
        Rlgl.TextureParameters(id, TextureMinFilter, Linear);
        Rlgl.TextureParameters(id, WrapS, ClampToEdge);
        Rlgl.TextureParameters(id, WrapT, ClampToEdge);
        return id;
    }

    /// <summary>For pictures that are shown smaller than they are.</summary>
    private static unsafe void AddCopies(uint id, int width, int height)
    {
        const int LinearMipLinear = 0x2703;
        int levels;
        Rlgl.GenTextureMipmaps(id, width, height, PixelFormat.UncompressedR8G8B8A8, &levels);
        if (levels > 1) Rlgl.TextureParameters(id, TextureMinFilter, LinearMipLinear);
    }

    public void Dispose()
    {
        foreach (var texture in textures)
            if (texture != 0) Rlgl.UnloadTexture(texture);
        foreach (var task in unpacking) task?.GetAwaiter().GetResult().Dispose();
    }
}
