using Varrow.Desktop;
using Varrow.Synth;

namespace Varrow.Workbench;

/// <summary>What the speakers would play, or some of it. Only the last seconds are kept.</summary>
/// <param name="isLimited">Otherwise it is what the limiter gets.</param>
internal sealed class SoundTrack(ContentPack content, int seconds, Func<SoundClipInfo, bool> hears, bool isLimited)
{
    private readonly Mixer mixer = new(isLimited);
    private readonly float[] samples = new float[2 * seconds * Mixer.Rate];
    private readonly Dictionary<string, Recording> recordings = [];
    private int length;

    /// <summary>Call it after each frame of the game.</summary>
    public void Record(World world, float seconds)
    {
        foreach (var change in world.Sounds.Changes)
        {
            if (!hears(change.Clip)) continue;
            if (change.Action == SoundAction.Start) mixer.Start(change, Load(change));
            else mixer.Change(change);
        }
        var part = 2 * (int)MathF.Round(seconds * Mixer.Rate);
        if (length + part > samples.Length) length = 0;
        mixer.Fill(samples.AsSpan(length, part));
        length += part;
    }

    /// <summary>Forgets what was heard so far. What sounds goes on.</summary>
    public void Rewind() => length = 0;

    public Audio ToAudio()
    {
        var audio = new Audio(length / 2);
        for (var i = 0; i < audio.Length; i++) (audio.Left[i], audio.Right[i]) = (samples[2 * i], samples[2 * i + 1]);
        return audio;
    }

    private Recording Load(SoundChange start)
    {
        var path = content.SoundPath(start.Clip, start.Version);
        if (recordings.TryGetValue(path, out var known)) return known;
        var recording = recordings[path] = Recording.Load(path);
        SpinWait.SpinUntil(() => recording.Samples.Length > 0);
        return recording;
    }
}
