namespace Varrow.Synth;

/// <summary>One sound as it is written, ready to be rendered.</summary>
public sealed class SoundSource
{
    private readonly Func<int, Audio> render;
    private readonly Score? score;

    private SoundSource(List<RecipeLine> entry, Func<int, Audio> render, Score? score = null)
    {
        Heading = entry[0];
        Text = string.Join('\n', entry.Select(line => line.Text));
        this.render = render;
        this.score = score;
    }

    public required string Name { get; init; }

    /// <summary>Music has a numbering of its own.</summary>
    public required int Id { get; init; }

    /// <summary>What the sound is for: decides its loudness, and what gives way when too much is heard at once.</summary>
    public required string Kind { get; init; }
    public bool IsMusic => score != null;
    public bool IsLoop { get; private init; }

    /// <summary>How many of it may be heard at once.</summary>
    public int Limit { get; private init; } = 1;

    /// <summary>Sounds that are heard often exist in several versions.</summary>
    public int Versions { get; private init; } = 1;

    public RecipeLine Heading { get; }

    /// <summary>The recipe without its comments: the same text renders to the same sound.</summary>
    public string Text { get; }

    public string FileName(int version) => IsMusic ? $"{Name}.ogg" : version == 0 ? $"{Name}.wav" : $"{Name}_{version + 1}.wav";

    /// <summary>The file with a version of the sound, counted from 0.</summary>
    public byte[] Render(int version) => IsMusic ? AudioFile.PackVorbis(Play(version)) : AudioFile.PackWave(Play(version));

    public static float SecondsOf(ReadOnlySpan<byte> file) => (float)AudioFile.LengthOf(file) / Audio.Rate;

    internal Audio Play(int version) => Heading.Try(() => render(version));

    internal IEnumerable<RecipeException> FindFaults() =>
        score == null ? [] : Harmony.FindFaults(score).Select(fault => new RecipeException(Heading, fault));

    internal static SoundSource OfEffect(List<RecipeLine> entry)
    {
        var effect = new Effect(entry);
        return new SoundSource(entry, effect.Render)
        {
            Name = effect.Name,
            Id = effect.Id,
            Kind = effect.Kind,
            IsLoop = effect.IsLoop,
            Limit = effect.Limit,
            Versions = effect.Versions,
        };
    }

    internal static SoundSource OfScore(List<RecipeLine> entry)
    {
        var score = new Score(entry);
        return new SoundSource(entry, _ => ScoreRenderer.Render(score), score)
        {
            Name = score.Name,
            Id = score.Id,
            Kind = "music",
            IsLoop = true,
        };
    }
}
