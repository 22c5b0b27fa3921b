namespace Varrow.Synth;

/// <summary>All pitched instruments and plain sources by name. Each returns one channel of sound for one note.</summary>
internal static class Instruments
{
    public static bool IsNoise(string name) => name is "white" or "pink" or "brown" or "crackle";

    public static bool IsPlain(string name) => name is "sine" or "tri" or "saw" or "pulse" or "fm" || IsNoise(name);

    /// <summary>They sound for as long as the key is held, the others fade by themselves.</summary>
    public static bool IsHeld(string name) => name is "flute" or "whistle" or "reed" or "strings" or "brass" or "choir";

    /// <summary>These sound from both sides: left and right are played by different players.</summary>
    public static bool IsWide(string name) => name is "strings" or "choir" || IsNoise(name);

    public static float[] Play(string name, Note note) => name switch
    {
        "sine" => PlainSources.Wave(note, (p, _) => Math.Sin(Math.Tau * p)),
        "tri" => PlainSources.Wave(note, (p, _) => 1 - 4 * Math.Abs(p - 0.5)),
        "saw" => PlainSources.Wave(note, PlainSources.Saw),
        "pulse" => PlainSources.Wave(note, (p, step) => PlainSources.Saw(p, step) - PlainSources.Saw((p + note.Width) % 1, step)),
        "fm" => PlainSources.Fm(note),
        "white" or "pink" or "brown" or "crackle" => PlainSources.Noise(name, note),
        "pluck" => Strings.Pluck(note, ring: 2.6, place: 0.23, finger: 1500),
        "pizz" => Strings.Pluck(note, ring: 0.75, place: 0.28, finger: 500),
        "strings" => Strings.Bow(note),
        // A struck body: length of its ring, tap of the mallet, then its partials: ratio, strength, share of the ring.
        "marimba" => Struck.Play(note, 0.55, 0.02, (1, 1, 1), (3.93, 0.22, 0.3), (9.6, 0.06, 0.12)),
        "glock" => Struck.Play(note, 1.3, 0.006, (1, 1, 1), (2.76, 0.32, 0.45), (5.4, 0.14, 0.2), (8.9, 0.05, 0.1)),
        "box" => Struck.Play(note, 1.1, 0.004, (1, 1, 1), (2.003, 0.18, 0.7), (4.02, 0.1, 0.35), (6.27, 0.12, 0.12)),
        "bell" => Struck.Play(note, 2.2, 0.004,
            (0.5, 0.35, 1.3), (1, 1, 1), (1.19, 0.35, 0.8), (1.5, 0.25, 0.6), (2, 0.5, 0.6), (2.74, 0.2, 0.35), (4.1, 0.1, 0.2)),
        "steel" => Struck.Play(note, 0.42, 0.003,
            (1, 0.8, 1), (1.58, 0.6, 0.9), (2.32, 0.7, 0.8), (3.17, 0.35, 0.6), (4.25, 0.4, 0.45), (5.91, 0.18, 0.3)),
        "timp" => Struck.Play(note, 0.9, 0.03, (1, 1, 1), (1.5, 0.55, 0.75), (1.99, 0.3, 0.55), (2.44, 0.2, 0.4)),
        "flute" => Winds.Blow(note, attack: 0.05, vibrato: 0.16, harmonics: [1, 0.32, 0.14, 0.05], breath: 0.10),
        "whistle" => Winds.Blow(note, attack: 0.03, vibrato: 0.2, harmonics: [1, 0.06, 0.02], breath: 0.05),
        "reed" => Winds.Blow(note, attack: 0.028, vibrato: 0.08, harmonics: [1, 0.08, 0.5, 0.06, 0.26, 0.04, 0.12, 0.02, 0.05], breath: 0.02),
        "brass" => Winds.Brass(note),
        "choir" => Winds.Choir(note),
        _ => throw new FormatException($"unknown instrument '{name}'"),
    };

    /// <summary>How loud a held note is: up, held, and away after the key is let go.</summary>
    public static double Held(double time, double attack, double length, double release)
    {
        attack = Math.Min(attack, length * 0.6);
        var up = time < attack ? Math.Sin(time / attack * Math.PI / 2) : 1;
        return time < length ? up : up * Math.Exp(-(time - length) / release * 5);
    }

    /// <summary>Ends a note without a click.</summary>
    public static float[] Fade(float[] sound)
    {
        var count = Math.Min(sound.Length / 3, 600);
        for (var i = 0; i < count; i++) sound[sound.Length - 1 - i] *= (float)i / count;
        return sound;
    }
}
