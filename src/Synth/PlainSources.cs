/*
 * Makes the basic waveforms and noises sample by sample, all under the same envelope. Room decides
 * how many samples a note takes, and Shape gives the loudness at each moment; both must agree on
 * attack, hold and decay, or a sound is cut off or trails silence. Phases count in cycles from 0
 * to 1 and advance by a step of frequency over sample rate, which is renewed every eight samples
 * so that glides and vibrato cost little.
 */
namespace Varrow.Synth;

/// <summary>Waves and noises with an attack, a hold and a decay.</summary>
internal static class PlainSources
{
    public static float[] Wave(Note note, Func<double, double, double> wave)
    {
        var sound = Room(note);
        double phase = 0, step = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Audio.Rate;
            if ((i & 7) == 0) step = note.Hz(time, 0, 0) / Audio.Rate;
            sound[i] = (float)(wave(phase, step) * Shape(note, time));
            phase = Turn(phase + step);
        }
        return sound;
    }

    /// <summary>Sawtooth with its corner rounded over two samples, which keeps it free of false tones.</summary>
    public static double Saw(double phase, double step)
    {
        // Near the jump the value is bent towards the middle: at phase 0 it is -1 + 1 = 0, and
        // just before 1 it also nears 0. One step away the correction is zero, so the parts join.
        // The phase must lie between 0 and 1.
        var value = 2 * phase - 1;
        if (phase < step)
        {
            var x = phase / step;
            value -= x + x - x * x - 1;
        }
        else if (phase > 1 - step)
        {
            var x = (phase - 1) / step;
            value -= x * x + x + x + 1;
        }
        return value;
    }

    public static float[] Fm(Note note)
    {
        var sound = Room(note);
        double phase = 0, modulator = 0, step = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Audio.Rate;
            var shape = Shape(note, time);
            if ((i & 7) == 0) step = note.Hz(time, 0, 0) / Audio.Rate;
            // The index shrinks with the envelope, so the tone grows purer as it fades.
            sound[i] = (float)(Math.Sin(Math.Tau * phase + note.Index * shape * Math.Sin(Math.Tau * modulator)) * shape);
            phase = Turn(phase + step);
            // Keeps its own phase: with a ratio of 1.5, one derived from the wrapped carrier would
            // jump at each turn.
            modulator = Turn(modulator + step * note.Ratio);
        }
        return sound;
    }

    public static float[] Noise(string colour, Note note)
    {
        var sound = Room(note);
        var random = new Rng(note.Seed);
        double slow = 0, middle = 0, quick = 0, spark = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var white = random.Signed();
            // A colour without a case below stays white.
            var value = white;
            switch (colour)
            {
                case "pink":
                    slow = 0.997 * slow + 0.03 * white;
                    middle = 0.965 * middle + 0.08 * white;
                    quick = 0.75 * quick + 0.2 * white;
                    value = (slow * 2.2 + middle * 1.6 + quick + 0.12 * white) * 1.2;
                    break;
                case "brown":
                    slow = 0.993 * slow + 0.05 * white;
                    value = slow * 4;
                    break;
                case "crackle":
                    // About one sample in 250 starts a new spark, which replaces what is left of
                    // the old one.
                    if (random.Next() < 0.004) spark = random.Signed() * (0.4 + random.Next());
                    spark *= 0.93;
                    value = spark * (0.4 + Math.Abs(white));
                    break;
            }
            sound[i] = (float)(value * Shape(note, (double)i / Audio.Rate));
        }
        return sound;
    }

    /// <summary>
    /// An attack longer than the note is still played to its end.
    /// </summary>
    private static float[] Room(Note note) => Note.Samples(Math.Max(note.Length, note.Attack) + note.Decay);

    private static double Turn(double phase) => phase - Math.Floor(phase);

    private static double Shape(Note note, double time)
    {
        if (time < note.Attack)
        {
            var x = time / note.Attack;
            return x * x * (3 - 2 * x);
        }
        var hold = Math.Max(0, note.Length - note.Attack);
        var fallen = (time - note.Attack - hold) / note.Decay;
        // Falls to exactly 0 at the end of the decay, so the sound ends without a click; halfway
        // it is at about 0.06.
        return fallen <= 0 ? 1 : fallen >= 1 ? 0 : Math.Exp(-5 * fallen) * (1 - fallen * fallen);
    }
}
