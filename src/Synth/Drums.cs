/*
 * Synthesizes one drum hit as a single channel of samples. Named turns a score letter into a name
 * and a place in the stereo picture; Play turns the name into sound. It builds a few parts from
 * Skin (a falling sine), Hiss (filtered noise) and Metal (steady partials), delays some with Late,
 * and Mix adds them up, scaled by force. Names in the table and in the switch of Play have to
 * match, or a letter leads to an exception.
 */
using System.Collections.Frozen;

namespace Varrow.Synth;

/// <summary>Drum kit and hand percussion, made of noise and a few partials.</summary>
internal static class Drums
{
    /// <summary>Letter in a score, name in a sound, place from left (-1) to right (1).</summary>
    private static readonly FrozenDictionary<char, (string Name, double Pan)> Letters = new Dictionary<char, (string, double)>
    {
        ['k'] = ("kick", 0), ['s'] = ("snare", 0.05), ['u'] = ("brush", 0.05), ['r'] = ("rim", 0.1), ['p'] = ("clap", -0.1),
        ['h'] = ("hat", 0.3), ['o'] = ("openhat", 0.3), ['c'] = ("crash", -0.35),
        ['t'] = ("tomhigh", -0.3), ['m'] = ("tommid", 0), ['l'] = ("tomlow", 0.35),
        ['a'] = ("shaker", -0.45), ['j'] = ("tambourine", 0.4), ['w'] = ("woodhigh", -0.35), ['v'] = ("woodlow", -0.2),
        ['b'] = ("bongohigh", -0.4), ['d'] = ("bongolow", -0.25), ['g'] = ("triangle", 0.5),
    }.ToFrozenDictionary();

    public static bool Knows(string name) => Letters.Values.Any(drum => drum.Name == name);

    public static (string Name, double Pan) Named(char letter) =>
        Letters.TryGetValue(letter, out var drum) ? drum : throw new FormatException($"no drum '{letter}'");

    public static float[] Play(string name, double force, ulong seed, double tune = 1)
    {
        var random = new Rng(seed);
        // A small random detuning on top of the caller's factor, so that hits with different seeds
        // differ slightly.
        var pitch = tune * (1 + random.Signed() * 0.012);

        // These local functions hide the static ones of the same name and add what all parts of a
        // hit share. Pitch reaches the skins, not the noise or the metal.
        float[] Skin(double hz, double start, double fall, double decay, double level) => Drums.Skin(pitch * hz, pitch * start, fall, decay, level);
        float[] Hiss(string filter, double hz, double decay, double level, double attack) => Drums.Hiss(random, filter, hz, decay, level, attack);
        float[] Metal(double[] hz, double decay, double level) => Drums.Metal(random, hz, decay, level);

        // Parts may differ in length. The closed hat also rings longer when hit harder: its decay
        // grows from 0.035 s towards 0.055 s at force 1.
        return Mix(force, name switch
        {
            "kick" => [Skin(52, 165, 0.028, 0.26, 1), Hiss("lp", 2600, 0.006, 0.25, 0.001)],
            "snare" => [Skin(185, 240, 0.02, 0.12, 0.5), Skin(330, 380, 0.02, 0.07, 0.25), Hiss("bp", 3200, 0.13, 0.9, 0.001)],
            "brush" => [Skin(210, 230, 0.02, 0.05, 0.12), Hiss("bp", 2900, 0.12, 0.7, 0.012)],
            "rim" => [Skin(480, 520, 0.01, 0.035, 0.5), Skin(1710, 1710, 0.01, 0.022, 0.6)],
            "clap" =>
            [
                Hiss("bp", 1500, 0.02, 0.7, 0.001),
                Late(0.011, Hiss("bp", 1600, 0.02, 0.7, 0.001)),
                Late(0.023, Hiss("bp", 1450, 0.14, 0.8, 0.001)),
            ],
            "hat" => [Hiss("hp", 7200, 0.035 + 0.02 * force, 0.7, 0.001)],
            "openhat" => [Hiss("hp", 6800, 0.26, 0.6, 0.001)],
            "crash" => [Hiss("hp", 3800, 1.5, 0.45, 0.002), Metal([2310, 3470, 4230, 5890, 7130], 1.1, 0.05)],
            "tomhigh" => [Skin(196, 265, 0.05, 0.24, 1), Hiss("lp", 3000, 0.01, 0.2, 0.001)],
            "tommid" => [Skin(147, 200, 0.05, 0.28, 1), Hiss("lp", 3000, 0.01, 0.2, 0.001)],
            "tomlow" => [Skin(104, 142, 0.05, 0.34, 1), Hiss("lp", 3000, 0.01, 0.2, 0.001)],
            "shaker" => [Hiss("bp", 6200, 0.05, 0.8, 0.018)],
            "tambourine" => [Metal([5230, 6410, 7920, 9340, 11200], 0.16, 0.16), Hiss("hp", 6500, 0.08, 0.35, 0.004)],
            "woodhigh" => [Skin(1180, 1230, 0.01, 0.05, 0.8), Skin(1790, 1790, 0.01, 0.03, 0.35)],
            "woodlow" => [Skin(790, 820, 0.01, 0.06, 0.8), Skin(1240, 1240, 0.01, 0.035, 0.35)],
            "bongohigh" => [Skin(395, 430, 0.02, 0.1, 0.9), Skin(640, 660, 0.01, 0.05, 0.3), Hiss("bp", 2500, 0.012, 0.25, 0.001)],
            "bongolow" => [Skin(285, 310, 0.02, 0.13, 0.9), Skin(460, 480, 0.01, 0.06, 0.3), Hiss("bp", 2000, 0.012, 0.25, 0.001)],
            "triangle" => [Metal([3960, 6480, 8710, 11350], 0.9, 0.22)],
            _ => throw new FormatException($"unknown drum '{name}'"),
        });
    }

    /// <summary>A skin or a piece of wood: one partial that falls from "start" to its pitch.</summary>
    private static float[] Skin(double hz, double start, double fall, double decay, double level)
    {
        // Long enough for the decay to die out: the kick with 0.26 s lasts about 0.5 s. The factor
        // 4.2 below leaves about 1.5 % of the level after one decay time.
        var sound = new float[(int)((decay * 1.9 + 0.01) * Audio.Rate)];
        double phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Audio.Rate;
            // The ramp over 25 samples and the fade of End keep both edges from clicking.
            sound[i] = (float)(Math.Sin(Math.Tau * phase) * Math.Exp(-time / decay * 4.2) * level * Math.Min(1, i / 25.0) * End(i, sound.Length));
            // Phase is summed up in cycles because the frequency moves; multiplying time by the
            // current pitch would bend it wrongly. The untuned kick starts at 165 Hz and is near
            // 94 Hz after 0.028 s, on its way to 52.
            phase += (hz + (start - hz) * Math.Exp(-time / fall)) / Audio.Rate;
        }
        return sound;
    }

    /// <summary>
    /// Noise through a filter, with a linear rise and then an exponential fall. The attack must be
    /// above zero, since time is divided by it.
    /// </summary>
    private static float[] Hiss(Rng random, string kind, double hz, double decay, double level, double attack)
    {
        var sound = new float[(int)((attack + decay * 1.7 + 0.005) * Audio.Rate)];
        // "hp" runs through both filters for a steeper slope, while "bp" and "lp" take their
        // output from the first.
        Filter first = new(hz, kind == "bp" ? 0.9 : 0.7), second = new(hz, 0.7);
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Audio.Rate;
            first.Run(random.Signed());
            if (kind == "hp") second.Run(first.High);
            var value = kind switch { "bp" => first.Band, "lp" => first.Low, _ => second.High };
            // The fall is counted from the end of the attack, so a slow rise as in the shaker
            // still reaches its full level.
            sound[i] = (float)(value * level * Math.Min(1, time / attack) * Math.Exp(-Math.Max(0, time - attack) / decay * 4.2) * End(i, sound.Length));
        }
        return sound;
    }

    private static float[] Metal(Rng random, double[] partials, double decay, double level)
    {
        var sound = new float[(int)(decay * 1.5 * Audio.Rate)];
        foreach (var hz in partials)
        {
            // Each partial gets its own start phase and decay, so that they don't peak and fade in
            // step.
            double phase = random.Next(), own = decay * (0.6 + 0.6 * random.Next());
            for (var i = 0; i < sound.Length; i++)
            {
                var wave = Math.Sin(Math.Tau * (phase + hz * i / Audio.Rate));
                // Level counts per partial and the partials add up: five at 0.16 in the tambourine
                // can reach 0.8 before force.
                sound[i] += (float)(wave * level * Math.Exp(-i / own / Audio.Rate * 4.2) * Math.Min(1, i / 30.0) * End(i, sound.Length));
            }
        }
        return sound;
    }

    /// <summary>Fades the last sixth.</summary>
    private static double End(int i, int length) => Math.Min(1, (1 - (double)i / length) * 6);

    /// <summary>
    /// Puts silence in front: 0.011 s are 485 empty samples. The clap gets its three strokes this
    /// way.
    /// </summary>
    private static float[] Late(double seconds, float[] sound) => [.. new float[(int)(seconds * Audio.Rate)], .. sound];

    private static float[] Mix(double force, float[][] parts)
    {
        // As long as the longest part, delay included; at least one part is required, since Max
        // throws on none.
        var sound = new float[parts.Max(part => part.Length)];
        foreach (var part in parts)
            for (var i = 0; i < part.Length; i++) sound[i] += part[i] * (float)force;
        return sound;
    }
}
