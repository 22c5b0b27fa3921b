/*
 * Renders the chosen sounds of a book and writes a text report in three parts: a table of
 * measurements, the pairs of effects that are most alike, and a list of faults. Write is an
 * iterator, so nothing is rendered until its lines are read. It then measures every chosen version
 * once, in parallel, and all three parts draw on that one list.
 */
namespace Varrow.Synth;

/// <summary>Measures how sounds turn out, for everybody who writes recipes: numbers find what tired ears miss.</summary>
public static class SoundReport
{
    private const double MostLow = 0.5, MostSharp = 0.4;        // shares of the power below 150 Hz, and from 3 to 5 kHz
    private const double QuietestEnd = -60;                     // dB
    private const double LatestStart = 0.02;                    // seconds, for what answers a hand or a blow

    private sealed record Measured(string Name, SoundSource Sound, Audio Audio, Spectrum Spectrum)
    {
        public double Seconds => (double)Audio.Length / Audio.Rate;
        /// <summary>
        /// Peak and Loudness are initialised once with the record, so this work falls into the
        /// parallel measuring; the shares below are summed anew at each use.
        /// </summary>
        public double Peak { get; } = Audio.Decibels(Audio.Peak());
        public double Loudness { get; } = Sound.IsLoop ? Synth.Loudness.Integrated(Audio) : Synth.Loudness.Momentary(Audio);
        public double Low => Spectrum.Between(0, 150);
        /// <summary>
        /// The limits are compared with the centres of the bands: those at about 3200, 4032 and
        /// 5080 Hz count.
        /// </summary>
        public double Sharp => Spectrum.Between(2900, 5100);
    }

    /// <summary>All versions of the sounds whose names begin so; an empty name means everything.</summary>
    public static IEnumerable<string> Write(SoundBook book, string name)
    {
        // AsOrdered keeps the rows in the order of the book, whichever render is done first.
        var measured = book.Sounds.Where(sound => sound.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase))
            .SelectMany(sound => Enumerable.Range(0, sound.Versions).Select(version => (sound, version)))
            .AsParallel().AsOrdered().Select(one => Measure(one.sound, one.version)).ToList();

        yield return $"{"",-42}{"kind",-10}{"s",7}{"peak dB",9}{"LUFS",8}{"centre Hz",11}{"low %",7}{"sharp %",9}";
        foreach (var one in measured)
            yield return FormattableString.Invariant($"{one.Name,-42}{one.Sound.Kind,-10}{one.Seconds,7:0.00}{one.Peak,9:0.0}{one.Loudness,8:0.0}{one.Spectrum.CentreHz,11:0}{one.Low * 100,7:0}{one.Sharp * 100,9:0}");

        yield return "";
        yield return "Most alike (0 would be the same):";
        // One version stands for each effect, or the versions of one sound would crowd out the
        // pairs worth seeing.
        var effects = measured.Where(one => !one.Sound.IsMusic).DistinctBy(one => one.Sound).ToList();
        // Each pair comes up once, as the second is taken from behind the first. Length counts
        // half a point per octave: 0.2 s against 0.8 s is two octaves and adds 1 to the distance
        // of the spectra.
        var pairs = from first in effects.Index()
                    from second in effects.Skip(first.Index + 1)
                    let distance = first.Item.Spectrum.DistanceTo(second.Spectrum) + Math.Abs(Math.Log2(first.Item.Seconds / second.Seconds)) / 2
                    orderby distance
                    select FormattableString.Invariant($"{distance:0.00}  {first.Item.Name} / {second.Name}");
        foreach (var pair in pairs.Take(8)) yield return pair;

        yield return "";
        yield return "Out of range:";
        // The faults of the book are listed in full, whatever name was asked for; the measured
        // ones cover the chosen sounds.
        foreach (var fault in book.FindFaults().Select(fault => fault.Message).Concat(measured.SelectMany(FindFaults)).DefaultIfEmpty("nothing")) yield return fault;
    }

    private static Measured Measure(SoundSource sound, int version)
    {
        var audio = sound.Play(version);
        return new Measured(Path.GetFileNameWithoutExtension(sound.FileName(version)), sound, audio, new Spectrum(audio));
    }

    private static IEnumerable<string> FindFaults(Measured one)
    {
        if (one.Low > MostLow) yield return $"{one.Name} rumbles";
        if (one.Sharp > MostSharp) yield return $"{one.Name} hurts";
        // The "or" belongs to the pattern after "is", so the late start is required for all four
        // kinds.
        if (StartOf(one.Audio) > LatestStart && one.Sound.Kind is "hit" or "often" or "tap" or "ui") yield return $"{one.Name} comes late";
        // A loop is judged by its seam, any other sound by its last sample. The 1e-9 keeps a
        // silent end from asking for the logarithm of zero.
        if (one.Sound.IsLoop ? HasClickAtSeam(one.Audio) : Audio.Decibels(one.Audio.Level(one.Audio.Length - 1) + 1e-9) > QuietestEnd)
            yield return $"{one.Name} clicks at its end";
    }

    /// <summary>Seconds until a tenth of its peak is heard.</summary>
    private static double StartOf(Audio audio)
    {
        // The loop has no bound of its own: it ends because some sample must reach a tenth of the
        // peak. In silence the threshold is 0, and it stops at once.
        var audible = audio.Peak() / 10;
        var at = 0;
        while (audio.Level(at) < audible) at++;
        return (double)at / Audio.Rate;
    }

    /// <summary>A step from the last sample to the first that is larger than any other.</summary>
    private static bool HasClickAtSeam(Audio audio)
    {
        double Step(int from, int to) => Math.Max(Math.Abs(audio.Left[from] - audio.Left[to]), Math.Abs(audio.Right[from] - audio.Right[to]));
        // Needs at least two samples, since Max throws on an empty range.
        return Step(audio.Length - 1, 0) > Enumerable.Range(1, audio.Length - 1).Max(i => Step(i - 1, i));
    }
}
