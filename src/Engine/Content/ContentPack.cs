namespace Varrow.Engine;

/// <summary>The packed content next to the program. Pages and sounds are read when they are wanted, from any thread.</summary>
public sealed class ContentPack
{
    /// <summary>Raise it when the layout of packed files changes: then all content is packed anew.</summary>
    public const int FormatVersion = 2;

    public const string ArtFile = "art.pack", SoundsFile = "sounds.pack", TextFolder = "texts";

    private readonly string? folder;
    private readonly Dictionary<string, Sprite> sprites;
    private readonly Dictionary<string, SkeletonData> figures;
    private readonly Dictionary<string, string> texts;

    /// <summary>A pack without files, for tests and tools.</summary>
    public ContentPack(IEnumerable<Sprite>? sprites = null, IEnumerable<SkeletonData>? figures = null, Font? font = null,
        IEnumerable<SoundClipInfo>? sounds = null, IReadOnlyDictionary<string, string>? texts = null)
    {
        this.sprites = (sprites ?? []).ToDictionary(s => s.Name);
        this.figures = (figures ?? []).ToDictionary(f => f.Name);
        this.texts = texts?.ToDictionary() ?? [];
        Font = font ?? new Font(0, 0.94f, -0.24f, 0.5f, 0.5f, []);
        Sounds = sounds?.ToArray() ?? [];
    }

    private ContentPack(string folder, ArtIndex art, SoundClipInfo[] sounds) : this(art.Sprites, art.Figures, art.Font, sounds)
    {
        this.folder = folder;
        Pages = art.Pages;
    }

    public IReadOnlyList<PageInfo> Pages { get; } = [];
    public Font Font { get; }
    public IReadOnlyList<SoundClipInfo> Sounds { get; }
    public IReadOnlyCollection<Sprite> Sprites => sprites.Values;
    public IReadOnlyCollection<SkeletonData> Figures => figures.Values;

    public static ContentPack Open(string folder)
    {
        SoundClipInfo[] sounds = [];
        var soundFile = Path.Combine(folder, SoundsFile);
        if (File.Exists(soundFile)) sounds = Reader(soundFile).ReadAll(SoundClipInfo.Read);
        return new ContentPack(folder, ArtIndex.Read(Reader(Path.Combine(folder, ArtFile))), sounds);
    }

    public Sprite? FindSprite(string name) => sprites.GetValueOrDefault(name);
    public SkeletonData? FindFigure(string name) => figures.GetValueOrDefault(name);

    /// <summary>A text by its path without extension, parts divided by "/"; null when there is none.</summary>
    public string? Text(string path)
    {
        if (texts.TryGetValue(path, out var text) || folder == null) return text;
        var file = Path.Combine(folder, TextFolder, path);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    /// <summary>The pixels of a page, as <see cref="PageInfo"/> describes them.</summary>
    public NativeBytes ReadPage(int page)
    {
        using var file = File.OpenHandle(Path.Combine(folder!, PageName(page)));
        using var packed = new NativeBytes((int)RandomAccess.GetLength(file));
        RandomAccess.Read(file, packed.Span, 0);
        var info = Pages[page];
        var pixels = new NativeBytes(info.Width * info.Height * 4);
        PageFile.Read(packed.Span, pixels.Span, info.Width);
        return pixels;
    }

    /// <summary>Where a version of a sound lies.</summary>
    public string SoundPath(SoundClipInfo clip, int version) => Path.Combine(folder ?? "", clip.Files[version]);

    internal static string PageName(int page) => $"page{page}.pack";

    private static BinaryReader Reader(string file) => new(new MemoryStream(File.ReadAllBytes(file)));
}
