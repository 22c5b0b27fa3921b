/*
 * Turns one recipe line into sound. The constructor splits the line into a source, pitches and
 * options, and refuses one whose first or last start lies beyond the end, so that these faults
 * show before anything is rendered. Render walks through repeats and pitches and works out a
 * start, a frequency ratio, a seed and a gain for each; Add, Play, Shape and Place carry these
 * into the stem. Options stay text until they are used, so the meaning of each position and its
 * default stand where the number is read.
 */
namespace Varrow.Synth;

/// <summary>One line of a recipe: a source, when and how often it sounds, and what is done to it.</summary>
internal sealed class Layer
{
    private const string Keywords = "at env len level pan lp hp bp vib trem fm width force x slow step fade gap jitter drive tune ring dry";

    private readonly string source;
    private readonly bool isDrum;
    private readonly string[] pitches;
    private readonly Options options;
    private readonly int count;
    private readonly double panFrom, panTo;

    /// <param name="seconds">How long the whole sound may last.</param>
    public Layer(string line, double seconds)
    {
        var words = Notation.Words(line);
        source = words[0];
        isDrum = Drums.Knows(source);
        var isPitched = !isDrum && !Instruments.IsNoise(source);
        if (isPitched) Instruments.Play(source, new Note());        // a mistyped name is found here, before its next word is taken for a pitch
        if (isPitched && words.Length < 2) throw new FormatException("no pitch");
        pitches = isPitched ? words[1].Split(',') : [""];
        options = new Options(words.Skip(isPitched ? 2 : 1), Keywords);
        if (options.Number("at", 0) >= seconds * 1000) throw new FormatException(FormattableString.Invariant($"begins when the sound's {seconds} s are over"));
        Level = options.Number("level", 0);
        count = (int)options.Number("x", 1);
        // Tries the last pitch of the last repeat without jitter. Start reads the options, so they
        // must be set before this.
        if (Start(count - 1, pitches.Length - 1, 0) >= seconds * Audio.Rate) throw new FormatException(FormattableString.Invariant($"goes on when the sound's {seconds} s are over"));
        // "-50>50" moves from -50 to 50; a single number is both first and last, so the pan stands
        // still.
        var pan = options.Word("pan", "0").Split('>');
        (panFrom, panTo) = (Notation.Number(pan[0]), Notation.Number(pan[^1]));
    }

    /// <summary>In dB against the other layers, which are all made equally loud first.</summary>
    public double Level { get; }

    public bool IsDry => options.Has("dry");

    /// <summary>Versions of a sound stay in tune: named notes move by steps, all else by "tune" semitones.</summary>
    public Audio Render(Audio empty, double tune, int version, ref Rng random)
    {
        var isNamed = pitches[0].Length > 0 && char.IsLetter(pitches[0][0]);
        // Versions 0, 1, 2, 3 and 4 move by 0, 1, -1, 2 and -2 steps.
        var steps = isNamed ? (version % 2 == 0 ? -1 : 1) * ((version + 1) / 2) : 0;
        if (isNamed) tune = 0;
        for (var repeat = 0; repeat < count; repeat++)
        {
            for (var p = 0; p < pitches.Length; p++)
            {
                // A single sound in version 0 is exactly on time. Jitter's first number is in
                // milliseconds, its second in semitones. The draws come from the caller's
                // generator, so one more or one less changes the seeds that follow.
                var late = version == 0 && count == 1 ? 0 : random.Signed() * options.Number("jitter", 0);
                var shift = tune + options.Number("step", 0) * repeat + (count > 1 ? random.Signed() * options.Number("jitter", 0, 1) : 0);
                var ratio = Math.Pow(2, shift / 12);
                // Noises and drums have an empty pitch and get 440; the ratio still reaches their
                // filters and the drums' tuning through Play.
                var pitch = pitches[p].Length > 0 ? Notation.Glide(pitches[p], steps).Select(hz => hz * ratio).ToArray() : [440];
                var start = Start(repeat, p, late);
                if (!empty.Loop) start = Math.Max(0, start);
                Add(empty, pitch, ratio, random.Seed(), start, Audio.Gain(options.Number("fade", 0) * repeat));
            }
        }
        return empty;
    }

    /// <summary>
    /// In samples, from options in milliseconds: "at 100 gap 50 x 3 200" puts repeat 2, pitch 1 at
    /// 100 + 2 * 200 + 50 = 550 ms. Without a second number behind "x", repeats follow at the gap.
    /// </summary>
    private int Start(int repeat, int pitch, double late)
    {
        double gap = options.Number("gap", 60), every = options.Number("x", gap, 1), slow = options.Number("slow", 1);
        // Sum of gaps that each grow by the factor: slow 2 and repeat 3 give (8 - 1) / 1 = 7,
        // which is 1 + 2 + 4. A factor of 1 would divide zero by zero.
        var gaps = slow == 1 ? repeat : (Math.Pow(slow, repeat) - 1) / (slow - 1);
        return (int)((options.Number("at", 0) + gaps * every + pitch * gap + late) / 1000 * Audio.Rate);
    }

    private void Add(Audio stem, double[] pitch, double ratio, ulong seed, int start, double gain)
    {
        if (!Instruments.IsWide(source))
        {
            Place(stem, Play(pitch, ratio, seed), start, gain, 0);
            return;
        }
        Place(stem, Play(pitch, ratio, seed), start, gain, -1);
        // The other seed lets the two sides differ wherever the source draws on it.
        Place(stem, Play(pitch, ratio, seed + 7919), start, gain, 1);
    }

    private float[] Play(double[] pitch, double ratio, ulong seed)
    {
        var force = options.Number("force", 0.8);
        var attack = options.Number("env", 3) / 1000;
        var isPlain = Instruments.IsPlain(source);
        // The "env" numbers are attack, hold and decay. The attack is added to a plain source's
        // Length because PlainSources.Shape takes it off again to find the hold: "env 2 0 80"
        // gives a Length of 0.002 s and a Decay of 0.08 s. For drums "tune" is a factor, not
        // semitones.
        var sound = isDrum ? Drums.Play(source, force, seed, ratio * options.Number("tune", 1)) : Instruments.Play(source, new Note
        {
            Pitch = pitch,
            Length = isPlain ? attack + options.Number("env", 0, 1) / 1000 : options.Number("len", 200) / 1000,
            Attack = attack,
            Decay = options.Number("env", 100, 2) / 1000,
            Force = force,
            Seed = seed,
            VibratoRate = options.Number("vib", 5.3),
            VibratoDepth = options.Number("vib", isPlain ? 0 : -1, 1),
            Ratio = options.Number("fm", 2),
            Index = options.Number("fm", 2, 1),
            Width = options.Number("width", 0.5),
            Ring = options.Number("ring", 1),
        });
        Shape(sound, ratio);
        return sound;
    }

    /// <summary>
    /// Works in place and in a fixed order, whatever order the recipe line has: hp, lp, bp,
    /// tremolo, drive.
    /// </summary>
    private void Shape(float[] sound, double ratio)
    {
        foreach (var kind in (string[])["hp", "lp", "bp"])
        {
            if (!options.Has(kind)) continue;
            // The cutoff moves by the same ratio as the pitch, so a shifted sound keeps its
            // colour.
            var cutoff = Notation.Glide(options.Word(kind, "1000")).Select(hz => hz * ratio).ToArray();
            var sweep = new Note { Pitch = cutoff, Length = (double)sound.Length / Audio.Rate };
            var quality = options.Number(kind, 0.8, 1);
            var filter = new Filter();
            for (var i = 0; i < sound.Length; i++)
            {
                // A new cutoff every 16 samples is enough for a glide; sample 0 is among them, so
                // the filter is set before it first runs.
                if ((i & 15) == 0) filter.Set(sweep.Hz((double)i / Audio.Rate), quality);
                filter.Run(sound[i]);
                sound[i] = (float)(kind switch { "hp" => filter.High, "lp" => filter.Low, _ => filter.Band });
            }
        }
        if (options.Has("trem"))
        {
            double rate = options.Number("trem", 8), depth = options.Number("trem", 0.5, 1);
            // Starts at its quietest, since the cosine starts at 1: a depth of 0.5 swings between
            // 0.5 and 1.
            for (var i = 0; i < sound.Length; i++) sound[i] *= (float)(1 - depth * (0.5 + 0.5 * Math.Cos(Math.Tau * rate * i / Audio.Rate)));
        }
        if (options.Has("drive"))
        {
            var drive = options.Number("drive", 2);
            // Bends everything into -1 to 1, before the gain of a fading repeat is applied.
            for (var i = 0; i < sound.Length; i++) sound[i] = (float)Math.Tanh(sound[i] * drive);
        }
    }

    /// <summary>Places one channel, moving from pan to pan; the two sides of a wide source (-1 and 1) stay on theirs.</summary>
    private void Place(Audio stem, float[] mono, int start, double gain, int side)
    {
        if (side == 0 && panFrom == panTo)
        {
            stem.Add(mono, start, gain, panFrom / 100);
            return;
        }
        var left = new float[mono.Length];
        var right = new float[mono.Length];
        for (var i = 0; i < mono.Length; i++)
        {
            // Pan runs from -100 to 100 in recipes and from -1 to 1 here. For a side of -1 or 1
            // the opposite array stays silent.
            var pan = Audio.Pan((panFrom + (panTo - panFrom) * i / mono.Length) / 100);
            if (side <= 0) left[i] = (float)(mono[i] * pan.Left);
            if (side >= 0) right[i] = (float)(mono[i] * pan.Right);
        }
        stem.Add(stem.Left, left, start, gain);
        stem.Add(stem.Right, right, start, gain);
    }
}
