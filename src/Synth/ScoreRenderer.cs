/*
 * Turns a parsed score into one finished loop of audio. Render plays the voices in parallel, a few
 * at a time, levels each stem by its measured loudness and adds it to a dry mix and to a reverb
 * send. Once all stems are in, it adds the reverb and brings the whole to its final loudness. Play
 * makes one stem from one voice, with a random generator of its own.
 */
namespace Varrow.Synth;

/// <summary>Plays a score. Every voice is first brought to the same loudness, then to its level: balance needs no ear.</summary>
internal static class ScoreRenderer
{
    private const double Target = -20, Ceiling = -3;        // LUFS, dB
    private const double VoiceLoudness = -22;
    private const int VoicesAtOnce = 2;         // each takes 70 MB in the longest piece

    public static Audio Render(Score score)
    {
        // A piece too long for an int of samples throws here instead of wrapping to a wrong
        // length.
        var length = checked((int)Math.Round(score.Seconds(score.Length) * Audio.Rate));
        Audio mix = new(length, loop: true), send = new(length, loop: true);
        foreach (var together in score.Voices.Where(voice => voice.Strikes.Count > 0).Chunk(VoicesAtOnce))
        {
            var stems = new (Audio Sound, double Gain)[together.Length];
            Parallel.For(0, stems.Length, i =>
            {
                var sound = Play(score, together[i], length);
                // A stem measured at -30 LUFS with a level of -3 gets -3 - 22 + 30 = +5 dB.
                stems[i] = (sound, Audio.Gain(together[i].Level + VoiceLoudness - Loudness.Integrated(sound)));
            });
            // Mixing waits for the whole chunk and runs on one thread, because the stems all add
            // to the same two buffers.
            foreach (var (voice, (sound, gain)) in together.Zip(stems))
            {
                mix.Mix(sound, gain);
                send.Mix(sound, gain * voice.Room);
            }
        }
        mix.Mix(Room.Reverb(send, score.RoomSeconds), 1.3);
        for (var pass = 0; pass < 2; pass++)        // the limiter takes a little loudness away: give it back once
        {
            mix.Scale(Audio.Gain(Target - Loudness.Integrated(mix)));
            Limiter.Apply(mix, Ceiling);
        }
        return mix;
    }

    /// <summary>Players are never exact: a few milliseconds and a little force.</summary>
    private static Audio Play(Score score, Voice voice, int length)
    {
        var stem = new Audio(length, loop: true);
        // Seeded by names, so a score plays alike each time. A draw added or moved below shifts
        // all the later ones.
        var random = new Rng(Rng.Hash(score.Name + voice.Name));
        foreach (var strike in voice.Strikes)
        {
            var start = score.Seconds(strike.At);
            var at = (int)((start + random.Signed() * 0.004) * Audio.Rate);
            var force = Math.Clamp(strike.Force + random.Signed() * 0.06 + voice.Force, 0.1, 1);
            // The weakest force, 0.1, still keeps 0.415 of the gain.
            var gain = Audio.Gain(strike.Gain) * (0.35 + 0.65 * force);
            foreach (var letter in strike.Drums)
            {
                var drum = Drums.Named(letter);
                stem.Add(Drums.Play(drum.Name, force, random.Seed()), at, gain, drum.Pan * 0.8);
            }
            for (var k = 0; k < strike.Keys.Length; k++)
            {
                var pitch = new[] { Notation.Hz(strike.Keys[k]) };
                // Counted from the written start, not the shifted one: 0.5 s with a gate of 0.96
                // is held for 0.48 s.
                var held = (score.Seconds(strike.End) - start) * voice.Gate;
                float[] Sound(ref Rng random) => Instruments.Play(voice.Instrument, new Note { Pitch = pitch, Length = held, Force = force, Seed = random.Seed() });

                var place = at + (int)(k * voice.Strum * Audio.Rate);
                if (!Instruments.IsWide(voice.Instrument))
                {
                    stem.Add(Sound(ref random), place, gain, voice.Pan);
                    continue;
                }
                // A wide instrument is played twice with different seeds, and each take leans to
                // one side. With a pan of 0.5 the first take gets 1.2 * 0.5 = 0.6 on the left and
                // 0.5 * 1.5 = 0.75 on the right.
                for (var side = 0; side < 2; side++)
                {
                    var sound = Sound(ref random);
                    stem.Add(stem.Left, sound, place, gain * (side == 0 ? 1.2 : 0.5) * (1 - voice.Pan));
                    stem.Add(stem.Right, sound, place, gain * (side == 1 ? 1.2 : 0.5) * (1 + voice.Pan));
                }
            }
        }
        return stem;
    }
}
