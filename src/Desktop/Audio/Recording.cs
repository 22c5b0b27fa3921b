using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>The samples of one file. They are loaded on another thread; until then it is silent and nobody waits.</summary>
internal sealed class Recording
{
    private volatile short[] samples = [];

    /// <summary>Left and right in turn, <see cref="Mixer.Rate"/> of each a second.</summary>
    public short[] Samples => samples;

    public static Recording Of(short[] samples) => new() { samples = samples };

    public static Recording Load(string path)
    {
        var recording = new Recording();
        Task.Run(() => recording.samples = Read(path));
        return recording;
    }

    private static unsafe short[] Read(string path)
    {
        var wave = Raylib.LoadWaveFromMemory(Path.GetExtension(path), File.ReadAllBytes(path));
        try
        {
            if (wave is not { SampleRate: Mixer.Rate, SampleSize: 16, Channels: 2 }) throw new InvalidDataException($"{path} is no sound of this game.");
            // The library's "sample count" is one of frames.
            return new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2).ToArray();
        }
        finally { Raylib.UnloadWave(wave); }
    }
}
