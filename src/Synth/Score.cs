/*
 * Reads a piece from its lines and lays it out in time as strikes for each voice. Head lines come
 * first, since every line after the first "[" belongs to a section; voices and beats must
 * therefore be known by then. The constructor then plays the sections in the order of the form,
 * each starting at the Length reached so far. Play enters a section's chords before its notes,
 * because notes may be written as chord tones. Positions are in beats, which Seconds turns into
 * time.
 */
namespace Varrow.Synth;

/// <summary>A piece: voices, sections with chords and bars, and the order in which the sections sound.</summary>
internal sealed class Score
{
    private readonly Dictionary<string, Section> sections = [];
    private readonly List<(double At, Chord Chord)> chords = [];
    private string[] form = [];
    private double tempo = 100, swing;

    public Score(List<RecipeLine> entry)
    {
        var heading = Notation.Words(entry[0].Text);
        Name = heading[0];
        Id = Notation.Whole(heading[1]);
        Section? section = null;
        foreach (var line in entry.Skip(1))
        {
            // Read returns the section for the next line, and Try ties a fault to the line that
            // caused it.
            section = line.Try(() => Read(line.Text, section));
        }
        foreach (var name in form)
        {
            Play(sections[name], Length);
            Length += sections[name].Bars * Beats;
        }
    }

    public string Name { get; }
    public int Id { get; }
    public List<Voice> Voices { get; } = [];

    /// <summary>Beats in a bar.</summary>
    public int Beats { get; private set; } = 4;

    /// <summary>Pitch classes of the key.</summary>
    public int[] Scale { get; private set; } = [];
    public double RoomSeconds { get; private set; } = 1.6;

    /// <summary>In beats.</summary>
    public double Length { get; }

    /// <summary>
    /// Chords are stored in order of time, so the last one not after the beat is the one that
    /// sounds; the margin absorbs rounding.
    /// </summary>
    public Chord ChordAt(double beat) => chords.FindLast(chord => chord.At <= beat + 1e-6).Chord;

    /// <summary>The time of a beat; swing makes the first half of each beat longer.</summary>
    public double Seconds(double beat)
    {
        double whole = Math.Floor(beat + 1e-9), part = Math.Max(0, beat - whole);
        // With a swing of 0.1, a part of 0.25 becomes 0.3, 0.5 becomes 0.6 and 0.75 becomes 0.8,
        // so the whole beat keeps its length.
        if (swing > 0) part = part < 0.5 ? part * (0.5 + swing) * 2 : 0.5 + swing + (part - 0.5) * (0.5 - swing) * 2;
        return (whole + part) * 60 / tempo;
    }

    /// <summary>Answers with the section that the next lines belong to.</summary>
    private Section? Read(string line, Section? section)
    {
        var words = Notation.Words(line);
        // The name can hold no blank, since ReadSection expects the length or "like" as the second
        // word.
        if (line[0] == '[') return sections[line[1..line.IndexOf(']')]] = ReadSection(words);
        if (section == null)
        {
            ReadHead(words);
            return null;
        }
        var voice = words[0].Split('@')[0];
        if (voice is not (Section.Chords or "gain") && Voices.All(known => known.Name != voice)) throw new FormatException($"no voice '{voice}'");
        section.Write(words[0], line[words[0].Length..].Trim());
        Check(voice, section);
        return section;
    }

    /// <summary>Reads what was just written to a section, so that a wrong word is found in its own line.</summary>
    private void Check(string voice, Section section)
    {
        if (section.LineOf(voice) is not { } line) return;
        var words = line.Bars.SelectMany(bar => Section.Cut(bar, 0, Beats)).Select(part => part.Word).Where(word => word is not ("-" or "."));
        var octave = 4;
        foreach (var word in words)
        {
            // The strike is thrown away; only a fault matters. C stands in for the real chord,
            // which is not known until the form is played.
            if (voice == Section.Chords) Chord.Read(word);
            else Read(Voices.Find(known => known.Name == voice)!, word, Chord.Read("C"), 0, 1, 0, 0, 0, ref octave);
        }
    }

    private void ReadHead(string[] words)
    {
        switch (words[0])
        {
            case "tempo": tempo = Notation.Number(words[1]); break;
            case "beats": Beats = Notation.Whole(words[1]); break;
            case "swing": swing = Notation.Number(words[1]) / 100; break;
            case "room": RoomSeconds = Notation.Number(words[1]); break;
            case "form": form = words[1..]; break;
            case "voice": Voices.Add(new Voice(words)); break;
            case "key":
                var tonic = Notation.PitchClass(words[1]);
                int[] steps = words[2] switch
                {
                    "major" => [0, 2, 4, 5, 7, 9, 11],
                    "minor" => [0, 2, 3, 5, 7, 8, 10, 11],
                    "dorian" => [0, 2, 3, 5, 7, 9, 10, 11],
                    _ => throw new FormatException($"unknown scale {words[2]}"),
                };
                // Minor and dorian hold both sevenths. "key A minor" has tonic 9 and gives 9, 11,
                // 0, 2, 4, 5, 7, 8, so both G and G sharp belong to it.
                Scale = [.. steps.Select(step => (step + tonic) % 12)];
                break;
            default: throw new FormatException($"unknown word '{words[0]}'");
        }
    }

    /// <summary>"[B] 8" has eight bars, "[A'] like A" begins as a copy.</summary>
    private Section ReadSection(string[] words) => words[1] == "like" ? sections[words[2]].Copy() : new Section(Notation.Whole(words[1]));

    private void Play(Section section, double start)
    {
        var harmony = section.LineOf(Section.Chords) ?? throw new FormatException("a section has no chords");
        // A "-" adds nothing, so the chord before it goes on.
        foreach (var (at, _, word) in Words(section, harmony.Bars, start))
            if (word != "-") chords.Add((at, Chord.Read(word)));
        foreach (var voice in Voices)
        {
            if (section.LineOf(voice.Name) is not { } line) continue;
            // Each voice starts each section in octave 4, so a section sounds the same wherever
            // the form puts it.
            var octave = 4;
            foreach (var (at, length, word) in Words(section, line.Bars, start))
            {
                if (word == ".") continue;
                if (word == "-") Hold(voice, at, length);
                else voice.Strikes.Add(Read(voice, word, ChordAt(at), at, length, (at - start) % Beats, line.Shift, section.GainOf(voice.Name), ref octave));
            }
        }
    }

    /// <summary>Fewer bars than the section has repeat.</summary>
    private IEnumerable<(double At, double Length, string Word)> Words(Section section, string[] bars, double start) =>
        Enumerable.Range(0, section.Bars).SelectMany(bar => Section.Cut(bars[bar % bars.Length], start + bar * Beats, Beats));

    private static void Hold(Voice voice, double at, double length)
    {
        // Only a note whose End meets this beat grows; after a rest the "-" has no effect. Strikes
        // run on through the piece, so a note can be held over a bar line or into the next
        // section.
        if (voice.Strikes.Count > 0 && voice.Strikes[^1] is var last && Math.Abs(last.End - at) < 1e-6)
            voice.Strikes[^1] = last with { Length = last.Length + length };
    }

    /// <summary>A word with its marks: "!" loud, "?" soft, "'" short. The first of a bar is stressed, then the beats.</summary>
    private static Strike Read(Voice voice, string word, Chord chord, double at, double length, double place, int shift, double gain, ref int octave)
    {
        // Force runs from 0.64 - 0.24 = 0.40 for a soft note off the beat to 0.82 + 0.18 = 1 for a
        // loud one at the start of a bar.
        var force = Math.Abs(place) < 0.01 ? 0.82 : Math.Abs(place - Math.Round(place)) < 0.01 ? 0.74 : 0.64;
        if (word.Contains('!')) force += 0.18;
        if (word.Contains('?')) force -= 0.24;
        if (word.Contains('\'')) length *= 0.45;
        // Marks are taken off the end only, in any order and number.
        var name = word.TrimEnd('!', '?', '\'');
        if (voice.Instrument == Voice.Kit)
        {
            foreach (var letter in name) Drums.Named(letter);
            return new Strike(at, length, [], name, force, gain);
        }
        int[] keys;
        // Digits and "x" pick tones of the chord and leave the octave alone; a written note with a
        // number sets it for those that follow.
        if (char.IsDigit(name[0]) || name[0] == 'x') keys = chord.Keys(name, voice.Lowest);
        else if (Notation.TryKey(name, ref octave, out var key)) keys = [key];
        else throw new FormatException($"{voice.Name}: '{word}' is no note");
        return new Strike(at, length, [.. keys.Select(key => key + shift)], "", force, gain);
    }
}
