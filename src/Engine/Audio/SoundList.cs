using System.Runtime.InteropServices;

namespace Varrow.Engine;

/// <summary>All that sounds. It needs no device: lengths come from the packed content, and the host only hears of changes.</summary>
public sealed class SoundList
{
    private struct Voice
    {
        public AudioSource Source;
        public SoundChange Known;       // what the host was told last
        public float Played;            // seconds of the clip
        public bool IsStopped;

        public readonly bool IsOver => IsStopped || (!Known.Loop && Played >= Known.Clip.Seconds[Known.Version]);
    }

    private readonly List<Voice> voices = [];
    private readonly List<SoundChange> changes = [];
    private int lastVoice;

    /// <summary>What changed in the frame that has just ended, in order.</summary>
    public ReadOnlySpan<SoundChange> Changes => CollectionsMarshal.AsSpan(changes);

    internal int Start(AudioSource source, SoundClipInfo clip, int version)
    {
        voices.Add(new Voice { Source = source, Known = new SoundChange(SoundAction.Start, ++lastVoice, clip, version, source.Loop, 0, 0, 0) });
        return lastVoice;
    }

    internal void Stop(int voice)
    {
        var index = Find(voice);
        if (index >= 0) CollectionsMarshal.AsSpan(voices)[index].IsStopped = true;
    }

    internal bool IsPlaying(int voice) => Find(voice) is >= 0 and var index && !voices[index].IsOver;

    /// <summary>Ends a frame of that many seconds.</summary>
    internal void Finish(float seconds)
    {
        changes.Clear();
        foreach (ref var voice in CollectionsMarshal.AsSpan(voices)) Tell(ref voice, seconds);
        voices.RemoveAll(static voice => voice.IsOver);
    }

    private void Tell(ref Voice voice, float seconds)
    {
        var isNew = voice.Known.Action == SoundAction.Start;
        if (voice.IsStopped)
        {
            if (!isNew) changes.Add(voice.Known with { Action = SoundAction.Stop });
            return;
        }
        var source = voice.Source;
        var now = voice.Known with { Volume = source.Mute ? 0 : source.Volume, Pan = source.Pan, Pitch = source.Pitch };
        if (isNew || now != voice.Known) changes.Add(now);
        voice.Known = now with { Action = SoundAction.Adjust };
        if (!isNew) voice.Played += seconds * now.Pitch;
    }

    private int Find(int voice)
    {
        for (var i = 0; i < voices.Count; i++)
            if (voices[i].Known.Voice == voice) return i;
        return -1;
    }
}
