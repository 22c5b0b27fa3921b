namespace Varrow.Synth;

/// <summary>All that can be heard: effects by their recipes, music by its scores.</summary>
public sealed class SoundBook
{
    private readonly List<SoundSource> sounds = [];
    private readonly List<RecipeException> faults = [];

    public IReadOnlyList<SoundSource> Sounds => sounds;

    /// <summary>Reads the recipes and scores of a content folder.</summary>
    public static SoundBook Read(string folder)
    {
        var book = new SoundBook();
        foreach (var file in Directory.GetFiles(Path.Combine(folder, "sounds"), "*.txt").Order(StringComparer.Ordinal)) book.AddEffects(file, File.ReadLines(file));
        foreach (var file in Directory.GetFiles(Path.Combine(folder, "music"), "*.txt").Order(StringComparer.Ordinal)) book.AddMusic(file, File.ReadLines(file));
        return book;
    }

    public void AddEffects(string file, IEnumerable<string> lines) => Add(file, lines, SoundSource.OfEffect);
    public void AddMusic(string file, IEnumerable<string> lines) => Add(file, lines, SoundSource.OfScore);

    /// <summary>What cannot be read, names and ids that are given twice, and what sounds wrong in the music.</summary>
    public IEnumerable<RecipeException> FindFaults() =>
    [
        .. faults,
        .. Twice(sound => sound.Name),
        .. Twice(sound => (sound.IsMusic, sound.Id)),
        .. sounds.SelectMany(sound => sound.FindFaults()),
    ];

    private void Add(string file, IEnumerable<string> lines, Func<List<RecipeLine>, SoundSource> read)
    {
        foreach (var entry in Notation.Entries(file, lines))
        {
            try { sounds.Add(entry[0].Try(() => read(entry))); }
            catch (RecipeException e) { faults.Add(e); }
        }
    }

    private IEnumerable<RecipeException> Twice<T>(Func<SoundSource, T> key) =>
        from same in sounds.GroupBy(key)
        where same.Count() > 1
        select new RecipeException(same.Last().Heading, $"{same.Last().Name} has the name or id of {same.First().Name}");
}
