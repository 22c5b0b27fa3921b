/*
 * Makes held notes sample by sample: Blow from a sum of harmonics and filtered noise, Brass from
 * two sawtooth waves behind a moving low-pass, Choir from several detuned voices through three
 * resonances. Each makes room for a release after the written length, shapes the note with
 * Instruments.Held and ends with Instruments.Fade. Pitch and moving filters are set only every 16
 * or 32 samples to save work, beginning with sample 0, so they are ready before their first use.
 */
namespace Varrow.Synth;

/// <summary>What is held by breath.</summary>
internal static class Winds
{
    /// <summary>Flute, whistle and clarinet: a few harmonics, air, late vibrato.</summary>
    public static float[] Blow(Note note, double attack, double vibrato, double[] harmonics, double breath)
    {
        const double Release = 0.12;
        var sound = Note.Samples(note.Length + Release);
        var random = new Rng(note.Seed);
        double phase = 0, step = 0, shift = random.Next(), brightness = 0.4 + 0.75 * note.Force;
        var air = new Filter();
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Audio.Rate;
            if ((i & 15) == 0)
            {
                // A note of a single pitch starts 1.2 % flat and is in tune after about 0.1 s; a
                // note with several pitches moves already.
                var scoop = note.Pitch.Length == 1 ? 1 - 0.012 * Math.Exp(-time * 45) : 1;
                var hz = note.Hz(time, vibrato, 0.22) * scoop;
                step = hz / Audio.Rate;
                air.Set(Math.Min(hz * 2, 9000), 1.2);
            }
            double value = 0, strength = 1;
            for (var k = 0; k < harmonics.Length; k++)
            {
                // Harmonics near half the sample rate are left out, as they would fold back as
                // false tones. The strength still falls or grows past them.
                if (step * (k + 1) < 0.42) value += harmonics[k] * strength * Math.Sin(Math.Tau * phase * (k + 1));
                // At force 0.2 each harmonic gets 0.55 of the weight of the one before; at 0.8 the
                // factor is 1, and above that the upper ones gain.
                strength *= brightness;
            }
            air.Run(random.Signed());
            // The loudness sways by 8 % at the rate of the vibrato, fading in between 0.22 s and
            // 0.42 s.
            var swell = 1 + 0.08 * Math.Sin(Math.Tau * (note.VibratoRate * time + shift)) * Math.Clamp((time - 0.22) * 5, 0, 1);
            // The breath noise starts four times as strong and settles within a fraction of a
            // second.
            var chiff = 1 + 3 * Math.Exp(-time * 28);
            sound[i] = (float)((value * swell + air.Band * breath * chiff) * Instruments.Held(time, attack, note.Length, Release) * note.Force);
            phase += step;
            // Whole turns can be dropped without a jump, because each harmonic is a whole multiple
            // of the phase.
            phase -= Math.Floor(phase);
        }
        return Instruments.Fade(sound);
    }

    /// <summary>
    /// Two sawtooth waves, one 0.31 % sharp so that they beat slowly, through a low-pass that opens
    /// with the note.
    /// </summary>
    public static float[] Brass(Note note)
    {
        const double Release = 0.11;
        var sound = Note.Samples(note.Length + Release);
        var random = new Rng(note.Seed);
        double phase = random.Next(), second = random.Next(), step = 0, open = 0;
        Filter lid = new(), body = new();
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Audio.Rate;
            var held = Instruments.Held(time, 0.035, note.Length, Release);
            // Follows the loudness with a lag of about 500 samples, so the tone brightens just
            // after it starts and dulls as it is released.
            open += (held * (0.72 + 0.28 * Math.Exp(-time * 7)) - open) * 0.002;
            if ((i & 15) == 0)
            {
                var hz = note.Hz(time, 0.12, 0.25) * (1 - 0.03 * Math.Exp(-time * 40));
                step = hz / Audio.Rate;
                // Fully open, force 1 puts the limit 3500 Hz above 1.1 times the pitch, force 0.5
                // only 2200 Hz.
                lid.Set(hz * 1.1 + (900 + 2600 * note.Force) * open, 0.9);
                body.Set(hz * 2.2, 0.8);
            }
            lid.Run(PlainSources.Saw(phase, step) + 0.7 * PlainSources.Saw(second, step));
            body.Run(lid.Low);
            sound[i] = (float)((lid.Low * 0.8 + body.Band * 0.5) * held * note.Force * 0.6);
            phase += step;
            // One subtraction is enough, as a step is far less than a whole turn.
            if (phase >= 1) phase -= 1;
            second += step * 1.0031;
            if (second >= 1) second -= 1;
        }
        return Instruments.Fade(sound);
    }

    /// <summary>Three singers through the resonances of an open "ah" that darkens to "oo" when sung softly.</summary>
    public static float[] Choir(Note note)
    {
        const double Release = 0.4;
        var sound = Note.Samples(note.Length + Release);
        var random = new Rng(note.Seed);
        var singers = new Players(3, ref random, spread: 0.004, wobble: 0.0006);
        // The two lower resonances rise with force, from 330 and 850 Hz at 0 to 730 and 1130 Hz at
        // 1; the third stays.
        Filter first = new(330 + 400 * note.Force, 5), second = new(850 + 280 * note.Force, 7), third = new(2500, 8);
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Audio.Rate;
            if ((i & 31) == 0) singers.Tune(note, time, vibrato: 0.2, delay: 0.1);
            // A little noise goes through the same resonances as the voices, so the breath takes
            // on their vowel.
            var voice = singers.Next() + random.Signed() * 0.12;
            first.Run(voice);
            second.Run(voice);
            third.Run(voice);
            var vowel = first.Band + 0.55 * second.Band + 0.16 * third.Band + 0.1 * first.Low;
            sound[i] = (float)(vowel * Instruments.Held(time, 0.2, note.Length, Release) * note.Force);
        }
        return Instruments.Fade(sound);
    }
}
