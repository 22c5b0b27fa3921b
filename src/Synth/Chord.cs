/*
 * Parses chord names and turns the chord words of a score into keys. Read splits off the bass
 * after the slash, then the root with its accidental, and looks up the rest as a list of
 * semitones. Keys places these tones from a lowest key upwards, with Above folding pitches into
 * the octave that starts there.
 */
namespace Varrow.Synth;

/// <summary>A chord such as "Dm7/F". Root and bass are pitch classes, tones are semitones above the root.</summary>
internal sealed class Chord
{
    private Chord(int root, int bass, int[] tones)
    {
        Root = root;
        Bass = bass;
        Tones = tones;
        // Folded into one octave: the 14 of an add9 on C becomes 2.
        PitchClasses = [.. tones.Select(tone => (root + tone) % 12)];
    }

    public int Root { get; }
    public int Bass { get; }
    public int[] Tones { get; }
    public int[] PitchClasses { get; }

    public static Chord Read(string text)
    {
        var halves = text.Split('/');
        // An accidental belongs to the root: "Bb7" is cut into "Bb" and "7", "Am" into "A" and
        // "m".
        var cut = halves[0].Length > 1 && halves[0][1] is '#' or 'b' ? 2 : 1;
        var root = Notation.PitchClass(halves[0][..cut]);
        return new Chord(root, halves.Length > 1 ? Notation.PitchClass(halves[1]) : root, halves[0][cut..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "5" => [0, 7],
            "6" => [0, 4, 7, 9],
            "7" => [0, 4, 7, 10],
            "m6" => [0, 3, 7, 9],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "add9" => [0, 4, 7, 14],
            "sus2" => [0, 2, 7],
            "sus4" => [0, 5, 7],
            "7sus4" => [0, 5, 7, 10],
            "dim" => [0, 3, 6],
            "dim7" => [0, 3, 6, 9],
            "m7b5" => [0, 3, 6, 10],
            "aug" => [0, 4, 8],
            _ => throw new FormatException($"unknown chord {text}"),
        });
    }

    /// <summary>
    /// Words that follow the chord: 0 its bass note, 1 3 5 7 8 10 12 its tones, x all of it; _ an octave down, ^ up.
    /// Nothing but _ lies below the lowest key.
    /// </summary>
    public int[] Keys(string word, int lowest)
    {
        var move = 12 * (word.Count(c => c == '^') - word.Count(c => c == '_'));
        word = word.Trim('^', '_');
        // Each tone is folded by itself, so inversions arise: G major from 48 gives 50, 55, 59.
        if (word == "x") return [.. Tones.Select(tone => Above(Root + tone, lowest) + move).Order()];
        var root = Above(Root, lowest);
        // Single tones are stacked on the folded root and may pass the octave. Chords with too few
        // tones fall back: "7" of a triad is the octave.
        return [move + word switch
        {
            "0" => Above(Bass, lowest),
            "1" => root,
            "3" => root + Tones[1],
            "5" => root + (Tones.Length > 2 ? Tones[2] : 7),
            "7" => root + (Tones.Length > 3 ? Tones[3] : 12),
            "8" => root + 12,
            "10" => root + 12 + Tones[1],
            "12" => root + 12 + Tones[Math.Min(2, Tones.Length - 1)],
            _ => throw new FormatException($"no chord tone {word}"),
        }];
    }

    /// <summary>
    /// The second modulo is needed because % keeps the sign in C#: pitch 0 over floor 50 gives -2,
    /// then 10, thus 60.
    /// </summary>
    private static int Above(int pitch, int floor) => floor + ((pitch - floor) % 12 + 12) % 12;
}
