namespace Varrow.Synth;

internal static class Strings
{
    /// <summary>A plucked string: its wave circles in a delay line and grows dull.</summary>
    /// <param name="place">Where it is plucked, as a part of its length.</param>
    /// <param name="finger">In Hz: how bright the softest part of the finger leaves it.</param>
    public static float[] Pluck(Note note, double ring, double place, double finger)
    {
        const double Loss = 0.5;
        var hz = note.Hz(0);
        var decay = ring * Math.Pow(220 / hz, 0.45);
        var sound = Note.Samples(Math.Min(note.Length + 0.25, decay) + 0.05);
        var period = Audio.Rate / hz - Loss;
        var size = (int)(period - 0.1);
        var rest = period - size;
        var delay = (1 - rest) / (1 + rest);        // an all-pass filter tunes what whole samples cannot
        var random = new Rng(note.Seed);
        var line = Pull(size, place * (1 + 0.06 * random.Signed()), finger * (0.55 + 0.6 * note.Force));
        double gain = Math.Pow(10, -3 / (decay * hz)), last = 0, lastIn = 0, lastOut = 0;
        var body = new Filter(Math.Clamp(hz * 1.5, 180, 420), 1.2);
        var at = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Audio.Rate;
            var x = line[at];
            var damped = gain * (x * (1 - Loss) + last * Loss);
            last = x;
            lastOut = delay * (damped - lastOut) + lastIn;
            lastIn = damped;
            line[at] = lastOut;
            if (++at == size) at = 0;
            body.Run(x);
            var off = time < note.Length ? 1 : Math.Exp(-(time - note.Length) * 22);
            sound[i] = (float)((x + body.Band * 0.7) * off * Math.Min(1, i / 30.0) * note.Force);
        }
        return Instruments.Fade(sound);
    }

    /// <summary>The string as the finger lets it go. Its partials fall off from its own pitch on, and those that have a knot under the finger are missing.</summary>
    private static double[] Pull(int size, double place, double fingerHz)
    {
        var pulled = Math.Max(1, (int)(size * place));
        var share = 1 - Math.Exp(-Math.Tau * fingerHz / Audio.Rate);
        var line = new double[size];
        double low = 0;
        // Filtered around the seam: the first turn only finds out how the second begins.
        for (var i = 0; i < 2 * size; i++)
        {
            low += ((i % size < pulled ? 1 : -(double)pulled / (size - pulled)) - low) * share;
            line[i % size] = low;
        }
        return line;
    }

    /// <summary>Four players who never quite agree.</summary>
    public static float[] Bow(Note note)
    {
        const double Release = 0.3;
        var sound = Note.Samples(note.Length + Release);
        var random = new Rng(note.Seed);
        var players = new Players(4, ref random, spread: 0.0024, wobble: 0.0004);
        Filter lid = new(), floor = new(Math.Max(90, note.Hz(0) * 0.6), 0.7);
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Audio.Rate;
            var held = Instruments.Held(time, 0.13, note.Length, Release);
            if ((i & 31) == 0)
            {
                players.Tune(note, time, vibrato: 0.13, delay: 0.15);
                lid.Set((700 + note.Hz(time) * 2.2) * (0.5 + 0.6 * note.Force) * (0.6 + 0.4 * held), 0.7);
            }
            lid.Run(players.Next());
            floor.Run(lid.Low);
            sound[i] = (float)(floor.High * held * note.Force * 0.3);
        }
        return Instruments.Fade(sound);
    }
}
