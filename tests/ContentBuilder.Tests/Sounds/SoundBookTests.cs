/*
 * Checks the way from a written recipe to finished audio. The game's own book is compared with its
 * ids, and short recipes given as lines of "test.txt" must yield the right fault at the right
 * line, whether it is found by FindFaults or only thrown while rendering. Further tests hold
 * melodies and held notes against their chords. The last ones measure sound itself: pitch,
 * loudness, the fade at the end and the length after packing.
 */
using System.Reflection;
using Varrow.Synth;

namespace Varrow.ContentBuilder.Tests;

public sealed class SoundBookTests
{
    [Fact]
    public void Every_sound_of_the_game_is_written_under_its_id()
    {
        var book = SoundBook.Read(ContentFolder.OfTheGame);
        Assert.Empty(book.FindFaults());
        // The ids are read as compile-time values, so a public static field that is no int
        // constant makes this line throw.
        var wanted = typeof(SoundIDs).GetFields(BindingFlags.Public | BindingFlags.Static).ToDictionary(id => id.Name, id => (int)id.GetRawConstantValue()!);
        // Both sides are sorted because a dictionary promises no order. A sound without an id
        // fails as well as an id without a sound.
        Assert.Equal(wanted.OrderBy(id => id.Key), book.Sounds.ToDictionary(sound => sound.Name, sound => sound.Id).OrderBy(id => id.Key));
    }

    [Theory]
    [InlineData("= A 1\nsine 440\nsinus 440", 3, "unknown instrument")]
    [InlineData("= A 1\n\n# a comment\nsine 440 loud 3", 4, "no keyword")]
    [InlineData("= A 1\nsine 440 level much", 2, "much")]
    [InlineData("= A 1 kind huge\nsine 440", 1, "unknown kind")]
    [InlineData("= A one\nsine 440", 1, "one")]
    [InlineData("= A 1 loop 6000\nsine 440", 1, "60 s at most")]
    [InlineData("= A 1\nsine 440\nsine 880 at 60000", 3, "6 s are over")]
    [InlineData("= A 1\nsine 440 x 7200", 2, "6 s are over")]
    [InlineData("= A 1\nsnaer at 25", 2, "unknown instrument 'snaer'")]
    [InlineData("= A 1\nsine", 2, "no pitch")]
    [InlineData("= A 99999999999\nsine 440", 1, "too large")]
    [InlineData("= A 1\nsine 440\n= B 1\nsine 440", 3, "id of A")]
    public void Faults_name_their_line(string recipe, int line, string message) =>
        Check(book => book.AddEffects("test.txt", recipe.Split('\n')), line, message);

    [Theory]
    [InlineData("tempo 100", "tempo 0", 1, "cannot read")]
    [InlineData("flute flute", "flute flutx", 4, "unknown instrument 'flutx'")]
    [InlineData("level 0", "level loud", 4, "loud")]
    [InlineData("[A] 2", "[A 2", 6, "cannot read")]
    [InlineData("F | C", "F | Cx", 7, "unknown chord Cx")]
    [InlineData("c5 - a4", "c5 - z4", 8, "'z4' is no note")]
    [InlineData("k . s .", "k . q .", 9, "no drum 'q'")]
    public void Faults_of_a_score_name_their_line(string good, string bad, int line, string message)
    {
        const string score = "= A 1\ntempo 100\nform A\nvoice flute flute level 0\nvoice drums kit\n[A] 2\nchords F | C\nflute c5 - a4 -\ndrums k . s .";
        Check(book => book.AddMusic("test.txt", score.Replace(good, bad).Split('\n')), line, message);
    }

    private static void Check(Action<SoundBook> add, int line, string message)
    {
        var book = new SoundBook();
        add(book);
        // The sequence is lazy and First stops at the first fault, so sounds are rendered only
        // when FindFaults has nothing to say. With no fault at all, First throws and the test
        // fails.
        var fault = book.FindFaults().Concat(book.Sounds.SelectMany(RenderFaults)).First();
        Assert.Equal(("test.txt", line), (fault.Line.File, fault.Line.Number));
        Assert.Contains(message, fault.Message);
    }

    /// <summary>
    /// The chord is F, that is f, a and c. An e held through the bar clashes, but passes when it
    /// moves on to f. The g# is neither in F major nor in the chord, and as the third sign of its
    /// bar it is reported at beat 3.
    /// </summary>
    [Theory]
    [InlineData("f4 - a4 - | c5 - - -", null)]
    [InlineData("e4 - - - | c5 - - -", "clashes with its chord, bar 1 beat 1")]
    [InlineData("e4 - f4 - | c5 - - -", null)]                  // resolved by a step
    [InlineData("f4 . g#4 . | c5 - - -", "foreign to key and chord, bar 1 beat 3")]
    public void Melodies_are_held_against_their_chords(string tune, string? fault)
    {
        var book = new SoundBook();
        book.AddMusic("test.txt", ["= A 1", "key F major", "form A", "voice flute flute line", "[A] 2", "chords F | F", $"flute {tune}"]);
        var found = book.FindFaults().Select(f => f.Message);
        if (fault == null) Assert.Empty(found);
        else Assert.Contains(found, message => message.Contains(fault, StringComparison.Ordinal));
    }

    /// <summary>
    /// The pad is struck on beat 1 and held while the chord changes to C on beat 3. Of f, a and c
    /// only c belongs to both chords, so an instrument that keeps sounding must be reported.
    /// </summary>
    [Theory]
    [InlineData("strings", true)]
    [InlineData("marimba", false)]                              // fades by itself
    public void What_is_held_fits_the_next_chord_too(string instrument, bool isHeld)
    {
        var book = new SoundBook();
        book.AddMusic("test.txt", ["= A 1", "key F major", "form A", $"voice pad {instrument}", "[A] 1", "chords F - C -", "pad x - - -"]);
        Assert.Equal(isHeld, book.FindFaults().Any(fault => fault.Message.Contains("is held into a chord", StringComparison.Ordinal)));
    }

    /// <summary>Noise that circles on the string would lie far above its pitch, and be another one with each stroke.</summary>
    [Theory]
    [InlineData("pizz", 82, 500)]
    [InlineData("pizz", 147, 500)]
    [InlineData("pluck", 131, 1000)]
    [InlineData("pluck", 330, 1500)]
    public void A_plucked_string_sings_its_own_pitch_and_no_stroke_sticks_out(string instrument, double hz, double brightest)
    {
        // Pitch and length stay the same and only the seed changes, so whatever differs between
        // the eight strokes comes from the seed.
        var strokes = Enumerable.Range(1, 8).Select(seed =>
        {
            var sound = Instruments.Play(instrument, new Note { Pitch = [hz], Length = 0.5, Seed = (ulong)seed });
            var audio = new Audio(sound.Length);
            audio.Add(sound, 0, 1, 0);
            return (Loudness: Loudness.Momentary(audio), Above: new Spectrum(audio).Between(brightest, Audio.Rate));
        }).ToList();
        Assert.All(strokes, stroke => Assert.InRange(stroke.Above, 0, 0.05));
        Assert.InRange(strokes.Max(stroke => stroke.Loudness) - strokes.Min(stroke => stroke.Loudness), 0, 1);
    }

    [Fact]
    public void Effects_are_as_loud_as_their_kind_and_end_in_silence()
    {
        foreach (var (kind, layer) in new[] { ("hit", "kick"), ("skill", "strings D4 len 900"), ("often", "pink env 5 0 60") })
        {
            var sound = new Effect([new("test.txt", 1, $"A 1 kind {kind}"), new("test.txt", 2, layer)]).Render(version: 1);
            var (loudness, peak) = SoundKind.Of(kind);
            Assert.InRange(Audio.Decibels(sound.Peak()), peak - 12, peak + 0.3);
            // A sound may miss its loudness by 1 or more only if its peak is already within 0.5 dB
            // of the limit, where more gain would break the limit checked above.
            Assert.True(Math.Abs(Loudness.Momentary(sound) - loudness) < 1 || Audio.Decibels(sound.Peak()) > peak - 0.5);
            Assert.InRange(sound.Level(sound.Length - 1), 0, 0.001f);
        }
    }

    [Fact]
    public void Packing_keeps_the_length_to_the_sample()
    {
        // An odd length is no whole number of Vorbis blocks, so padding left at the end would
        // show. Samples are not compared, as Vorbis is lossy.
        var loop = new Audio(50_001, loop: true);
        for (var i = 0; i < loop.Length; i++) loop.Left[i] = loop.Right[i] = (float)Math.Sin(i * 0.05) * 0.3f;
        Assert.Equal(loop.Length, AudioFile.LengthOf(AudioFile.PackVorbis(loop)));
        Assert.Equal(loop.Length, AudioFile.LengthOf(AudioFile.PackWave(loop)));
    }

    /// <summary>
    /// Turns the exception into a list so that Check can join it to the other faults. Exceptions of
    /// other types pass through and fail the test.
    /// </summary>
    private static IEnumerable<RecipeException> RenderFaults(SoundSource sound)
    {
        try { sound.Render(0); }
        catch (RecipeException fault) { return [fault]; }
        return [];
    }
}
