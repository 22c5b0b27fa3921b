/*
 * Builds a struck sound by adding decaying sine waves, one for each partial, and a short burst of
 * dulled noise for the mallet. The caller gives the partials, at least one, as ratio to the pitch,
 * strength and share of the ring. All randomness comes from the seed of the note, partials first
 * and noise last.
 */
namespace Varrow.Synth;

/// <summary>A struck bar, bell or skin: a few partials and the tap of the mallet.</summary>
internal static class Struck
{
    private const int TapSamples = 900;

    public static float[] Play(Note note, double ring, double tap, params (double Ratio, double Strength, double Ring)[] partials)
    {
        var hz = note.Hz(0);
        // Higher notes die sooner: two octaves up halves the time.
        var seconds = ring * note.Ring * Math.Pow(523 / hz, 0.5) * 1.4;       // until it is 60 dB down
        var sound = Note.Samples(Math.Min(seconds * partials.Max(partial => partial.Ring), note.Length + 1.6) + 0.02);
        var random = new Rng(note.Seed);
        foreach (var (ratio, strength, share) in partials)
        {
            var tuned = hz * ratio * (1 + random.Signed() * 0.0006);
            if (tuned > 17000) continue;
            // A harder blow is brighter: at force 0.5 the overtones get 0.75 of their strength, at
            // 1 they get 1.15, while the fundamental stays.
            var level = strength * (ratio > 1 ? 0.35 + 0.8 * note.Force : 1);
            // The factor for one sample: after seconds * share it has multiplied up to 10^-3,
            // which is -60 dB.
            var fall = Math.Pow(10, -3 / (seconds * share * Audio.Rate));
            var phase = random.Next() * 0.1;
            var step = tuned / Audio.Rate;
            for (var i = 0; i < sound.Length; i++)
            {
                if (note.Pitch.Length > 1 && (i & 15) == 0) step = note.Hz((double)i / Audio.Rate) * ratio / Audio.Rate;
                sound[i] += (float)(Math.Sin(Math.Tau * phase) * level * Math.Min(1, i / 40.0));
                level *= fall;
                phase += step;
            }
        }
        double low = 0;
        for (var i = 0; i < Math.Min(sound.Length, TapSamples); i++)
        {
            low += (random.Signed() - low) * 0.3;
            sound[i] += (float)(low * tap * 20 * note.Force * Math.Exp(-i / 90.0) * Math.Min(1, i / 12.0));
        }
        // The tap already holds the force once, so it grows with the square: half the force leaves
        // a quarter of it.
        for (var i = 0; i < sound.Length; i++) sound[i] *= (float)note.Force;
        return Instruments.Fade(sound);
    }
}
