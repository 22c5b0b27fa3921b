/*
 * Checks a score for dissonances and yields one readable line per fault. Melody lines are checked
 * by the first key of each strike: against the chord on strong beats, against key and chord at the
 * start, and against the other lines. A note that moves on by one or two semitones is excused.
 * Held instruments that are not lines are then checked with all their keys on each beat, without
 * that excuse.
 */
namespace Varrow.Synth;

/// <summary>Holds the melodies of a score against its chords, its key and each other, and whatever else is held against its chords.</summary>
internal static class Harmony
{
    private const string KeyNames = "C C#D EbE F F#G AbA BbB ";

    public static IEnumerable<string> FindFaults(Score score)
    {
        var lines = score.Voices.Where(voice => voice.IsLine).ToArray();
        for (var first = 0; first < lines.Length; first++)
        {
            var strikes = lines[first].Strikes;
            for (var i = 0; i < strikes.Count; i++)
            {
                var strike = strikes[i];
                var movesByStep = MovesByStep(strikes, i);
                if (!movesByStep && StrongBeats(score, strike).Any(beat => Clashes(strike.Keys[0], score.ChordAt(beat))))
                    yield return Fault(score, lines[first], strike, strike.Keys[0], "clashes with its chord");
                if (!movesByStep && !score.Scale.Contains(strike.Keys[0] % 12) && !score.ChordAt(strike.At).PitchClasses.Contains(strike.Keys[0] % 12))
                    yield return Fault(score, lines[first], strike, strike.Keys[0], "is foreign to key and chord");
                // Starts after the first line, so that each pair is compared once.
                for (var second = first + 1; second < lines.Length; second++)
                    if (!movesByStep && Rubs(strike, lines[second].Strikes))
                        yield return Fault(score, lines[first], strike, strike.Keys[0], $"rubs against {lines[second].Name}");
            }
        }
        foreach (var voice in score.Voices.Where(static voice => !voice.IsLine && Instruments.IsHeld(voice.Instrument)))
            foreach (var strike in voice.Strikes)
                foreach (var key in strike.Keys.Where(key => Beats(strike).Any(beat => Clashes(key, score.ChordAt(beat)))))
                    yield return Fault(score, voice, strike, key, "is held into a chord that it clashes with");
    }

    /// <summary>Into the next note, over the seam of the loop too. That resolves what would clash otherwise.</summary>
    private static bool MovesByStep(List<Strike> strikes, int i) =>
        Math.Abs(strikes[(i + 1) % strikes.Count].Keys[0] - strikes[i].Keys[0]) is 1 or 2;

    /// <summary>
    /// The first beat of the bar and, in bars of four, the third. Exact comparison works because
    /// Beats yields whole numbers.
    /// </summary>
    private static IEnumerable<double> StrongBeats(Score score, Strike strike) =>
        Beats(strike).Where(beat => beat % score.Beats == 0 || (score.Beats == 4 && beat % 4 == 2));

    private static IEnumerable<double> Beats(Strike strike)
    {
        // Whole beats within the note, its end excluded: from 1.5 to 4 gives 2 and 3. The
        // tolerance absorbs rounding in the times.
        for (var beat = Math.Ceiling(strike.At - 1e-6); beat < strike.End - 1e-6; beat++) yield return beat;
    }

    private static bool Clashes(int key, Chord chord)
    {
        var tones = chord.PitchClasses.Append(chord.Bass).ToArray();
        // A chord tone never clashes, even beside another one: B is fine over Cmaj7, but clashes
        // with the C of a plain C major.
        return !tones.Contains(key % 12) && tones.Any(tone => IsSemitone(key - tone));
    }

    /// <summary>A semitone between two lines that begins on a beat and is not resolved by either.</summary>
    private static bool Rubs(Strike strike, List<Strike> others)
    {
        for (var i = 0; i < others.Count; i++)
        {
            var start = Math.Max(others[i].At, strike.At);
            // Both must sound together, and the later one must start on a beat.
            if (start >= Math.Min(others[i].End, strike.End) - 1e-6 || start % 1 > 0.01) continue;
            // The other line's resolution is tested here, that of the strike by the caller.
            if (IsSemitone(others[i].Keys[0] - strike.Keys[0]) && !MovesByStep(others, i)) return true;
        }
        return false;
    }

    /// <summary>
    /// Octaves are ignored, so 11 and 13 count too. Adding 120 keeps the remainder positive for
    /// distances down to -120.
    /// </summary>
    private static bool IsSemitone(int distance) => (distance + 120) % 12 is 1 or 11;

    private static string Fault(Score score, Voice voice, Strike strike, int key, string what)
    {
        // Counted from one: in bars of four, a strike at 6.5 is bar 2 beat 3.5.
        var place = FormattableString.Invariant($"bar {(int)(strike.At / score.Beats) + 1} beat {strike.At % score.Beats + 1:0.##}");
        // Key 60 becomes C4; names take two characters each in KeyNames.
        return $"{score.Name}: {voice.Name} {KeyNames.Substring(key % 12 * 2, 2).Trim()}{key / 12 - 1} {what}, {place}";
    }
}
